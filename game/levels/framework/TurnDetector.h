#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Device.h"
#include "engine/scene/Scene.h"

#include <utility>

// Tells when the device comes to be held another way. A level begins upright.
class TurnDetector : public Copyable<TurnDetector> {
public:
    Signal<Device::Pose> turned;

    Order GetOrder() const override { return Order::Input; }
    void Step() override {
        const Scene& scene = GetNode().scene;
        if (!scene.takesInput) return;               // it is told later
        Device::Pose now = scene.engine.device.GetPose();
        if (std::exchange(held, now) != now) turned(now);
    }

private:
    Device::Pose held = Device::Pose::Portrait;
};
