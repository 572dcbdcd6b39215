#pragma once
#include "engine/base/Signal.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <limits>
#include <utility>

// What all fingers do together, and since when the player has only looked on.
class Hands : public Component {
public:
    Signal<> lifted;                     // the last one has left the screen
    double Rest() const { return Touch() ? 0 : GetNode().scene.waits.Now() - acted; }    // in seconds; infinite before the first touch

    Order GetOrder() const override { return Order::Input; }
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Hands>(*this); }
    void Start() override {
        shakes = GetNode().scene.engine.device.Shakes();
        GetNode().scene.typed.Add([this](const std::string&) { acted = GetNode().scene.waits.Now(); });
    }
    void Step() override {
        const Device& device = GetNode().scene.engine.device;
        bool isShaken = std::exchange(shakes, device.Shakes()) != device.Shakes();
        if (Touch() || device.Tilt() != 0 || isShaken) acted = GetNode().scene.waits.Now();
        if (std::exchange(touching, Touch()) && !touching) lifted();
    }

private:
    bool Touch() const {
        return std::ranges::any_of(GetNode().scene.engine.pointers.All(), [](auto& pointer) { return pointer->down; });
    }
    bool touching = false;
    double acted = -std::numeric_limits<double>::infinity();     // when
    int shakes = 0;
};
