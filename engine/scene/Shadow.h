#pragma once
#include "engine/draw/Renderer.h"

class Scene;

// What is below somebody's soles, and the height of its upper edge.
struct Support {
    enum Kind { Air, Thing, Ground } kind = Air;
    float edge = 0;
};
Support SupportOf(Vec2 soles, const Scene&, const std::vector<DrawItem>& below);

// A flat one under feet that reach from left to right.
DrawItem ShadowOf(Vec2 left, Vec2 right, float edge, const Scene&);
