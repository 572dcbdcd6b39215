#include "game/levels/framework/TypeAnswer.h"

// Her own wall says what a picture is worth, and there are two of them.
class Level825 : public TypeAnswer {
    PIECE(Person, teacher, girl);
    PIECE(Node, reward);

    void Solved() override { Win(Sigh()); }

    Routine Sigh() {
        teacher->SetFace("astonished-face");
        Say(teacher, "Two thousand.");
        co_await Wait(1.5f);
        Play("pop");
        reward->PopIn();
        girl->SetFace("beaming-face-with-smiling-eyes");
    }
};
LEVEL(Level825);
