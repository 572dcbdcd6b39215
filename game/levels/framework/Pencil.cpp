/*
 * Turns one finger's way into closely spaced points and tells a watched piece when the stroke
 * enters it. Pressed takes the finger and sets the first point, Step fills in the way since the
 * last one, and Released empties the points before lifted is heard.
 */
#include "game/levels/framework/Pencil.h"

#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

// A deque leaves its elements in place when it grows at the end, so signals handed out earlier
// stay valid.
Signal<>& Pencil::Through(Node& piece) {
    Collider* collider = &piece.Need<Collider>();
    auto known = std::ranges::find(marks, collider, &Mark::piece);
    return (known != marks.end() ? *known : marks.emplace_back(Mark{collider})).reached;
}

// A stroke may begin on the bare background, too.
void Pencil::Start() {
    if (GetNode().size == Vec2{}) GetNode().size = {4000, 4000};
}

void Pencil::Pressed(Pointer& pointer) {
    if (finger) return;
    finger = &pointer;
    points.clear();
    for (Mark& mark : marks) mark.isOn = false;
    DrawTo(pointer.In(GetNode().scene));
}

void Pencil::Released(Pointer& pointer) {
    if (&pointer != finger) return;
    finger = nullptr;
    points.clear();
    lifted();
}

void Pencil::Step() {
    constexpr float spacing = 10;        // so small that it skips nothing
    if (!finger) return;
    Vec2 from = points.back(), way = finger->In(GetNode().scene) - from;
    // 35 units give 3 parts of about 11.7; less than 10 gives none, and that way is covered in a
    // later step.
    int parts = int(Length(way) / spacing);
    // What listens to a mark may end the stroke, so finger is looked at again before the next
    // point.
    for (int i = 1; i <= parts && finger; i++) DrawTo(from + way * (float(i) / float(parts)));
}

void Pencil::DrawTo(Vec2 point) {
    points.push_back(point);
    for (Mark& mark : marks) {
        bool now = mark.piece->Holds(point);
        bool comes = !std::exchange(mark.isOn, now) && now;
        if (comes) mark.reached();
    }
}

void Pencil::Stopped() {
    Touchable::Stopped();
    finger = nullptr;
}
