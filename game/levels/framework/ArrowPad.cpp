#include "game/levels/framework/ArrowPad.h"

void ArrowPad::Start() {
    Steer(up, {0, 1});
    Steer(left, {-1, 0});
    Steer(down, {0, -1});
    Steer(right, {1, 0});
}

void ArrowPad::Steer(Node& arrow, Vec2 direction) {
    Button& button = arrow.Need<Button>();
    arrows.push_back({&button, direction});
    button.pressed.Add([=, this, &button] { if (button.Held().size() == 1) pressed(direction); });
    button.entered.Add([this, &since = arrows.back().since] { since = GetScene().waits.Now(); });
}

// Several fingers on one arrow do no more than one. What is pushed step by step has a sound of its own.
void ArrowPad::Step() {
    constexpr double stride = 0.3;               // of a mere tap
    way = {};
    for (const Arrow& arrow : arrows) {
        bool isTouched = GetScene().engine.pointers.CountOver(arrow.button->GetNode());
        if (isTouched || GetScene().waits.Now() - arrow.since < stride) way += arrow.way;
    }
    bool walks = way != Vec2{} && pressed.Empty() && GetScene().takesInput;
    if (!walks) steps.Stop();
    else if (!steps.IsOn()) steps = Loop("steps");
}
SCRIPT(ArrowPad);
