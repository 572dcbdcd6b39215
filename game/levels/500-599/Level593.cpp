#include "game/levels/framework/TypeAnswer.h"

// The two sides of a dice always make seven, so there are five dots on his back.
class Level593 : public TypeAnswer {
    PIECE(Node, dice, aside, dots, beetle);

    void Solved() override { Win(Roll()); }

    Routine Roll() {
        Play("roll");
        dice->TurnBy(-180, 0.8f);
        co_await dice->MoveTo(aside, 0.8f);
        co_await beetle->MoveTo(Vec2{-20, 260}, 0.5f);
        dots->PopIn();
        Play("wow");
        beetle->Punch(0.2f);
        Say(beetle, "Ooh! I'm a ladybird!");
    }
};
LEVEL(Level593);
