#pragma once
#include "engine/draw/PersonLook.h"
#include "engine/scene/Node.h"

// A composed person, whose mood and pose can change. The scale stays that of the pose in the scene.
class Person : public Node {
public:
    using Node::Node;

    void SetFace(std::string_view face);
    void SetFace(std::string_view face, float seconds);      // for a moment, unless it changes meanwhile
    bool ShowsFace() const { return look.face != "behind"; }
    void SetPose(std::string_view pose) { look.pose = pose; Dress(); }
    void SetLook(const PersonLook& wanted, float width);     // the width of this pose in the scene

protected:
    Person(const Person& other, std::string name);
    std::unique_ptr<Node> Clone(std::string name) const override;

private:
    void Dress();

    PersonLook look;
    std::string usualFace;           // when there is no other for a moment
    int faces = 0;                   // how often it has changed
    float unit = 1;                  // of the drawing
};
