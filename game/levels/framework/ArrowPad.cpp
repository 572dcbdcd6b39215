#include "game/levels/framework/ArrowPad.h"

void ArrowPad::Start() {
    Steer(up, {0, 1});
    Steer(left, {-1, 0});
    Steer(down, {0, -1});
    Steer(right, {1, 0});
}

void ArrowPad::Steer(Node& arrow, Vec2 direction) {
    Button& button = arrow.Need<Button>();
    button.entered.Add([this, direction] {
        Play("steps");
        way += direction;
        steered(direction);
    });
    button.left.Add([this, direction] { way += -direction; });
}
SCRIPT(ArrowPad);
