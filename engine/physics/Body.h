#pragma once
#include "engine/scene/Component.h"

#include <optional>
#include <utility>

// A piece that really falls and rolls. Its solid collider is its shape, and it weighs a kilogram. While a tween or a
// script moves it, it pushes others away and falls from rest afterwards; switched off, it stands like any other solid.
class Body : public Copyable<Body> {
public:
    float gravity = 1;               // a factor on the scene's
    bool turns = true;
    Vec2 velocity;                   // metres of 100 units a second

    // A hand holds it there in this frame: it goes as far as other solids let it.
    void HoldAt(Vec2 place) { hand = place; isHeld = true; }

    Body() = default;
    Body(const Body& other) : Copyable(other), gravity(other.gravity), turns(other.turns) {}
    void Step() override { if (!std::exchange(isHeld, false)) hand.reset(); }
    void Stopped() override { hand.reset(); velocity = {}; }

private:
    friend class Bodies;
    std::optional<Vec2> hand;
    bool isHeld = false;
};
