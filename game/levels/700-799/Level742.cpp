/*
 * Empties the referee's pocket so that the rose can be given unhindered. Players fall when pressed
 * or when rose or striker is brought to them, and Judge() has a fallen one booked by Book(), which
 * uses up a card. Give() is refused while left is above zero, so all five players must be down and
 * booked before it wins.
 */
#include "game/levels/framework/Level.h"

// The referee has five cards, and a footballer falls at a touch.
class Level742 : public LevelBase {
    PIECES(Person, players, 5);
    PIECES(Node, cards, 5);                 // in his pocket
    PIECES(Node, given, 5);
    PIECE(Person, referee, girl, striker);
    PIECE(Node, rose);
    const std::string noCard = "Where's my sixth card?";
    VALUE(std::vector<std::string>, verdicts);
    bool fallen[5] = {}, isFoul = false;
    int left = 5;

    void Start() override {
        WhenPressed(players, [this](int i) { Fall(i); });
        WhenBrought(referee, players, [this](int i) { Judge(i); });
        WhenBrought(rose, players, [this](int i) { Fall(i); Say(players[i], "Owww! A thorn!"); });
        WhenBrought(striker, players, [this](int i) { Fall(i); Say(players[i], "Owww! His shadow kicked me!"); });
        WhenBrought(Pieces{rose, striker}, girl, [this] { Give(); });
    }

    void Fall(int who) {
        // A player goes down once. The shared isFoul further down lets just the first fall of the
        // level bring the referee's outcry.
        if (std::exchange(fallen[who], true)) return;
        Play("ouch");
        players[who].SetPose("lie");
        players[who].SetFace("loudly-crying-face");
        if (std::exchange(isFoul, true)) return;
        Say(referee, "A foul! I should be over there!");
        Teach(referee, "elsewhere", "And where's the foul?");
    }

    void Judge(int who) {
        SendHome(referee);
        if (!fallen[who]) return Say(referee, "And what's he done?");
        // given[who] doubles as the record that this player is booked, so a second visit costs no
        // card and left can't drop below zero.
        if (!given[who].IsShown()) Book(who);
        // left is read after Book(), so the fifth booking already gets noCard instead of a
        // verdict.
        Say(referee, left ? verdicts[who] : noCard);
    }

    void Book(int who) {
        Play("whistle");
        given[who].PopIn();
        // Cards go from the end: the first booking hides cards[4], the fifth cards[0].
        cards[--left].Hide();
        if (left) return;
        referee->SetFace("confused-face");
        for (const char* what : {"tap", "elsewhere"}) Teach(referee, what, noCard);
    }

    void Give() {
        if (!left) return Win(Kiss());
        Play("whistle");
        Say(referee, isFoul ? "Get back! I'm not out of yellows yet!" : "One more step and you're booked!");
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
