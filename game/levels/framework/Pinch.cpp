#include "game/levels/framework/Pinch.h"

#include "engine/scene/Scene.h"

#include <algorithm>

float Pinch::Spread() const {
    return Distance(Held()[0]->place, Held()[1]->place);
}

void Pinch::Pressed(Pointer&) {
    if (Held().size() != 2) return;
    firstSpread = Spread();
    firstScale = GetNode().scale;
}

void Pinch::Step() {
    if (Held().size() != 2 || firstSpread == 0) return;
    float factor = Spread() / firstSpread;
    auto sized = [&](float first) { return std::copysign(std::clamp(std::abs(first) * factor, min, max), first); };
    GetNode().scale = {sized(firstScale.x), sized(firstScale.y)};
}
