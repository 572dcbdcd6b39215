#pragma once
#include "engine/scene/Scene.h"

// A bar that is stretched from one point to another, each frame after everything has moved: a rope, a ray, a pointer.
// Its piece has the pivot in the middle of its left end.
class Line : public Copyable<Line> {
public:
    const Node* startTarget = nullptr;       // where set, it holds that end
    const Node* endTarget = nullptr;
    Vec2 start, end;

    void LateStep() override;
};
