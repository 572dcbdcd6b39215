#include "game/levels/framework/TypeAnswer.h"

// He ordered three cheeses, and so did the echo. Twice.
class Level15 : public TypeAnswer {
    PIECE(Node, cheeses);
    PIECE(Person, maker);

    void Solved() override {
        Win(1);
        Play("steps");
        cheeses->PopIn();
        maker->SetFace("hot-face");
    }
};
LEVEL(Level15);
