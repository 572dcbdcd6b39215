#pragma once
#include "engine/scene/Fields.h"

// Four arrows that make somebody walk for as long as fingers are on them; a finger may slide from one to the next.
class ArrowPad : public Script {
public:
    Vec2 way;                        // of the arrows that are touched, each 1 long
    Signal<Vec2> pressed;            // an arrow, whose way is told

private:
    PIECE(Node, up, left, down, right);
    void Start() override;
    void Step() override;
    void Steer(Node& arrow, Vec2 direction);
    Sound steps;
};
