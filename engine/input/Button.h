#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"
#include "engine/scene/Node.h"

// Tells of presses on its piece.
class Button : public Copyable<Button, Touchable> {
public:
    bool interactable = true;        // off: it still takes the press and does nothing
    Signal<> pressed, released, clicked, entered, left;      // clicked: pressed and let go on it, not dragged

    bool IsHeld() const { return !Held().empty(); }

    void Pressed(Pointer&) override;
    void Released(Pointer&) override;
    void Entered(Pointer&) override;
    void Left(Pointer&) override;

private:
    bool TookAlong(const Pointer&) const;
    Vec2 finger, place;              // at the press
};
