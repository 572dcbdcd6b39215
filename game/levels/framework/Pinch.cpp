/*
 * Scales a piece by how far two fingers move apart. Each step picks the fingers anew: one on the
 * piece and another that is down anywhere, or else two that lie around it. When the pair changes,
 * its spread and the scale of that moment become the measure, and later scales are reckoned from
 * these rather than from the last frame.
 */
#include "game/levels/framework/Pinch.h"

#include "engine/scene/Scene.h"
#include "game/levels/framework/Drag.h"

#include <algorithm>

// Climbs through the parents to the nearest Pinch, but stops at a piece with a Drag. Where one
// piece has both, Pinch is asked first and wins.
const Pinch* Pinch::At(const Node* pressed) {
    for (; pressed; pressed = pressed->Parent()) {
        if (auto* pinch = pressed->Get<Pinch>()) return pinch;
        if (pressed->Get<Drag>()) break;
    }
    return nullptr;
}

// A small piece is often taken between two fingers that both come down beside it.
static bool IsBetween(const Node& piece, const Pointer& one, const Pointer& other) {
    auto isFree = [&](const Pointer& pointer) {
        if (pointer.pressed && &pointer.pressed->scene != &piece.scene) return false;
        for (const Node* pressed = pointer.pressed; pressed; pressed = pressed->Parent())
            if (pressed->Get<Drag>() || pressed->Get<Pinch>()) return false;
        return true;
    };
    constexpr float near = 30;
    return isFree(one) && isFree(other) && piece.Holds((one.In(piece.scene) + other.In(piece.scene)) * 0.5f, near);
}

void Pinch::Step() {
    const Pointer *firstBefore = first, *secondBefore = second;
    first = second = nullptr;
    auto& all = GetNode().scene.engine.pointers.All();
    for (auto& pointer : all)
        if (!first && pointer->down && At(pointer->pressed) == this) first = pointer.get();
    for (auto& pointer : all)
        if (first && !second && pointer->down && pointer.get() != first) second = pointer.get();
    if (!first && GetNode().scene.takesInput && !GetNode().IsLocked()) {
        std::vector<const Pointer*> down;
        for (auto& pointer : all)
            if (pointer->down) down.push_back(pointer.get());
        // A pair that has begun goes on even when its middle leaves the piece. Without an earlier
        // pair both are null, which no list of fingers equals.
        bool goesOn = down == std::vector{firstBefore, secondBefore};
        if (goesOn || (down.size() == 2 && IsBetween(GetNode(), *down[0], *down[1]))) {
            first = down[0];
            second = down[1];
        }
    }
    if (!second) return;
    float spread = Distance(first->place, second->place);
    Vec2& scale = GetNode().scale;
    if (first != firstBefore || second != secondBefore) {
        firstSpread = spread;
        firstScale = scale;
    }
    // Two fingers that began on the same point give nothing to divide by.
    if (firstSpread == 0) return;
    // The clamp works on the size without its sign, so a mirrored piece stays mirrored: -1 with a
    // spread from 100 to 200 would be 2, is held at 1.5 and becomes -1.5.
    auto sized = [&](float first) { return std::copysign(std::clamp(std::abs(first) * spread / firstSpread, min, max), first); };
    scale = {sized(firstScale.x), sized(firstScale.y)};
}
