#include "engine/input/Button.h"

std::unique_ptr<Component> Button::Copy() const {
    return std::make_unique<Button>(*this);
}

void Button::Pressed(Pointer&) {
    if (interactable) pressed();
}

void Button::Released(Pointer& pointer) {
    if (!interactable) return;
    released();
    if (pointer.over == &GetNode()) clicked();
}

void Button::Entered(Pointer&) {
    if (interactable) entered();
}

void Button::Left(Pointer&) {
    if (interactable) left();
}
