#pragma once
#include "engine/input/Button.h"

// Hears taps on a piece that belongs to a larger one: a finger that moves on takes the whole.
class Handle : public Button {
public:
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Handle>(*this); }
    void Pressed(Pointer&) override;
    void Step() override;

private:
    Vec2 finger;                         // at the press
};
