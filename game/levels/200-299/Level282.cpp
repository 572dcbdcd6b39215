/*
 * Coughs until the jumper is brought to the car, then swaps its sad face for a happy one.
 */
#include "game/levels/framework/Level.h"

// It needs a hundred per cent, and wool will do.
class Level282 : public LevelBase {
    PIECE(Node, car, jumper, label, sad, happy, smoke, roof, sheep);
    PIECE(Person, driver);

    void Start() override {
        Repeat("cough", 4);
        WhenBrought(jumper, car, [this] { Win(PutOn()); });
    }

    Routine PutOn() {
        StopSounds();
        label->Hide();
        smoke->Hide();
        sad->ReplaceWith(happy);
        driver->SetFace("grinning-face-with-big-eyes");
        // The horn and the bleating wait until the jumper is on the roof.
        co_await jumper->SeatOn(roof);
        Play("horn");
        Play("sheep");
        Say(car, "Baa!");
        // Its own position is the goal, so it hops on the spot.
        sheep->JumpTo(sheep->position, 40, 0.5f);
    }
};
LEVEL(Level282);
