#pragma once
#include "engine/scene/Scene.h"

// Its piece looks where it goes. The set's animals look to the left.
class Gaze : public Copyable<Gaze> {
public:
    void Start() override { before = GetNode().Place().x; }
    void LateStep() override {
        constexpr float least = 0.2f;            // less is only a wall that it leans on
        Node& animal = GetNode();
        float way = animal.Place().x - before;
        before += way;
        if (std::abs(way) > least) animal.scale.x = std::copysign(animal.scale.x, -way);
    }

private:
    float before = 0;
};
