#include "game/levels/framework/Pinch.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

const Pointer* Pinch::Other() const {
    if (Held().empty()) return nullptr;
    auto& all = GetNode().scene.engine.pointers.All();
    auto found = std::ranges::find_if(all, [this](auto& pointer) { return pointer->down && pointer.get() != Held().front(); });
    return found == all.end() ? nullptr : found->get();
}

void Pinch::Step() {
    const Pointer* before = std::exchange(other, Other());
    if (!other) return;
    float spread = Distance(Held().front()->place, other->place);
    Vec2& scale = GetNode().scale;
    if (other != before) {
        firstSpread = spread;
        firstScale = scale;
    }
    if (firstSpread == 0) return;
    auto sized = [&](float first) { return std::copysign(std::clamp(std::abs(first) * spread / firstSpread, min, max), first); };
    scale = {sized(firstScale.x), sized(firstScale.y)};
}
