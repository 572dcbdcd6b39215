#pragma once
#include "engine/input/Touchable.h"

#include <optional>

// One finger turns its piece around the pivot.
class Spin : public Copyable<Spin, Touchable> {
public:
    std::optional<float> min, max;       // degrees

    Order GetOrder() const override { return Order::Input; }
    void Pressed(Pointer&) override { before = Finger(); }
    void Step() override;

private:
    Vec2 Finger() const;
    Vec2 before;
};
