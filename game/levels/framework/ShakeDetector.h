/*
 * Compares the device's count of shakes with the one seen last, and sends shaken once in a step,
 * however many came since.
 */
#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Device.h"
#include "engine/scene/Scene.h"

#include <utility>

// Tells when the device is shaken.
class ShakeDetector : public Copyable<ShakeDetector> {
public:
    Signal<> shaken;

    Order GetOrder() const override { return Order::Input; }
    void Start() override { heard = GetNode().scene.engine.device.Shakes(); }      // earlier ones don't count
    void Step() override {
        const Scene& scene = GetNode().scene;
        int shakes = scene.engine.device.Shakes();
        // The exchange stands first, so shakes while input rests are used up and not told
        // afterwards.
        if (std::exchange(heard, shakes) != shakes && scene.takesInput) shaken();
    }

private:
    int heard = 0;
};
