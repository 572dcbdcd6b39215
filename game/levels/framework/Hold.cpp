#include "game/levels/framework/Hold.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

// Who rubs lifts the finger now and then.
constexpr float respite = 1;

float Hold::Share() const {
    bool goesOn = !Held().empty() || (rubs && GetNode().scene.waits.Now() - before < respite);
    return goesOn ? std::min(passed / seconds, 1.f) : 0;
}

void Hold::Pressed(Pointer& pointer) {
    if (Held().size() > 1) return;
    if (!rubs || passed >= seconds || GetNode().scene.waits.Now() - before >= respite) passed = 0;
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
