#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

#include <deque>
#include <string>

// Tells when a finger that pressed its piece has gone far enough in a direction: once in each stroke. Two short ones add up.
class Swipe : public Copyable<Swipe, Touchable> {
public:
    static constexpr float shortest = 40;
    Signal<> swiped;                     // in any of its ways, or in any direction if it has none
    Signal<>& Towards(const std::string& way, float length = shortest);

    struct Way {
        float angle, reach;              // and how far a stroke may be off; of several the nearest counts
        float length;
        Signal<> swiped;
    };
    Vec2 OnlyWay() const;                // of length 1; none when it has several, or takes any
    // "up", "down-left" ..., or from one angle to another: "20..70" degrees, counter-clockwise from the right.
    static Way Parse(const std::string& way, float length = shortest);

    Order GetOrder() const override { return Order::Input; }
    void Pressed(Pointer&) override;
    void Released(Pointer&) override;
    void Step() override;

private:
    std::deque<Way> ways;
    Vec2 begin, stroke, before;          // where it began; how far it is; and the one just before it
    double lifted = 0;                   // when that one ended
    bool told = false;
};
