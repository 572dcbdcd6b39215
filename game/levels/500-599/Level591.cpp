/*
 * Two ways of wiping end in the same Clear: rubbing the mirror starts it directly, and the towel
 * goes through Wipe, which waits for it. Pressing the mirror and tapping the people or the driver
 * just bring hints or chat and leave the level open.
 */
#include "game/levels/framework/Level.h"

// They've looked everywhere but behind them: the fire is in the steamed-up mirror, on their own ladder.
class Level591 : public LevelBase {
    PIECE(Node, mirror, fog, hole, towel);
    PIECE(Person, driver, mate);
    PIECES(Node, people, 3);
    static constexpr float wiping = 1;

    void Start() override {
        WhenBrought(towel, mirror, [this] { Win(Wipe()); });
        WhenRubbed(mirror, wiping, [this] { Win(Clear()); });
        WhenPressed(mirror, [this] {
            hole->PopIn();
            Say(mate, "Oh, a sunset!");
        });
        WhenTapped(people, [this](Node& person) { Chat(person, "There! THERE!", "Friendly lot!"); });
        WhenTapped(driver, [this] { Chat(driver, "Left again?", "We've done left."); });
    }

    Routine Chat(Node& who, std::string says, std::string answer) {
        Say(who, says);
        co_await Wait(1.5f);
        // The win may come within the 1.5 seconds, and then the answer is dropped.
        if (!IsOver()) Say(mate, answer);
    }

    Routine Wipe() {
        co_await towel->SeatOn(mirror);
        towel->StartPlaying("shake", 90, 0.5f);
        // Runs alongside Clear: the towel goes after 1 second, while the fog takes 1.5 to fade.
        After(wiping, [this] { towel->Vanish(); });
        co_await Clear();
    }

    Routine Clear() {
        Play("brush");
        co_await fog->FadeOut(1.5f);
        Play("fire");
        co_await Wait(1);
        for (Person& man : People{driver, mate}) {
            man.SetFace("face-screaming-in-fear");
            Say(man, "Found it!");
        }
    }
};
LEVEL(Level591);
