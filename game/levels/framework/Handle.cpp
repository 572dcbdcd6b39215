/*
 * Hands the first finger on to the nearest parent that hears more than taps, once it has moved
 * beyond the jitter from where it was pressed.
 */
#include "game/levels/framework/Handle.h"

#include "engine/scene/Scene.h"
#include "game/levels/framework/Tap.h"

void Handle::Pressed(Pointer& pointer) {
    if (Held().size() == 1) {
        first = &pointer;
        finger = pointer.place;
    }
    Button::Pressed(pointer);
}

void Handle::Step() {
    if (!IsHeld() || Held().front() != first || Distance(Held().front()->place, finger) <= jitter) return;
    // A piece that hears more itself keeps its finger.
    if (HearsMoreThanTaps(GetNode())) return;
    Node* whole = GetNode().Parent();
    while (whole && !HearsMoreThanTaps(*whole)) whole = whole->Parent();
    if (whole) GetNode().scene.engine.pointers.PassOn(*Held().front(), *whole, finger);
}
