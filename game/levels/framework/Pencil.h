#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

#include <deque>
#include <vector>

class Collider;

// One finger draws a stroke over its piece and all below it. Others don't count until that one is lifted.
class Pencil : public Copyable<Pencil, Touchable> {
public:
    Signal<>& Through(Node& piece);      // the stroke has come to it, however fast the finger is
    Signal<> lifted;
    const std::vector<Vec2>& Points() const { return points; }       // of the stroke in the scene; none when it is lifted

    Order GetOrder() const override { return Order::Input; }
    void Start() override;
    void Pressed(Pointer&) override;
    void Released(Pointer&) override;
    void Step() override;
    void Stopped() override;

private:
    struct Mark {
        Collider* piece;
        Signal<> reached = {};
        bool isOn = false;
    };
    void DrawTo(Vec2 point);

    std::deque<Mark> marks;
    std::vector<Vec2> points;
    const Pointer* finger = nullptr;
};
