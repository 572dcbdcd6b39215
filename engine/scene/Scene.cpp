/*
 * Owns the pieces of one scene and carries them through each frame. The objects live in `nodes`
 * while the tree holds plain pointers, so Clear takes a destroyed piece out of the tree without
 * freeing it. The steps for components gather a fresh list with Live and call each one through
 * Run, which keeps an exception from ending the frame. Waits, tweens and late steps share one
 * count of sounds, which Heard subtracts.
 */
#include "engine/scene/Scene.h"

#include "engine/base/ErrorEar.h"
#include "engine/draw/Renderer.h"
#include "engine/input/Touchable.h"
#include "engine/scene/Engine.h"

#include <algorithm>

Scene::Scene(Engine& engine, std::string name) : engine(engine), name(std::move(name)), shadow(engine.pictures.Ellipse({160, 32})), root(*this, "scene") {}

Scene::~Scene() {
    // Done while the nodes still exist, because a Lock that ends with its routine still reaches
    // for its pieces.
    root.ForEach([](Node& node) {
        for (auto& component : node.Components())
            if (auto* owner = dynamic_cast<RoutineOwner*>(component.get())) owner->EndRoutines();
    });
    engine.pointers.Forget(*this);
}

Node& Scene::Add(std::unique_ptr<Node> node, Node& parent) {
    nodes.push_back(std::move(node));
    Node& added = *nodes.back();
    added.parent = &parent;
    parent.children.push_back(&added);
    return added;
}

std::vector<Node*> Scene::All() const {
    std::vector<Node*> all;
    for (auto& node : nodes)
        if (!node->destroyed) all.push_back(node.get());
    return all;
}

std::vector<Node*> Scene::Named(const std::string& wanted) const {
    std::vector<Node*> all = All();
    std::erase_if(all, [&](const Node* node) { return node->name != wanted; });
    return all;
}

Node* Scene::Find(const std::string& name) {
    size_t bracket = name.find('[');
    if (bracket == name.npos) return root.Find(name);
    std::vector<Node*> list = Named(name.substr(0, bracket));
    // "pigs[2]" splits into "pigs" and "2]", of which stoi reads the 2. Destroyed pieces aren't
    // counted, so later ones move down a number. Brackets without a number make stoi throw.
    size_t index = size_t(std::stoi(name.substr(bracket + 1)));
    return index < list.size() ? list[index] : nullptr;
}

void Scene::StopInput() {
    takesInput = false;
    root.ForEach([](Node& node) { node.LetGo(); });
}

// In drawing order; only what is shown.
std::vector<Component*> Scene::Live() {
    std::vector<Component*> live;
    auto collect = [&](auto& self, Node& node) -> void {
        // This leaves out everything below a hidden piece as well, even if it is shown itself.
        if (!node.shown) return;
        for (auto& component : node.components)
            if (component->IsOn()) live.push_back(component.get());
        for (Node* child : node.children) self(self, *child);
    };
    collect(collect, root);
    return live;
}

// A script that fails is logged with its scene, and the game goes on.
void Scene::Run(Component& component, void (Component::*step)()) {
    // The list was gathered before the steps began, so an earlier component may have ended this
    // one by now.
    if (!component.IsLive()) return;
    try {
        (component.*step)();
    } catch (const std::exception& error) {
        Failed(error);
    }
}

void Scene::Failed(const std::exception& error) {
    if (lastFailure != error.what()) LogFault(error.what());            // once, not in each frame
    lastFailure = error.what();
}

void Scene::Start() {
    // Home gives the position where no home is set, so this fixes the starting place before
    // anything moves and keeps a home that was set already.
    root.ForEach([](Node& node) { node.SetHome(node.Home()); });
    for (Component* component : Live()) Run(*component, &Component::StartOnce);
}

