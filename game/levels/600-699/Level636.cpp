/*
 * Makes the ending depend on how the bones lie when they are let go. Settle snaps them to the
 * nearest eighth of a turn and sets crossed, and only then does bringing the skull to the patch
 * win through Scare. Before that it is praised, as the apple and the ball are in either case.
 */
#include "game/levels/framework/Level.h"

// An upright cross is a doctor's. Crossed bones are a pirate's.
class Level636 : public LevelBase {
    PIECE(Node, bones, patch, skull, apple, ball);
    PIECES(Person, pirates, 3);
    PIECES(Person, patients, 3);
    bool crossed = false;

    void Start() override {
        WhenReleased(bones, [this] { Settle(); });
        WhenBrought(skull, patch, [this] { crossed ? Win(Scare()) : Res(Praise(skull, "Ah, he does headaches as well!")); });
        WhenBrought(apple, patch, [this] { Res(Praise(apple, "An apple a day. Very wise!")); });
        WhenBrought(ball, patch, [this] { Res(Praise(ball, "And lots of exercise!")); });
        WhenTapped(pirates, [this](Person& pirate) { Threaten(pirate); });
    }

    void Settle() {
        // At 100 degrees this is 2.2, rounded to 2, so the bones settle upright at 90. At 120 it
        // is 2.7, rounded to 3, and they settle crossed at 135.
        float eighths = std::round(bones->angle / 45);
        bones->TurnTo(eighths * 45, 0.2f, Ease::OutBack);
        // Odd eighths are the diagonals. The remainder may be 1 or -1, as for 3, so it is compared
        // with zero.
        crossed = std::remainder(eighths, 2.f) != 0;
        if (!crossed) return;
        bones->SetTouchable(false);
        Play("snap");
        Say(patients[0], "Hm. Is this still the doctor's?");
    }

    Routine Threaten(Person& pirate) {
        Say(pirate, "Your money or your life!");
        co_await Wait(1.5f);
        // The level may have ended during the wait, and the cough must not talk into the ending.
        if (!IsOver()) Say(patients[1], "Have you got anything for my cough?");
    }

    Routine Praise(Node& thing, const char* words) {
        Play("snap");
        co_await thing.SeatOn(patch);
        Say(patients[2], words);
    }

    Routine Scare() {
        Play("snap");
        co_await skull->SeatOn(patch);
        Play("scream");
        Say(patients[0], "Pirates!");
        for (Person& patient : patients) patient.SetFace("face-screaming-in-fear");
        for (Person& pirate : pirates) {
            pirate.SetFace("grinning-face");
            pirate.SetPose("cheer");
        }
        co_await Wait(1);
        Play("steps");
        float seconds = 1.8f;
        for (Person& patient : patients) {
            patient.SetPose("run");
            patient.MoveBy({700, 0}, seconds, Ease::InQuad);
            seconds -= 0.5f;
        }
        // The patients take 1.8, 1.3 and 0.8 seconds, so this lasts as long as the slowest.
        co_await Wait(1.8f);
    }
};
LEVEL(Level636);
