#include "game/levels/framework/Level.h"

#include <utility>

// Slowly it hurts, quickly it doesn't.
class Level367 : public LevelBase {
    PIECE(Node, plaster, tweezers, doctorsHand);
    PIECE(Person, boy, doctor);
    static constexpr float quick = 1100;         // units a second
    Vec2 place;

    void Start() override {
        WhenBrought(tweezers, plaster, [this] { Say(boy, "Ow ... ow ... ow ..."); });
        WhenDropped(plaster, [this] { if (!IsOver()) Say(boy, "Ow, ow, ow, ow!"); });
    }

    void Step() override {
        float way = Distance(plaster->position, std::exchange(place, plaster->position));
        if (plaster->IsHeld() && way > quick * FrameSeconds()) Win(Rip());
    }

    Routine Rip() {
        Play("zip");
        plaster->MoveTo(doctorsHand, 0.3f);
        doctor->SetFace("grinning-face-with-smiling-eyes");
        co_await Wait(1);
        Play("clock");
        Say(doctor, "...");
    }
};
LEVEL(Level367);
