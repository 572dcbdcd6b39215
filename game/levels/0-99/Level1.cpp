#include "game/levels/framework/TypeAnswer.h"

// Three heads but four pairs of feet: somebody hides under the blanket.
class Level1 : public TypeAnswer {
    PIECE(Node, stowaway);

    void Solved() override {
        Play("babyLaugh");
        stowaway->PopIn();
        Say(stowaway, "At last! Somebody counted me!");
        Win(1);
    }
};
LEVEL(Level1);
