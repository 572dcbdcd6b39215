/*
 * Turns a collider's settings into a Shape that can be tested against others. In takes the first
 * that applies of circle, polygon and box and places it by a transform; InScene does so with the
 * piece's own.
 */
#include "engine/physics/Collider.h"

#include "engine/scene/Node.h"

#include <stdexcept>

template class Signal<Collider&>;

void Collider::SetPolygon(std::vector<Vec2> corners) {
    bool left = false, right = false;
    for (size_t i = 0, count = corners.size(); i < count; i++) {
        Vec2 corner = corners[(i + 1) % count], before = corner - corners[i], after = corners[(i + 2) % count] - corner;
        // The cross product of two edges that follow each other: its sign tells which way the
        // border turns.
        float turn = before.x * after.y - before.y * after.x;
        left = left || turn > 0;
        right = right || turn < 0;
    }
    // Equal means turns both ways, so a dent, or none at all, as with fewer than three corners.
    // The old polygon stays if this throws.
    if (left == right || corners.size() > Shape::maxCorners)
        throw std::runtime_error("a collider's polygon must be convex, with 8 corners at most");
    polygon = std::move(corners);
}

Shape Collider::In(const Transform& piece) const {
    Shape shape;
    if (piece.scale.x == 0 || piece.scale.y == 0) return shape;
    if (radius > 0) {
        shape.Add(piece.place);
        // Stays a circle when stretched: radius 10 at scale (2, 0.5) gives 20.
        shape.radius = radius * std::max(std::abs(piece.scale.x), std::abs(piece.scale.y));
        return shape;
    }
    shape.radius = 0.005f;           // pieces that just meet touch, in spite of rounding
    if (!polygon.empty()) {
        for (Vec2 corner : polygon) shape.Add(piece.Out(corner));
        return shape;
    }
    const Node& node = GetNode();
    Vec2 low = size == Vec2{} ? -node.pivot * node.size : size * -0.5f;
    Vec2 high = low + (size == Vec2{} ? node.size : size);
    for (Vec2 corner : {low, {high.x, low.y}, high, {low.x, high.y}}) shape.Add(piece.Out(corner));
    return shape;
}

Shape Collider::InScene() const {
    return IsLive() ? In(GetNode().World()) : Shape();
}

bool Collider::Holds(Vec2 point) const {
    Shape there;
    there.Add(point);
    return InScene().Touches(there);
}
