/*
 * Turns a pointer's visits and presses into signals, with a click only if it ends on the node
 * without dragging it.
 */
#include "engine/input/Button.h"

void Button::Pressed(Pointer& pointer) {
    finger = pointer.place;
    place = GetNode().Place();
    if (interactable) pressed();
}

void Button::Released(Pointer& pointer) {
    if (!interactable) return;
    released();
    if (pointer.over == &GetNode() && !TookAlong(pointer)) clicked();
}

void Button::Entered(Pointer&) {
    if (interactable) entered();
}

void Button::Left(Pointer&) {
    if (interactable) left();
}

// Both must have moved: a node sliding under a still finger can be clicked.
bool Button::TookAlong(const Pointer& pointer) const {
    return Distance(pointer.place, finger) > jitter && Distance(GetNode().Place(), place) > jitter;
}
