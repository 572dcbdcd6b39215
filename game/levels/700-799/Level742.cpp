#include "game/levels/framework/Level.h"

// The referee has five cards, and a footballer falls at a touch.
class Level742 : public LevelBase {
    PIECES(Person, players, 5);
    PIECES(Node, cards, 5);                 // in his pocket
    PIECES(Node, given, 5);
    PIECE(Person, referee, girl, striker);
    PIECE(Node, rose);
    bool fallen[5] = {};
    int left = 5;

    void Start() override {
        for (int i = 0; i < players.size(); i++) {
            WhenPressed(players[i], [this, i] { Fall(i); });
            WhenPasses(referee, players[i], [this, i] { Book(i); });
            WhenPasses(players[i], referee, [this, i] { Book(i); });
            WhenBrought(referee, players[i], [this, i] { if (!fallen[i]) Say(referee, "And what has he done?"); });
        }
        WhenBrought(rose, girl, [this] { Give(); });
        WhenBrought(striker, girl, [this] { Give(); });
    }

    void Fall(int who) {
        if (std::exchange(fallen[who], true)) return;
        Play("ouch");
        players[who].SetPose("lie");
        players[who].SetFace("loudly-crying-face");
    }

    // All of them in one stroke, if need be.
    void Book(int who) {
        if (!fallen[who] || given[who].IsShown()) return;
        Play("whistle");
        given[who].PopIn();
        cards[--left].Hide();
        if (left) return;
        referee->SetFace("confused-face");
        Say(referee, "Where's my sixth card?");
    }

    void Give() {
        if (!left) return (void)Win(Kiss());
        Play("whistle");
        Say(referee, "One more step, and it's yellow!");
    }

    Routine Kiss() {
        rose->SeatOn(girl);
        girl->SetFace("kissing-face-with-closed-eyes");
        Play("kiss");
        co_await Wait(0.6f);
        striker->SetFace("smiling-face-with-hearts");
        for (Node& card : given) card.Hide();
        for (Person& player : players) {
            player.SetPose("sit");
            player.SetFace("smiling-face-with-smiling-eyes");
        }
    }
};
LEVEL(Level742);
