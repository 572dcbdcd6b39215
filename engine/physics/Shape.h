#pragma once
#include "engine/base/Vec2.h"

#include <array>

// What a collider covers: a convex polygon, or a circle, which is one corner with a radius. Without corners it is nothing.
struct Shape {
    static constexpr size_t maxCorners = 8;      // that the simulation takes
    std::array<Vec2, maxCorners> corners;
    int count = 0;
    float radius = 0;
    bool operator==(const Shape&) const = default;

    void Add(Vec2 corner) { corners[size_t(count++)] = corner; }
    Rect Bounds() const;
    bool Touches(const Shape&) const;            // also when they just meet
};
