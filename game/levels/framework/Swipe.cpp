#include "game/levels/framework/Swipe.h"

#include "engine/scene/Scene.h"

#include <algorithm>

static constexpr float shortest = 40;

float Swipe::AngleOfWay(const std::string& name) {
    static const std::map<std::string, float> angles = {
        {"right", 0}, {"up-right", 45}, {"up", 90}, {"up-left", 135},
        {"left", 180}, {"down-left", -135}, {"down", -90}, {"down-right", -45}};
    auto found = angles.find(name);
    if (found == angles.end()) throw std::runtime_error("no direction: " + name);
    return found->second;
}

Signal<>& Swipe::Towards(const std::string& way) {
    float angle = AngleOfWay(way);
    for (Way& known : ways)
        if (known.angle == angle) return known.swiped;
    return ways.emplace_back(Way{angle, shortest, {}}).swiped;
}

void Swipe::Pressed(Pointer& pointer) {
    if (Held().size() > 1) return;
    begin = pointer.In(GetNode().scene);
    told = false;
}

void Swipe::Released(Pointer&) {
    told = true;                         // a finger that is left there began elsewhere
}

void Swipe::Step() {
    if (Held().empty() || told) return;
    Vec2 way = Held().front()->In(GetNode().scene) - begin;
    if (ways.empty() && Length(way) >= shortest) {
        told = true;
        return swiped();
    }
    auto off = [&](const Way& wanted) { return std::abs(Signed(AngleOf(way) - wanted.angle)); };
    auto nearest = std::ranges::min_element(ways, {}, off);
    if (nearest == ways.end() || off(*nearest) >= 45 || Length(way) < nearest->length) return;
    told = true;
    nearest->swiped();
    swiped();
}
