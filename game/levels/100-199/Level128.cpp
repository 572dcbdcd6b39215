#include "game/levels/framework/Level.h"

// The man in the frame has four arms. Two of them are just what she has been missing.
class Level128 : public LevelBase {
    PIECES(Node, arms, 2);
    PIECE(Node, statue, scratching, itch, itching, relieved);

    void Start() override {
        WhenBrought(arms, statue, [this](Node& arm) { Scratch(arm); });
    }

    void Scratch(Node& arm) {
        Win(2.5f);
        Play("scratch");
        arm.Hide();
        itch->Hide();
        itching->ReplaceWith(relieved);
        scratching->PopIn();
        Say(statue, "Aaaaah!");
    }
};
LEVEL(Level128);
