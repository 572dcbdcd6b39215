#include "game/levels/framework/Hold.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

float Hold::Share() const {
    return Held().empty() ? 0 : std::min(passed / seconds, 1.f);
}

void Hold::Pressed(Pointer& pointer) {
    if (Held().size() > 1) return;
    passed = 0;
    before = GetNode().scene.waits.Now();
    finger = pointer.place;
}

void Hold::Step() {
    constexpr float slowest = 180;       // that still is rubbing, in units a second
    if (Held().empty()) return;
    double now = GetNode().scene.waits.Now();
    float frame = float(now - std::exchange(before, now));
    Vec2 place = Held().front()->place;
    float way = Distance(place, std::exchange(finger, place));
    if (rubs && way <= slowest * frame) return;
    bool wasDone = passed >= seconds;
    passed += frame;
    if (!wasDone && passed >= seconds) held();
}
