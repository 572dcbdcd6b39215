/*
 * Swiping the plaster off wins through Rip, while using the tweezers or dropping the plaster only
 * makes the boy complain.
 */
#include "game/levels/framework/Level.h"

// In one go it doesn't hurt.
class Level367 : public LevelBase {
    PIECE(Node, plaster, tweezers, doctorsHand);
    PIECE(Person, boy, doctor);

    void Start() override {
        WhenBrought(tweezers, plaster, [this] { Say(boy, "Ow ... ow ... ow ..."); });
        WhenDropped(plaster, [this] { Say(boy, "Ow, ow, ow, ow!"); });
        WhenSwiped(plaster, [this] { Win(Rip()); });
    }

    Routine Rip() {
        Play("zip");
        plaster->MoveTo(doctorsHand, 0.3f);
        doctor->SetFace("grinning-face-with-smiling-eyes");
        // The plaster needs 0.3 seconds to the doctor's hand, and the rest is silence before the
        // clock.
        co_await Wait(1);
        Play("clock");
        Say(doctor, "...");
    }
};
LEVEL(Level367);
