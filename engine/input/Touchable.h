#pragma once
#include "engine/input/Pointers.h"
#include "engine/scene/Component.h"

// Hears the pointers on its piece.
class Touchable : public Component {
public:
    Touchable() = default;
    Touchable(const Touchable& other) : Component(other) {}     // a copy starts untouched

    static constexpr float jitter = 20;      // a finger that goes no farther has stayed where it was
    const std::vector<Pointer*>& Held() const { return held; }

    virtual void Pressed(Pointer&) {}
    virtual void Released(Pointer&) {}       // wherever the pointer is by then
    virtual void Entered(Pointer&) {}        // also while it holds another piece
    virtual void Left(Pointer&) {}
    void Stopped() override { held.clear(); }

private:
    friend class Pointers;
    std::vector<Pointer*> held;              // those that pressed here and are still down
};
