#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

// Tells when a finger has stayed on its piece for a time: once in each press. Who lets go or slips off begins anew.
class Hold : public Copyable<Hold, Touchable> {
public:
    Hold(float seconds, bool rubs) : seconds(seconds), rubs(rubs) {}

    const float seconds;
    const bool rubs;                     // the time stands still while the finger does
    Signal<> held;
    float Share() const;                 // of that time, up to 1
    void Forget() { passed = 0; }        // where a pause undoes it all

    Order GetOrder() const override { return Order::Input; }
    void Pressed(Pointer&) override;
    void Step() override;

private:
    float passed = 0;
    double before = 0;                   // the last frame, and where the finger was then
    Vec2 finger;
};
