/*
 * Decides whether a touch is a tap at the press or only at the release. If the piece has another
 * active Touchable that uses the finger, the press just notes the place, and the release taps if
 * the finger is still within the jitter.
 */
#include "game/levels/framework/Tap.h"

#include "engine/input/Button.h"
#include "engine/scene/Scene.h"
#include "game/levels/framework/Bring.h"

#include <algorithm>
#include <utility>

// Bring only looks on while the piece is dragged.
bool HearsMoreThanTaps(const Node& piece) {
    return std::ranges::any_of(piece.Components(), [](auto& component) {
        auto* other = dynamic_cast<Touchable*>(component.get());
        bool looksOn = dynamic_cast<Tap*>(other) || dynamic_cast<Button*>(other) || dynamic_cast<Bring*>(other);
        // Touchables that are switched off don't delay the tap.
        return other && other->IsOn() && !looksOn;
    });
}

void Tap::Pressed(Pointer& pointer) {
    bool isSecond = std::ranges::any_of(Held(), [&](const Pointer* other) { return other != &pointer && other->down; });
    if (isSecond) return;                // two fingers do no more than one
    finger = pointer.place;
    waits = HearsMoreThanTaps(GetNode());
    if (!waits) tapped();
}

void Tap::Released(Pointer& pointer) {
    // The exchange clears the flag even if the finger went too far, so one press gives at most one
    // tap.
    if (std::exchange(waits, false) && Distance(pointer.place, finger) <= jitter) tapped();
}
