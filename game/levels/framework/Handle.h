#pragma once
#include "engine/input/Button.h"

// Hears taps on a piece that belongs to a larger one: the first finger takes the whole when it moves on.
class Handle : public Copyable<Handle, Button> {
public:
    void Pressed(Pointer&) override;
    void Step() override;

private:
    const Pointer* first = nullptr;
    Vec2 finger;                         // where that was pressed
};
