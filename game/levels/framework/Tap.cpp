#include "game/levels/framework/Tap.h"

#include "engine/input/Button.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

bool Tap::TakesOtherTouches() const {
    return std::ranges::any_of(GetNode().Components(), [](auto& component) {
        auto* other = dynamic_cast<Touchable*>(component.get());
        return other && other->IsOn() && !dynamic_cast<Tap*>(other) && !dynamic_cast<Button*>(other);
    });
}

void Tap::Pressed(Pointer& pointer) {
    bool isSecond = std::ranges::any_of(Held(), [&](const Pointer* other) { return other != &pointer && other->down; });
    if (isSecond) return;                // two fingers do no more than one
    finger = pointer.place;
    waits = TakesOtherTouches();
    if (!waits) tapped();
}

void Tap::Released(Pointer& pointer) {
    constexpr float jitter = 20;
    if (std::exchange(waits, false) && Distance(pointer.place, finger) <= jitter) tapped();
}