void Scene::StepPhysics(float seconds) {
    std::vector<Component*> live = Live();
    std::vector<Collider*> colliders;
    for (Component* component : live)
        if (auto* collider = dynamic_cast<Collider*>(component)) colliders.push_back(collider);
    // Time is spent in fixed steps and the rest is kept: a frame of 0.05 seconds runs two steps of
    // 0.02 and leaves about 0.01 for the next frame. A short frame may run none.
    for (unsimulated += seconds; unsimulated >= physicsStep; unsimulated -= physicsStep) {
        for (Component* component : live) Run(*component, &Component::PhysicsStep);
        bodies.Step(colliders, physicsStep, unsimulated);
    }
    overlaps.Pass(colliders);
}

void Scene::StepPieces() {
    std::vector<Component*> live = Live();
    // Stable, so that components of the same order keep their drawing order.
    std::ranges::stable_sort(live, {}, &Component::GetOrder);
    for (Component* component : live) {
        // Pieces that were added or shown after Start get their start here, before their first
        // Step.
        Run(*component, &Component::StartOnce);
        Run(*component, &Component::Step);
    }
}

int Scene::Heard() const {
    return engine.audio.Begun() - heardByThemselves;
}

void Scene::StepWaits(float seconds) {
    // If Heard is 4 and the waits begin two sounds, it rises to 6; adding the difference to
    // `heardByThemselves` brings it back to 4.
    int before = Heard();
    waits.Step(seconds);
    heardByThemselves += Heard() - before;
}

void Scene::StepTweens(float seconds) {
    int before = Heard();
    tweens.Step(seconds);
    heardByThemselves += Heard() - before;
}

void Scene::StepLate() {
    std::vector<Component*> live = Live();
    // Scripts go first, and drawing order holds within both groups.
    std::ranges::stable_partition(live, [](Component* component) { return component->GetOrder() == Component::Order::Script; });
    int before = Heard();
    for (Component* component : live) Run(*component, &Component::LateStep);
    heardByThemselves += Heard() - before;
}

void Scene::Clear() {
    for (size_t i = 0; i < going.size(); i++) {      // an exit that is told here may destroy more
        Node& gone = *going[i];
        if (gone.destroyed) continue;
        gone.ForEach([this](Node& node) {
            if (auto* collider = node.Get<Collider>()) overlaps.Gone(*collider);
        });
        gone.Stop();
        // Marks everything below too, so a child that also waits in `going` is skipped when its
        // turn comes.
        gone.ForEach([](Node& node) { node.destroyed = true; });
        std::erase(gone.parent->children, &gone);
    }
    going.clear();
}

Node* Scene::Hit(Vec2 canvasPoint) {
    Vec2 point = view.In(canvasPoint);
    // A piece takes touches when it or one above it has a component that hears them, live or not. One that hears them itself
    // needs no picture.
    auto find = [&](auto& self, Node& node, bool heard) -> Node* {
        if (!node.shown) return nullptr;
        bool hears = node.Get<Touchable>();
        heard = heard || hears;
        if (node.masks && !node.Holds(point)) return nullptr;
        // Backwards, since the last child is drawn on top. Children come before the piece itself
        // for the same reason.
        for (auto child = node.children.rbegin(); child != node.children.rend(); child++)
            if (Node* hit = self(self, **child, heard))
                return (*child)->leaving.IsLive() ? &root : hit;     // on its way out it only covers what is below it
        // A set `takesTouches` outweighs what was heard above. The result is the picture that was
        // hit, not the piece above it that hears.
        bool takes = node.takesTouches.value_or(heard) && (node.pictureOn || hears) && node.size != Vec2{};
        return takes && node.Holds(point, node.margin) ? &node : nullptr;
    };
    return find(find, root, false);
}

void Scene::Draw(std::vector<DrawItem>& items) const {
    for (const Node* piece : root.Children()) {
        DrawState state;
        // Only pieces directly below the root are asked whether they are steady; deeper ones
        // follow the state that is handed down.
        if (!piece->steady) state.above = view;
        piece->Draw(items, state);
    }
}
