#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

// Tells of presses on its piece.
class Button : public Touchable {
public:
    bool interactable = true;        // off: it still takes the press and does nothing
    Signal<> pressed, released, clicked, entered, left;      // clicked: pressed and let go on it

    bool IsHeld() const { return !Held().empty(); }

    std::unique_ptr<Component> Copy() const override { return std::make_unique<Button>(*this); }
    void Pressed(Pointer&) override { if (interactable) pressed(); }
    void Released(Pointer& pointer) override {
        if (!interactable) return;
        released();
        if (pointer.over == &GetNode()) clicked();
    }
    void Entered(Pointer&) override { if (interactable) entered(); }
    void Left(Pointer&) override { if (interactable) left(); }
};
