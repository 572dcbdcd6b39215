/*
 * Measures the stroke of the first finger in each step and fires once when it is long enough in
 * one of the wanted ways. Pressed starts a stroke, Step judges it, and told keeps it from firing
 * again until the next press.
 */
#include "game/levels/framework/Swipe.h"

#include "engine/scene/Scene.h"

#include <algorithm>

Swipe::Way Swipe::Parse(const std::string& way, float length) {
    static const std::map<std::string, float> angles = {
        {"right", 0}, {"up-right", 45}, {"up", 90}, {"up-left", 135},
        {"left", 180}, {"down-left", -135}, {"down", -90}, {"down-right", -45}};
    // A named way reaches 45 degrees to either side. A range such as "20..70" becomes 45 with a
    // reach of 25.
    if (auto found = angles.find(way); found != angles.end()) return {found->second, 45, length, {}};
    int from, to;
    if (std::sscanf(way.c_str(), "%d..%d", &from, &to) != 2 || from >= to) throw std::runtime_error("no direction: " + way);
    return {float(from + to) / 2, float(to - from) / 2, length, {}};
}

Signal<>& Swipe::Towards(const std::string& way, float length) {
    Way wanted = Parse(way, length);
    // The same way asked for twice shares one signal, and the length of the first request stays.
    // The deque keeps the returned references valid while ways are added.
    for (Way& known : ways)
        if (known.angle == wanted.angle && known.reach == wanted.reach) return known.swiped;
    return ways.emplace_back(std::move(wanted)).swiped;
}

Vec2 Swipe::OnlyWay() const {
    return ways.size() == 1 ? Turned({1, 0}, ways.front().angle) : Vec2{};
}

void Swipe::Pressed(Pointer& pointer) {
    constexpr float pause = 0.7f;
    if (Held().size() > 1) return;
    Scene& scene = GetNode().scene;
    // Only a stroke that told nothing and ended less than 0.7 seconds ago is carried over.
    before = !told && scene.waits.Now() - lifted < pause ? stroke : Vec2{};
    begin = pointer.In(scene);
    stroke = {};
    told = false;
}

void Swipe::Released(Pointer&) {
    lifted = GetNode().scene.waits.Now();
    if (!Held().empty()) told = true;    // a finger that is left there began elsewhere
}

void Swipe::Step() {
    if (Held().empty() || told) return;
    stroke = Held().front()->In(GetNode().scene) - begin;
    // It counts only if both go roughly the same way: two strokes of 25 to the right make 50,
    // enough for the shortest length of 40.
    if (before.x * stroke.x + before.y * stroke.y > 0) stroke += before;
    // The deviation as a share of the reach, so 1 is the limit and narrow and wide ways can be
    // compared.
    auto off = [&](const Way& way) { return std::abs(Signed(AngleOf(stroke) - way.angle)) / way.reach; };
    auto nearest = std::ranges::min_element(ways, {}, off);
    bool any = ways.empty();
    if (!any && off(*nearest) >= 1) return;
    if (Length(stroke) < (any ? shortest : nearest->length)) return;
    told = true;
    if (!any) nearest->swiped();
    swiped();
}
