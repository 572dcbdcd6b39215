/*
 * Lets a piece follow the finger and keeps it in front of its siblings meanwhile. Pressed() notes
 * the grip and steps forward, Step() places the piece by grip and finger while exactly one finger
 * holds it, and Released() sends it home or back to its place in the order. All of them rely on
 * index, which StepForward() sets and which StepBack() or StayForward() puts back to -1.
 */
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
    StepForward();
    const Node* parent = node.Parent();
    taken();
    // A rule on taken may have given the piece another parent, where the place among its old
    // siblings means nothing.
    if (node.Parent() != parent) StayForward();
}

static Vec2 NearestIn(const Node& field, Vec2 place) {
    Transform there = field.World();
    // Clamping happens in the field's own coordinates, so it also holds for a turned field. With
    // size 200 x 100 and pivot 0.5, x runs from -100 to 100, and an inner point (130, 20) becomes
    // (100, 20).
    Vec2 inner = there.In(place), low = -field.pivot * field.size, high = low + field.size;
    return there.Out(Vec2{std::clamp(inner.x, low.x, high.x), std::clamp(inner.y, low.y, high.y)});
}

void Drag::Step() {
    Node& node = GetNode();
    if (Held().size() != 1) return;                  // two fingers pinch or turn it
    Vec2 target = grip + Finger();
    if (!alongX) target.x = node.position.x;
    if (!alongY) target.y = node.position.y;
    Transform above = node.Parent()->World();
    if (within) target = above.In(NearestIn(*within, above.Out(target)));
    if (Body* body = node.Get<Body>(); body && body->IsLive()) body->HoldAt(above.Out(target));
    else node.position = target;
}

// Under a button of the bars it could never be taken again.
static bool IsCovered(const Node& node, const Pointer& finger) {
    auto reaches = [&](Vec2 canvasPoint) { return node.scene.engine.pointers.Reaches(node.scene, canvasPoint); };
    return !reaches(node.scene.view.Out(node.Middle())) && !reaches(finger.place);
}

void Drag::Released(Pointer& finger) {
    if (IsHeld()) {
        grip = GetNode().position - Finger();        // another finger still has it
        return;
    }
    bool flies = fliesHome || IsCovered(GetNode(), finger);
    if (flies) SendHome();                           // first, so that a rule can lead it elsewhere
    // Kept before the signal, so that this very flight can be ended if a rule on dropped stops the
    // component.
    Tween flight = GetNode().goingHome;
    dropped();
    if (!IsLive()) flight.Kill();
    if (!flies) StepBack();
}

std::vector<Drag*> Drag::Forward() const {
    std::vector<Drag*> forward;
    for (const Node* sibling : GetNode().Parent()->Children())
        if (Drag* drag = sibling->Get<Drag>(); drag && drag->index >= 0) forward.push_back(drag);
    std::ranges::sort(forward, {}, &Drag::index);
    return forward;
}

// Several may do so at once, and each goes back to where it was, whoever goes first.
void Drag::StepForward() {
    Node& node = GetNode();
    if (index < 0) {
        int place = node.Index();
        // Forward() is sorted, and each piece that left a place at or below this one moves it up
        // by one. If A was taken from place 0 of A B C, B now stands at 0 but gets index 1.
        for (const Drag* other : Forward())
            if (other->index <= place) place++;
        index = place;
    }
    node.ToFront();
}

void Drag::StepBack() {
    if (index < 0) return;
    // Places of pieces still in front are empty now, so they don't count: B with index 1 goes to 0
    // while A is still away.
    auto missing = std::ranges::count_if(Forward(), [this](const Drag* other) { return other->index < index; });
    GetNode().SetIndex(std::exchange(index, -1) - int(missing));
}

// The piece gives up its old place for good, so the places remembered above it close the gap.
void Drag::StayForward() {
    if (index < 0) return;
    for (Drag* other : Forward())
        if (other->index > index) other->index--;
    index = -1;
}

void Drag::Stopped() {
    Touchable::Stopped();
    // A flight that goes on still needs the index, because StepBack() runs when it ends.
    bool fliesOn = IsOn() && GetNode().goingHome.IsLive();
    if (!fliesOn) StayForward();
}

void Drag::SendHome() {
    bool wasHeld = IsHeld();
    Touchable::Stopped();
    Node& node = GetNode();
    if (!sound.empty()) node.scene.engine.audio.Play(sound);
    node.GoHome().Then([this] {
        StepBack();
        cameHome();
    });
    if (wasHeld) node.LetGo();       // or it would still answer to the finger
}
