#pragma once
#include "engine/scene/Scene.h"

// Simulated bodies fall to the side on which the phone is held.
class Lean : public Copyable<Lean> {
public:
    float gravity = 9.81f;               // metres of 100 units

    void PhysicsStep() override {
        Scene& scene = GetNode().scene;
        scene.bodies.gravity = scene.engine.device.Gravity() * gravity;
    }
};
