#pragma once
#include "engine/input/Touchable.h"

#include <optional>

// One finger turns its piece around the pivot.
class Spin : public Touchable {
public:
    std::optional<float> min, max;       // degrees

    Order GetOrder() const override { return Order::Input; }
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Spin>(*this); }
    void Pressed(Pointer&) override { before = Finger(); }
    void Step() override;

private:
    Vec2 Finger() const;
    Vec2 before;
};
