#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

#include <deque>
#include <string>

// Tells when a finger that pressed its piece has gone far enough in a direction: once in each press.
class Swipe : public Touchable {
public:
    struct Way {
        float angle;                     // of several the nearest counts, up to 45 degrees away
        float length;
        Signal<> swiped;
    };
    std::deque<Way> ways;                // none: any direction
    Signal<> swiped;
    static float AngleOfWay(const std::string& name);        // "up", "down-left" ...; throws for others

    Signal<>& Towards(const std::string& way);

    Order GetOrder() const override { return Order::Input; }
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Swipe>(*this); }
    void Pressed(Pointer&) override;
    void Released(Pointer&) override;
    void Step() override;

private:
    Vec2 begin;
    bool told = false;
};
