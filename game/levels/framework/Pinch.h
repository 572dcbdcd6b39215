#pragma once
#include "engine/input/Touchable.h"

// Two fingers make its piece larger or smaller.
class Pinch : public Touchable {
public:
    float min = 0.4f, max = 1.5f;

    Order GetOrder() const override { return Order::Input; }
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Pinch>(*this); }
    void Pressed(Pointer&) override;
    void Step() override;

private:
    float Spread() const;
    float firstSpread = 0;
    Vec2 firstScale;
};
