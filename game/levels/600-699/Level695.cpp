/*
 * Sending the car past the box wins if it counts as too fast, and otherwise ends in Pass. Covering
 * a digit with the hat or tie, pulling a digit off, or having the box upside down each makes it
 * so. Go only reads the result, so that has to happen before the box is tapped or the car sets
 * off.
 */
#include "game/levels/framework/Level.h"

// The box only takes people who are too fast, and they can't go any faster than 30.
class Level695 : public LevelBase {
    PIECES(Label, digits, 3);
    PIECE(Node, hat, tie, box, car, flash, needle);
    PIECE(Person, man, lady);
    bool tooFast = false;

    void Start() override {
        WhenBrought(Pieces{hat, tie}, digits, [this](Node& cover, Node& digit) { Cover(cover, digit); });
        WhenDropped(digits, [this](Node& digit) { Drop(digit); });
        WhenTapped(Pieces{box, car}, [this] { Go(); });
        WhenSwiped(car, [this] { Go(); });
    }

    void Cover(Node& cover, Node& digit) {
        Play("plop");
        cover.SetParent(GetNode());
        cover.SeatOn(digit);
        Speed();
    }

    void Drop(Node& digit) {
        // A digit dropped less than 60 from home stays on the sign: 59 does nothing, 60 removes
        // it.
        if (digit.FromHome() < 60) return;
        Play("pop");
        digit.Vanish();
        Speed();
    }

    void Speed() {
        tooFast = true;
        Say(lady, "Darling! We're speeding!");
    }

    // Upside down the sign says 021.
    bool IsTooFast() const { return tooFast || IsUpsideDown(box); }

    void Go() {
        IsTooFast() ? Win(Pose()) : Res(Pass());
    }

    Routine Rattle(float x, float seconds) {
        Play("engine");
        needle->TurnTo(-60, 0.5f);
        co_await car->MoveXTo(x, seconds, Ease::InOutSine);
    }

    Routine Pass() {
        man->SetPose("wave");
        co_await Rattle(700, 2);
        Say(box, "Zzz ... Wake me when somebody's too fast!");
    }

    Routine Pose() {
        man->SetFace("grinning-face");
        lady->SetFace("kissing-face-with-closed-eyes");
        Say(man, "Cheeeese!");
        // The car stops at 60 here, not at 700 as in Pass, and is awaited, so it stands still when
        // the flash goes off.
        co_await Rattle(60, 1.5f);
        Play("camera");
        flash->Appear(0.4f);
        co_await Wait(0.6f);
    }
};
LEVEL(Level695);
