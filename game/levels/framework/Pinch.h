#pragma once
#include "engine/input/Touchable.h"

// Two fingers make its piece larger or smaller. One of them is on it, or on a button that is part of it; the other may be
// anywhere.
class Pinch : public Copyable<Pinch, Touchable> {
public:
    float min = 0.4f, max = 1.5f;

    static const Pinch* At(const Node* pressed);         // in which a finger there takes part, or none

    Order GetOrder() const override { return Order::Input; }
    void Step() override;

private:
    const Pointer *first = nullptr, *second = nullptr;
    float firstSpread = 0;
    Vec2 firstScale;
};
