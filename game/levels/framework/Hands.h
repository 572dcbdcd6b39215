#pragma once
#include "engine/base/Signal.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

// What all fingers do together, and whether the player has done anything yet.
class Hands : public Copyable<Hands> {
public:
    Signal<> lifted;                     // the last one has left the screen
    bool HaveActed() const { return acted || Touch(); }
    double Resting() const { return GetNode().scene.waits.Now() - touched; }     // seconds without a finger

    Order GetOrder() const override { return Order::Input; }
    void Start() override {
        shakes = GetNode().scene.engine.device.Shakes();
        GetNode().scene.typed.Add([this](const std::string&) { acted = true; });
    }
    void Step() override {
        const Device& device = GetNode().scene.engine.device;
        bool isShaken = std::exchange(shakes, device.Shakes()) != device.Shakes();
        bool touches = Touch();
        acted = acted || touches || device.Tilt() != 0 || isShaken;
        if (touches) touched = GetNode().scene.waits.Now();
        if (std::exchange(touching, touches) && !touches) lifted();
    }

private:
    bool Touch() const {
        return std::ranges::any_of(GetNode().scene.engine.pointers.All(), [](auto& pointer) { return pointer->down; });
    }
    bool touching = false, acted = false;
    int shakes = 0;
    double touched = 0;
};
