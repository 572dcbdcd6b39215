#pragma once
#include "engine/scene/Fields.h"

#include <deque>

// Four arrows that make somebody walk for as long as fingers are on them; a finger may slide from one to the next.
class ArrowPad : public Script {
public:
    Vec2 way;                        // of the arrows that are touched, each 1 long
    Signal<Vec2> pressed;            // an arrow, whose way is told

private:
    struct Arrow {
        Button* button;
        Vec2 way;
        double since = -1;               // when a finger came to it
    };
    PIECE(Node, up, left, down, right);
    void Start() override;
    void Step() override;
    void Steer(Node& arrow, Vec2 direction);
    std::deque<Arrow> arrows;
    Sound steps;
};
