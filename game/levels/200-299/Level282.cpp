#include "game/levels/framework/Level.h"

// It needs a hundred per cent, and wool will do.
class Level282 : public LevelBase {
    PIECE(Node, car, jumper, label, sad, happy, smoke, roof, sheep);

    void Start() override {
        WhenBrought(jumper, car, [this] { PutOn(); });
    }

    void PutOn() {
        Win(1.8f);
        label->Hide();
        smoke->Hide();
        sad->ReplaceWith(happy);
        jumper->SeatOn(roof);
        Play("horn");
        Play("sheep");
        Say(car, "Baa!");
        sheep->JumpTo(sheep->position, 40, 0.5f);
    }
};
LEVEL(Level282);
