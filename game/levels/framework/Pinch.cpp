#include "game/levels/framework/Pinch.h"

#include "engine/scene/Scene.h"
#include "game/levels/framework/Drag.h"

#include <algorithm>

bool Pinch::IsOn(const Pointer& pointer) const {
    for (const Node* piece = pointer.pressed; piece && !piece->Get<Drag>(); piece = piece->Parent())
        if (piece == &GetNode()) return true;
    return pointer.pressed == &GetNode();
}

void Pinch::Step() {
    const Pointer *firstBefore = first, *secondBefore = second;
    first = second = nullptr;
    auto& all = GetNode().scene.engine.pointers.All();
    for (auto& pointer : all)
        if (!first && pointer->down && IsOn(*pointer)) first = pointer.get();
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
