#pragma once
#include "engine/base/Signal.h"
#include "engine/physics/Shape.h"
#include "engine/scene/Component.h"

#include <vector>

// The shape with which a piece meets others. A solid also blocks simulated bodies; all others are triggers.
class Collider : public Copyable<Collider> {
public:
    Vec2 size;                       // of a box around the pivot; 0, 0: the piece's own rectangle
    float radius = 0;                // of a circle around the pivot
    bool solid = false;
    bool hears = true;               // off: others still meet it, but it reports nothing itself
    void SetPolygon(std::vector<Vec2> corners);      // from the pivot; throws unless it is convex, with 8 corners at most

    // Both pieces of a pair hear it, whoever moved them. Stay comes in every frame, also when nothing moves.
    Signal<Collider&> entered, stayed, left;

    Shape In(const Transform& piece) const;
    Shape InScene() const;           // nothing while it isn't live
    bool Touches(const Collider& other) const { return InScene().Touches(other.InScene()); }
    bool Holds(Vec2 point) const;

    void Stopped() override { stops++; }

private:
    friend class Overlaps;
    std::vector<Vec2> polygon;
    int stops = 0;                   // who was away in between meets the others anew
};

extern template class Signal<Collider&>;
