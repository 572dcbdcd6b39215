#pragma once
#include "engine/draw/PersonLook.h"
#include "engine/scene/Node.h"

// A composed person, whose mood and pose can change. The scale stays that of the pose in the scene.
class Person : public Node {
public:
    using Node::Node;

    void SetFace(std::string_view face) { look.face = face; Dress(); }
    void SetPose(std::string_view pose) { look.pose = pose; Dress(); }
    void SetLook(const PersonLook& wanted, float width);     // the width of this pose in the scene

protected:
    Person(const Person& other, std::string name);
    std::unique_ptr<Node> Clone(std::string name) const override;

private:
    void Dress();

    PersonLook look;
    float unit = 1;                  // of the drawing
};
