#include "game/levels/framework/Level.h"

// Nobody else may touch the barbell, but the rules don't say a word about the man who holds it.
class Level115 : public LevelBase {
    PIECE(Node, lifter, barbell, book);
    PIECES(Node, lamps, 3);
    PIECES(Person, judges, 3);
    static constexpr float poke = 20, height = 130;
    bool isBarbell = false;              // what the finger holds, and not him

    void Start() override {
        WhenTaken(lifter, [this] {
            Vec2 finger = lifter->Finger();
            isBarbell = barbell->Holds(finger) || std::abs(finger.x - lifter->Place().x) > lifter->size.x / 2;
            if (isBarbell) return Refuse(lifter, judges[0], "Nobody else touches the barbell! That's the only rule.");
            Play("ouch");
        });
        WhenTapped(lifter, [this] { Say(lifter, "Ouch! Lift, don't poke!"); });
        WhenDropped(lifter, [this] { if (lifter->FromHome() > poke) Say(lifter, "Higher! That nearly counted."); });
        WhenSwiped(lifter, "up", [this] {
            if (isBarbell) return;
            lifter->MoveYTo(lifter->Home().y + height, 0.3f);
            Win(SetRecord());
        });
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(SetRecord()); });       // now the barbell is on top
    }

    Routine SetRecord() {
        Play("paper");
        book->Shake(10);
        Say(judges[1], "Nothing in here about him!");
        co_await Wait(1);
        for (Node& lamp : lamps) {
            Play("bell");
            lamp.SetColour("#fff7c9");
            co_await Wait(0.3f);
        }
        for (Person& judge : judges) judge.SetPose("cheer");
    }
};
LEVEL(Level115);
