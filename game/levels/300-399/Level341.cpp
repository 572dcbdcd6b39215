#include "game/levels/framework/Level.h"

// The mountain is a volcano, and it is asleep. There is an alarm clock.
class Level341 : public LevelBase {
    PIECE(Node, clock, volcano, glow, sleep);
    PIECE(Person, dad);
    PIECES(Person, children, 2);

    void Start() override {
        WhenShaken([this] { TurnOver(); });
        WhenTapped(volcano, [this] { TurnOver(); });
        WhenBrought(clock, volcano, [this] { Win(Wake()); });
    }

    // It grunts and turns over, and so does Dad.
    void TurnOver() {
        Play("snore");
        volcano->Shake(12, 0.8f);
        dad->Shake(12, 0.8f);
    }

    Routine Wake() {
        Play("alarm");
        clock->SeatOn(volcano);
        sleep->Hide();
        co_await volcano->Shake(14, 1);
        Play("explosion");
        glow->PopIn();
        for (Person& child : children) {
            child.SetFace("face-savoring-food");
            child.SetPose("reach");
        }
    }
};
LEVEL(Level341);
