#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Device.h"
#include "engine/scene/Scene.h"

#include <utility>

// Tells when the device is shaken.
class ShakeDetector : public Component {
public:
    Signal<> shaken;

    Order GetOrder() const override { return Order::Input; }
    std::unique_ptr<Component> Copy() const override { return std::make_unique<ShakeDetector>(*this); }
    void Start() override { heard = GetNode().scene.engine.device.Shakes(); }      // earlier ones don't count
    void Step() override {
        const Scene& scene = GetNode().scene;
        int shakes = scene.engine.device.Shakes();
        if (std::exchange(heard, shakes) != shakes && scene.takesInput) shaken();
    }

private:
    int heard = 0;
};
