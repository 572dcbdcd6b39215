/*
 * Finds which colliders touch and tells each listening side what ended, what began and what goes
 * on. Pass works the touches out anew and compares them with the list kept in touches; Gone takes
 * one collider out of that list between comparisons. A listener may switch pieces off while others
 * still wait to be told, so liveness is asked again right before each call.
 */
#include "engine/physics/Overlaps.h"

#include "engine/scene/Node.h"

#include <algorithm>
#include <utility>

std::vector<Overlaps::Touch> Overlaps::Find(const std::vector<Collider*>& live) {
    struct Placed {
        Collider* collider;
        Shape shape;
        Rect bounds;
    };
    std::vector<Placed> placed;
    placed.reserve(live.size());
    for (Collider* collider : live) {
        Shape shape = collider->InScene();
        if (shape.count > 0) placed.push_back({collider, shape, shape.Bounds()});
    }
    std::vector<Touch> found;
    for (auto one = placed.begin(); one != placed.end(); one++)
        for (auto other = one + 1; other != placed.end(); other++) {
            // Shapes whose boxes don't meet can't touch, so the costlier test is spared. Two
            // colliders of one node are never paired.
            if (!one->bounds.Meets(other->bounds) || &one->collider->GetNode() == &other->collider->GetNode()) continue;
            if (!one->shape.Touches(other->shape)) continue;
            int stops = one->collider->stops + other->collider->stops;
            // Entered once from either side, so that both can hear of it: A and B give {A, B} and
            // {B, A}.
            found.push_back({one->collider, other->collider, stops});
            found.push_back({other->collider, one->collider, stops});
        }
    return found;
}

static bool AreThere(const auto& touch) { return touch.side->IsLive() && touch.other->IsLive(); }

void Overlaps::Pass(const std::vector<Collider*>& live) {
    std::vector<Touch> now = Find(live);
    // A new touch hears only its enter in this pass, and its first stay in the next.
    if (now != touches) now = TellChanges(now);
    for (const Touch& touch : now)
        if (AreThere(touch)) Tell(touch, &Collider::stayed);
}

// Returns those that were there before.
std::vector<Overlaps::Touch> Overlaps::TellChanges(const std::vector<Touch>& now) {
    // touches already holds the new list while listeners are told, so a Gone that one of them
    // causes works on that.
    std::vector<Touch> before = std::exchange(touches, now), stay;
    auto isIn = [](std::vector<Touch> list) {
        std::ranges::sort(list);
        return [list = std::move(list)](const Touch& touch) { return std::ranges::binary_search(list, touch); };
    };
    // The sorted copies serve the search only, the lists keep scene order. As stops is compared
    // too, a touch whose stops goes from 0 to 1 is told as an exit and a new enter.
    auto isNow = isIn(now), wasBefore = isIn(before);
    for (const Touch& touch : before)
        if (!isNow(touch) && touch.side->IsLive()) Tell(touch, &Collider::left);
    for (const Touch& touch : now) {
        if (wasBefore(touch)) stay.push_back(touch);
        else if (AreThere(touch)) Tell(touch, &Collider::entered);
        else std::erase(touches, touch);                 // who never heard of it hears no exit either
    }
    return stay;
}

void Overlaps::Gone(Collider& gone) {
    std::vector<Touch> before = touches;
    std::erase_if(touches, [&](const Touch& touch) { return touch.side == &gone || touch.other == &gone; });
    for (const Touch& touch : before)
        if (touch.other == &gone && touch.side->IsLive()) Tell(touch, &Collider::left);
}

void Overlaps::Tell(const Touch& touch, Signal<Collider&> Collider::*event) {
    if (!touch.side->hears) return;
    const Node& node = touch.side->GetNode();
    for (size_t i = 0; i < node.Components().size(); i++) {          // a script that starts may add more
        Component& component = *node.Components()[i];
        if (component.IsLive()) Guarded([&] { component.StartOnce(); });
    }
    (touch.side->*event)(*touch.other);
}
