/*
 * Hands queued pointer events to the touchable components of the scenes' nodes. Deliver takes them
 * in order, finds the node under each place and keeps, per pointer, the node pressed and the node
 * it is over. Both are plain pointers, so Forget has to be called while a scene's nodes still
 * exist. A pointer enters and leaves nodes only while it is down.
 */
#include "engine/input/Pointers.h"

#include "engine/base/Log.h"
#include "engine/input/Touchable.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <utility>

Vec2 Pointer::In(const Scene& scene) const {
    return scene.view.In(place);
}

// What hears it may give the piece another component, so they are counted anew each time.
template <class Call> static void ForEachLive(Node* node, Call call) {
    if (!node) return;
    LogAbout about(node->scene.name);
    for (size_t i = 0; i < node->Components().size(); i++) {
        auto* touchable = dynamic_cast<Touchable*>(node->Components()[i].get());
        // Tested right before each call, as an earlier one may have locked the node or ended a
        // component.
        if (!touchable || !touchable->IsLive() || node->IsLocked()) continue;
        touchable->StartOnce();
        call(*touchable);
    }
}

void Pointers::Deliver(const std::vector<Scene*>& open) {
    scenes = open;
    frame++;
    // Handlers may queue new events during the loop, so it runs over its own list.
    std::vector<Event> arrived = std::move(events), later;
    events.clear();
    for (const Event& event : arrived) {
        Pointer& pointer = Get(event.id);
        // Once one event of a pointer waits, its later ones wait too, or they would overtake it. A
        // release waits if the pointer was pressed or moved in this frame: press, release, press,
        // release in one batch takes three calls, the first with a press, the second with a
        // release and a press, the third with the last release.
        bool follows = std::ranges::any_of(later, [&](const Event& other) { return other.id == event.id; });
        if (follows || (event.kind == Event::Release && pointer.changed == frame)) {
            later.push_back(event);
            continue;
        }
        if (event.kind == Event::Release) {
            Release(pointer);
            continue;
        }
        pointer.place = event.place;
        pointer.changed = frame;
        if (event.kind == Event::Press) Press(pointer);
        else if (pointer.down) Enter(pointer, Find(pointer.place));
    }
    // Those that waited are older than what handlers have queued, so they go in front.
    events.insert(events.begin(), later.begin(), later.end());
}

void Pointers::Forget(const Scene& scene) {
    std::erase(scenes, &scene);
    for (auto& pointer : pointers) {
        if (pointer->pressed && &pointer->pressed->scene == &scene) pointer->pressed = nullptr;
        if (pointer->over && &pointer->over->scene == &scene) pointer->over = nullptr;
    }
}

Pointer& Pointers::Get(int id) {
    for (auto& pointer : pointers)
        if (pointer->id == id) return *pointer;
    // Touchables keep the address of a pointer, so each is allocated on its own and stays put when
    // the vector grows.
    return *pointers.emplace_back(std::make_unique<Pointer>(Pointer{.id = id, .place = {}}));
}

void Pointers::Press(Pointer& pointer) {
    Node* hit = Find(pointer.place);
    pointer.down = true;
    Enter(pointer, hit);
    Put(pointer, hit);
}

void Pointers::Put(Pointer& pointer, Node* piece) {
    pointer.pressed = piece;
    ForEachLive(piece, [&](Touchable& touchable) {
        // Added before the call, so the component already counts as held inside Pressed.
        touchable.held.push_back(&pointer);
        touchable.Pressed(pointer);
    });
}

void Pointers::PassOn(Pointer& pointer, Node& piece, Vec2 press) {
    ForEachLive(pointer.pressed, [&](Touchable& touchable) { std::erase(touchable.held, &pointer); });
    // The new piece is to see where the press began, so that place stands in during Put and the
    // present one comes back after it. The old piece isn't told Released.
    Vec2 now = std::exchange(pointer.place, press);
    Put(pointer, &piece);
    pointer.place = now;
}

void Pointers::Release(Pointer& pointer) {
    pointer.down = false;
    std::vector<Touchable*> held;                // nobody is told before all have let go
    ForEachLive(pointer.pressed, [&](Touchable& touchable) { if (std::erase(touchable.held, &pointer)) held.push_back(&touchable); });
    // The pointer is still over its node here, which Button needs to recognise a click. Only those
    // that held it are told.
    ForEachLive(pointer.pressed, [&](Touchable& touchable) { if (std::ranges::count(held, &touchable)) touchable.Released(pointer); });
    pointer.pressed = nullptr;
    Enter(pointer, nullptr);
}

void Pointers::Enter(Pointer& pointer, Node* node) {
    if (pointer.over == node) return;
    // Changed before anyone is told, so handlers see the new state.
    Node* before = std::exchange(pointer.over, node);
    ForEachLive(before, [&](Touchable& touchable) { touchable.Left(pointer); });
    ForEachLive(node, [&](Touchable& touchable) { touchable.Entered(pointer); });
}

// The topmost picture takes the pointer, for the nearest piece from there upwards that listens.
Node* Pointers::Find(Vec2 canvasPoint) const {
    for (auto scene = scenes.rbegin(); scene != scenes.rend(); scene++) {
        Node* node = (*scene)->Hit(canvasPoint);
        if (!node) continue;
        for (; node; node = node->Parent()) {
            bool listens = false;
            // Asking also starts the components that listen.
            ForEachLive(node, [&](Touchable&) { listens = true; });
            // A scene that takes no input still covers those below it, as does a picture nobody
            // listens for.
            if (listens) return (*scene)->takesInput ? node : nullptr;
        }
        return nullptr;
    }
    return nullptr;
}

long Pointers::CountOver(const Node& node) const {
    return std::ranges::count(pointers, &node, &Pointer::over);
}

bool Pointers::Reaches(const Scene& wanted, Vec2 canvasPoint) const {
    for (auto scene = scenes.rbegin(); scene != scenes.rend(); scene++) {
        // The wanted scene needs no picture there; it is enough that none above it has one.
        if (*scene == &wanted) return true;
        if ((*scene)->Hit(canvasPoint)) return false;
    }
    return false;
}
