#pragma once
#include "engine/base/Signal.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <cmath>
#include <utility>

// What all fingers do together, and when the player last did something. Who only asks what somebody has to say is still thinking.
class Hands : public Copyable<Hands> {
public:
    Signal<> lifted;                     // the last one has left the screen
    bool HaveActed() const { return acted > 0 || Touch(); }
    double Resting() const { return Now() - acted; }     // seconds
    void OnlyAsked() { if (!touching) acted = before; }  // the last touch was only answered

    Order GetOrder() const override { return Order::Input; }
    void Start() override {
        shakes = GetNode().scene.engine.device.Shakes();
        GetNode().scene.typed.Add([this](const std::string&) { acted = before = Now(); });
    }
    void Step() override {
        const Device& device = GetNode().scene.engine.device;
        bool isShaken = std::exchange(shakes, device.Shakes()) != device.Shakes();
        bool isTurned = std::abs(device.Tilt() - tilt) > tremble;
        if (isTurned) tilt = device.Tilt();
        bool touches = Touch();
        if (touches && !touching) before = acted;
        if (touches) acted = Now();
        if (isTurned || isShaken) acted = before = Now();
        if (std::exchange(touching, touches) && !touches) lifted();
    }

private:
    double Now() const { return GetNode().scene.waits.Now(); }
    bool Touch() const {
        return std::ranges::any_of(GetNode().scene.engine.pointers.All(), [](auto& pointer) { return pointer->down; });
    }
    static constexpr float tremble = 5;  // degrees
    bool touching = false;
    int shakes = 0;
    float tilt = 0;                      // as it was held when that was last something new
    double acted = 0, before = 0;        // before the last touch
};
