#include "game/levels/framework/ArrowPad.h"

void ArrowPad::Start() {
    Steer(up, {0, 1});
    Steer(left, {-1, 0});
    Steer(down, {0, -1});
    Steer(right, {1, 0});
}

// Several fingers on one arrow do no more than one.
void ArrowPad::Steer(Node& arrow, Vec2 direction) {
    Button& button = arrow.Need<Button>();
    auto fingers = [this, &arrow] { return GetScene().engine.pointers.CountOver(arrow); };
    button.pressed.Add([=, this, &button] { if (button.Held().size() == 1) pressed(direction); });
    button.entered.Add([=, this] {
        if (fingers() > 1) return;
        way += direction;
    });
    button.left.Add([=, this] { if (fingers() == 0) way += -direction; });
}

// What is pushed step by step has a sound of its own.
void ArrowPad::Step() {
    bool walks = way != Vec2{} && pressed.Empty() && GetScene().takesInput;
    if (!walks) steps.Stop();
    else if (!steps.IsOn()) steps = Loop("steps");
}
SCRIPT(ArrowPad);
