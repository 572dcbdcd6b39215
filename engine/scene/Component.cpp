/*
 * Keeps a component's switch and its single start, and counts it as live only while its node is
 * shown.
 */
#include "engine/scene/Component.h"

#include "engine/scene/Node.h"

Component::~Component() = default;

void Component::SetOn(bool wanted) {
    bool wasLive = IsLive();
    on = wanted;
    if (wasLive && !on) Stopped();
}

bool Component::IsLive() const {
    return on && node && node->IsShown();
}

void Component::StartOnce() {
    if (started) return;
    // Set before the call, so that a Start which leads back here doesn't run twice.
    started = true;
    Start();
}
