#include "game/levels/framework/Hold.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

// Who rubs lifts the finger now and then: strokes within a second add up, until it is done.
static bool GoesOn(const Hold& hold, float passed, double since) {
    return hold.rubs && passed < hold.seconds && since < 1;
}

float Hold::Share() const {
    bool counts = !Held().empty() || GoesOn(*this, passed, GetNode().scene.waits.Now() - before);
    return counts ? std::min(passed / seconds, 1.f) : 0;
}

void Hold::Pressed(Pointer& pointer) {
    if (Held().size() > 1) return;
    double now = GetNode().scene.waits.Now();
    if (!GoesOn(*this, passed, now - before)) passed = 0;
    before = now;
    finger = pointer.place;
}

void Hold::Step() {
    constexpr float slowest = 180;       // that still is rubbing, in units a second
    if (Held().empty()) return;
    double now = GetNode().scene.waits.Now();
    float frame = float(now - std::exchange(before, now));
    Vec2 place = Held().front()->place;
    float way = Distance(place, std::exchange(finger, place));
    bool isOn = GetNode().Holds(Held().front()->In(GetNode().scene), GetNode().margin);
    if (!rubs && !isOn) passed = 0;
    if (!isOn || (rubs && way <= slowest * frame)) return;
    bool wasDone = passed >= seconds;
    passed += frame;
    if (!wasDone && passed >= seconds) held();
}
