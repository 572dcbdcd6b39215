#include "game/levels/framework/Drag.h"

#include "engine/audio/Audio.h"
#include "engine/physics/Body.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

void Drag::Start() {
    GetNode().SetHome(GetNode().Home());
}

Vec2 Drag::Finger() const {
    const Node& node = GetNode();
    return node.Parent()->World().In(Held().front()->In(node.scene));
}

void Drag::Pressed(Pointer&) {
    Node& node = GetNode();
    node.goingHome.Kill();
    grip = node.position - Finger();
    if (Held().size() > 1) return;
    if (index < 0) index = node.Index();
    node.ToFront();
    const Node* parent = node.Parent();
    taken();
    if (node.Parent() != parent) index = -1;         // it stays in front of its new siblings
}

void Drag::Step() {
    Node& node = GetNode();
    if (Held().size() != 1) return;                  // two fingers pinch or turn it
    Vec2 target = grip + Finger();
    if (!alongX) target.x = node.position.x;
    if (!alongY) target.y = node.position.y;
    if (within) {
        Rect field = within->Bounds();
        Transform above = node.Parent()->World();
        Vec2 place = above.Out(target);
        target = above.In({std::clamp(place.x, field.low.x, field.high.x), std::clamp(place.y, field.low.y, field.high.y)});
    }
    if (Body* body = node.Get<Body>(); body && body->IsLive()) body->HoldAt(node.Parent()->World().Out(target));
    else node.position = target;
}

// Under a button of the bars it could never be taken again.
static bool IsCovered(const Node& node) {
    return !node.scene.engine.pointers.Reaches(node.scene, node.scene.view.Out(node.Middle()));
}

void Drag::Released(Pointer&) {
    if (IsHeld()) {
        grip = GetNode().position - Finger();        // another finger still has it
        return;
    }
    dropped();
    if (IsLive() && (fliesHome || IsCovered(GetNode()))) SendHome();
    else StepBack();
}

void Drag::StepBack() {
    if (index >= 0) GetNode().SetIndex(std::exchange(index, -1));
}

void Drag::Stopped() {
    Touchable::Stopped();
    index = -1;
}

void Drag::SendHome() {
    Touchable::Stopped();
    Node& node = GetNode();
    if (!sound.empty()) node.scene.engine.audio.Play(sound);
    node.GoHome().Then([this] {
        StepBack();
        cameHome();
    });
}
