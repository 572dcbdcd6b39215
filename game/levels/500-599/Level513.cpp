/*
 * Three people each give a minute, when tapped or when the boy is brought to them, and bringing
 * all three minutes to the clock or the boy wins. Ask brings a minute out; TurnBack uses it up,
 * turns the hand, drops a screw and counts, and the third leads to Leave. people, minutes and
 * words share one index.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Tap.h"

// "Has anybody got a minute?" They have, one each, and the clock takes them back.
class Level513 : public LevelBase {
    PIECES(Person, people, 3);
    PIECES(Node, minutes, 3);
    PIECES(Node, screws, 3);
    PIECE(Node, clock, hand, train, door);
    PIECE(Person, boy);
    const std::vector<const char*> words = {"I've got plenty left for my egg.", "The pigeon can wait.", "That cloud isn't going anywhere."};
    int count = 0;

    void Start() override {
        WhenTapped(people, [this](int i) { Ask(i); });
        WhenBrought(boy, people, [this](int i) { Ask(i); });
        WhenBrought(minutes, Pieces{clock, boy}, [this](int i) { TurnBack(i); });
        WhenSwiped(clock, [this] { Tremble(); });
    }

    void Ask(int who) {
        SendHome(boy);
        // A used minute is hidden again, so only the person's Tap, switched off in TurnBack, tells
        // that it's spent. It has to be asked here, because bringing the boy needs no tap.
        if (minutes[who].IsShown() || !people[who].Get<Tap>()->IsOn()) return;
        Play("pop");
        Say(people[who], words[who]);
        minutes[who].PopIn();
    }

    Routine Tremble() {
        Play("tick");
        co_await hand->TurnBy(6, 0.3f);
        hand->TurnBy(-6, 0.15f);
        Say(clock, "And who's giving me that minute?");
    }

    void TurnBack(int minute) {
        Play("tick");
        minutes[minute].SeatOn(clock);
        minutes[minute].Vanish();
        people[minute].Get<Tap>()->SetOn(false);
        hand->TurnBy(6, 0.6f);
        // Screws go in the order of the count, whoever gave the minute.
        Node& screw = screws[count++];
        screw.Show();
        screw.MoveBy({Random(-60.f, 60.f), -420}, 0.8f, Ease::InQuad);
        if (count == minutes.size()) Win(Leave());
    }

    Routine Leave() {
        co_await Wait(0.6f);
        Play("train");
        co_await train->MoveXTo(0, 1.4f, Ease::OutQuad);
        boy->SetFace("grinning-face-with-big-eyes");
        // The door is asked for its place only now that the train has stopped.
        co_await boy->MoveTo(door->Place(), 0.7f);
        boy->Hide();
        Play("whistle");
        co_await train->MoveBy({1400, 0}, 1.6f, Ease::InQuad);
    }
};
LEVEL(Level513);
