/*
 * Gives a shape its bounding box and tells whether two shapes touch, by Box2D's distance between
 * their corners. The radius stays out of that query and is added afterwards, so a circle passes as
 * a single point.
 */
#include "engine/physics/Shape.h"

#include <algorithm>
#include <box2d/b2_distance.h>

Rect Shape::Bounds() const {
    // Needs at least one corner to start from.
    Rect bounds{corners[0], corners[0]};
    for (int i = 1; i < count; i++) {
        Vec2 corner = corners[size_t(i)];
        bounds.low = {std::min(bounds.low.x, corner.x), std::min(bounds.low.y, corner.y)};
        bounds.high = {std::max(bounds.high.x, corner.x), std::max(bounds.high.y, corner.y)};
    }
    return {bounds.low - Vec2{radius, radius}, bounds.high + Vec2{radius, radius}};
}

bool Shape::Touches(const Shape& other) const {
    if (count == 0 || other.count == 0) return false;
    std::array<b2Vec2, maxCorners> own, others;
    auto convert = [](Vec2 corner) { return b2Vec2(corner.x, corner.y); };
    std::transform(corners.begin(), corners.begin() + count, own.begin(), convert);
    std::transform(other.corners.begin(), other.corners.begin() + other.count, others.begin(), convert);
    b2DistanceInput input;
    input.proxyA.Set(own.data(), count, 0);
    input.proxyB.Set(others.data(), other.count, 0);
    // Neither shape is moved here, so both must have their corners in the same coordinates.
    input.transformA.SetIdentity();
    input.transformB.SetIdentity();
    input.useRadii = false;
    b2SimplexCache cache;
    cache.count = 0;
    b2DistanceOutput output;
    b2Distance(&output, &cache, &input);
    // Circles of radius 1 and 2 whose middles are 3 apart just meet: 3 <= 1 + 2.
    return output.distance <= radius + other.radius;
}
