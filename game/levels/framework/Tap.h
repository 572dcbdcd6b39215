#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

// Tells when its piece is tapped. What can only be tapped takes any touch, and a stroke that begins there, too. What can
// also be dragged, swiped or held is tapped when the finger leaves it where it was.
class Tap : public Copyable<Tap, Touchable> {
public:
    Signal<> tapped;

    void Pressed(Pointer&) override;
    void Released(Pointer&) override;

private:
    Vec2 finger;                         // at the press
    bool waits = false;                  // for its end
};

bool HearsMoreThanTaps(const Node&);
