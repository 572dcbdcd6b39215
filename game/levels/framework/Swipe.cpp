#include "game/levels/framework/Swipe.h"

#include "engine/scene/Scene.h"

static constexpr float shortest = 40;

float Swipe::AngleOfWay(const std::string& name) {
    if (name == "right") return 0;
    if (name == "up") return 90;
    if (name == "left") return 180;
    if (name == "down") return -90;
    throw std::runtime_error("no direction: " + name);
}

Signal<>& Swipe::Towards(const std::string& way) {
    float angle = AngleOfWay(way);
    for (Way& known : ways)
        if (known.angle == angle) return known.swiped;
    return ways.emplace_back(Way{angle, shortest, {}}).swiped;
}

void Swipe::Pressed(Pointer& pointer) {
    begin = pointer.In(GetNode().scene);
    told = false;
}

void Swipe::Step() {
    if (Held().empty() || told) return;
    Vec2 way = Held().front()->In(GetNode().scene) - begin;
    auto matches = [&](const Way& wanted) {
        return Length(way) >= wanted.length && std::abs(Signed(AngleOf(way) - wanted.angle)) < 45;
    };
    if (ways.empty() && Length(way) >= shortest) {
        told = true;
        return swiped();
    }
    for (Way& wanted : ways) {
        if (!matches(wanted)) continue;
        told = true;
        wanted.swiped();
        return swiped();
    }
}
