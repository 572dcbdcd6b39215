#include "game/levels/framework/Pinch.h"

#include "engine/scene/Scene.h"
#include "game/levels/framework/Drag.h"

#include <algorithm>

const Pinch* Pinch::At(const Node* pressed) {
    for (; pressed; pressed = pressed->Parent()) {
        if (auto* pinch = pressed->Get<Pinch>()) return pinch;
        if (pressed->Get<Drag>()) break;
    }
    return nullptr;
}

void Pinch::Step() {
    const Pointer *firstBefore = first, *secondBefore = second;
    first = second = nullptr;
    auto& all = GetNode().scene.engine.pointers.All();
    for (auto& pointer : all)
        if (!first && pointer->down && At(pointer->pressed) == this) first = pointer.get();
    for (auto& pointer : all)
        if (first && !second && pointer->down && pointer.get() != first) second = pointer.get();
    if (!second) return;
    float spread = Distance(first->place, second->place);
    Vec2& scale = GetNode().scale;
    if (first != firstBefore || second != secondBefore) {
        firstSpread = spread;
        firstScale = scale;
    }
    if (firstSpread == 0) return;
    auto sized = [&](float first) { return std::copysign(std::clamp(std::abs(first) * spread / firstSpread, min, max), first); };
    scale = {sized(firstScale.x), sized(firstScale.y)};
}
