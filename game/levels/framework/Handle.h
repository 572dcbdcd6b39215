#pragma once
#include "engine/input/Button.h"

// Hears taps on a piece that belongs to a larger one: the first finger takes the whole when it moves on.
class Handle : public Button {
public:
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Handle>(*this); }
    void Pressed(Pointer&) override;
    void Step() override;

private:
    const Pointer* first = nullptr;
    Vec2 finger;                         // where that was pressed
};
