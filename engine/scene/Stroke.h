#pragma once
#include "engine/scene/Node.h"

// A line that is drawn by hand: through these points, counted from its own place, and round at its ends.
class Stroke : public Node {
public:
    using Node::Node;
    float width = 16;

    const std::vector<Vec2>& Points() const { return points; }
    void SetPoints(std::vector<Vec2>);

protected:
    Stroke(const Stroke& other, std::string name)
        : Node(other, std::move(name)), width(other.width), points(other.points), parts(other.parts) {}
    std::unique_ptr<Node> Clone(std::string name) const override { return std::unique_ptr<Node>(new Stroke(*this, std::move(name))); }
    void DrawOwn(std::vector<DrawItem>&, const DrawState&) const override;

private:
    // A long line is drawn in parts, so that only its end is drawn anew as it grows.
    struct Part {
        std::shared_ptr<const Picture> picture;
        Vec2 middle;
    };
    Part Draw(std::vector<Vec2> points) const;

    std::vector<Vec2> points;
    std::vector<Part> parts;
};
