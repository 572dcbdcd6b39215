#include "game/levels/framework/TypeAnswer.h"

// Born in 1452, a ghost since 1519: he was 67 then, and he still is.
class Level24 : public TypeAnswer {
    PIECE(Node, cake, flames);
    PIECE(Person, ghost);

    void Solved() override {
        Win(1.5f);
        Play("tada");
        flames->Show();
        ghost->SetFace("partying-face");
        cake->Punch(0.1f);
    }
};
LEVEL(Level24);
