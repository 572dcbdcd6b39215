#pragma once
#include "engine/scene/Scene.h"

// Simulated bodies fall to the side on which the phone is held.
class Lean : public Component {
public:
    float gravity = 9.81f;               // metres of 100 units

    std::unique_ptr<Component> Copy() const override { return std::make_unique<Lean>(*this); }
    void PhysicsStep() override {
        Scene& scene = GetNode().scene;
        scene.bodies.gravity = scene.engine.device.Gravity() * gravity;
    }
};
