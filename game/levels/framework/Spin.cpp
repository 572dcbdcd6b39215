/*
 * Turns a piece by as much as the first finger on it has moved around the pivot since the last
 * step.
 */
#include "game/levels/framework/Spin.h"

#include "engine/scene/Scene.h"

#include <algorithm>

Vec2 Spin::Finger() const {
    const Node& node = GetNode();
    // Measured in the parent's space, where the piece's own turning doesn't change the result.
    return node.Parent()->World().In(Held().front()->In(node.scene)) - node.position;
}

void Spin::Step() {
    if (Held().empty()) return;
    Vec2 now = Finger();
    constexpr float hub = 20;            // so close to the pivot a finger has no direction
    if (Length(now) <= hub) return;
    float& angle = GetNode().angle;
    // The difference is taken the short way round: from 170 to -170 degrees is a turn of 20.
    if (Length(before) > hub) angle += Signed(AngleOf(now) - AngleOf(before));
    if (min) angle = std::max(angle, *min);
    if (max) angle = std::min(angle, *max);
    before = now;
}
