#pragma once
#include "engine/scene/Node.h"

// A line that is drawn by hand: through these points of the scene, round at its ends.
class Stroke : public Node {
public:
    using Node::Node;
    float width = 16;

    const std::vector<Vec2>& Points() const { return points; }
    void SetPoints(std::vector<Vec2>);

protected:
    Stroke(const Stroke& other, std::string name) : Node(other, std::move(name)), width(other.width), points(other.points) {}
    std::unique_ptr<Node> Clone(std::string name) const override { return std::unique_ptr<Node>(new Stroke(*this, std::move(name))); }

private:
    std::vector<Vec2> points;
};
