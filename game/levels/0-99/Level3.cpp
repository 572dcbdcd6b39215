#include "game/levels/framework/TypeAnswer.h"

// Each tear goes through front and back, and a shirt has four holes from the start.
class Level3 : public TypeAnswer {
    PIECE(Node, explanation);

    void Solved() override {
        Play("sparkle");
        explanation->FadeIn(1);
        Win(2);
    }
};
LEVEL(Level3);
