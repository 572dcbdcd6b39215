/*
 * Runs the open scenes as one stack sorted by height. Step takes a frame through its phases, and
 * each phase is over for all running scenes before the next begins. Open and Close only note what
 * is wanted; the stack itself changes at the end of Step, so a scene may close itself or open
 * others while it is being stepped.
 */
#include "engine/scene/Layers.h"

#include "engine/draw/Renderer.h"
#include "engine/input/Pointers.h"

#include <algorithm>
#include <utility>

Scene& Layers::Open(Layer layer) {
    opening.push_back(std::move(layer));
    return *opening.back().scene;
}

void Layers::Close(Scene& scene) {
    // Input ends at once, though the scene stays in the stack until the end of Step.
    scene.StopInput();
    closing.push_back(&scene);
}

void Layers::CloseBelow(int height) {
    for (auto* list : {&layers, &opening})
        for (const Layer& layer : *list)
            if (layer.height < height) Close(*layer.scene);
}

bool Layers::IsOpen(const Scene& scene) const {
    auto holds = [&](const Layer& layer) { return layer.scene.get() == &scene; };
    return std::ranges::find(closing, &scene) == closing.end()
        && (std::ranges::any_of(layers, holds) || std::ranges::any_of(opening, holds));
}

bool Layers::IsCovered() const {
    return std::ranges::any_of(layers, &Layer::covers) || std::ranges::any_of(opening, &Layer::covers);
}

Scene* Layers::Find(std::string_view name) const {
    Scene* found = nullptr;
    // Runs on to the end because the last match is wanted: layers go from the bottom up, and those
    // waiting to open come after them.
    for (auto* list : {&layers, &opening})
        for (const Layer& layer : *list)
            if (layer.scene->name == name && IsOpen(*layer.scene)) found = layer.scene.get();
    return found;
}

void Layers::Back() {
    if (!opening.empty()) return;            // it was meant for what is about to go
    for (size_t i = layers.size(); i-- > 0;)
        if (IsOpen(*layers[i].scene) && layers[i].takeBack && layers[i].takeBack()) return;
}

void Layers::Type(const std::string& characters) {
    std::vector<Scene*> running = Running();
    auto listens = [](Scene* scene) { return !scene->typed.Empty(); };
    auto scene = std::ranges::find_if(running.rbegin(), running.rend(), listens);
    if (scene != running.rend()) (*scene)->typed(characters);
}

std::vector<Scene*> Layers::Running() const {
    std::vector<Scene*> running;
    for (auto layer = layers.rbegin(); layer != layers.rend(); layer++) {
        running.insert(running.begin(), layer->scene.get());
        // The covering layer itself still runs. With heights 0, 10 and 20, of which 10 covers, 10
        // and 20 are stepped.
        if (layer->covers) break;
    }
    return running;
}

// The order that every level relies on.
void Layers::Step(float seconds) {
    constexpr float longest = 0.1f;
    // After a standstill of 2 s the scenes go on by 0.1 s only.
    seconds = std::min(seconds, longest);
    // Chosen once for the whole frame; the pointers hold, since no layer is erased until all
    // phases are done.
    std::vector<Scene*> running = Running();

    auto each = [&](auto step) {
        for (Scene* scene : running) {
            if (!IsOpen(*scene)) continue;           // it goes at the end of this frame, and does nothing more until then
            LogAbout about(scene->name);
            step(*scene);
        }
    };
    each([=](Scene& scene) { scene.StepPhysics(seconds * scene.speed); });
    engine.pointers.Deliver(running);
    engine.loop.Run();
    each([=](Scene& scene) { scene.StepWaits(seconds * scene.speed); });
    each([](Scene& scene) { scene.StepPieces(); });
    each([=](Scene& scene) { scene.StepTweens(seconds * scene.speed); });
    each([](Scene& scene) { scene.StepLate(); });
    each([](Scene& scene) { scene.Clear(); });

    for (Scene* scene : std::exchange(closing, {})) {
        auto holds = [&](const Layer& layer) { return layer.scene.get() == scene; };
        std::erase_if(layers, holds);
        // A scene closed while it was still waiting goes here without ever being started.
        std::erase_if(opening, holds);
    }
    // The list is emptied first: what a Start opens or closes waits for the end of the next Step.
    for (Layer& layer : std::exchange(opening, {})) {
        // Among heights 0, 10 and 20 a new 10 goes in before the 20, and so above its equal.
        auto above = std::ranges::find_if(layers, [&](const Layer& other) { return other.height > layer.height; });
        Scene& scene = *layer.scene;
        layers.insert(above, std::move(layer));
        LogAbout about(scene.name);
        scene.Start();
    }
}

std::vector<DrawItem> Layers::Draw() const {
    std::vector<DrawItem> items;
    // Covered layers are drawn as well, they just aren't stepped.
    for (const Layer& layer : layers) layer.scene->Draw(items);
    return items;
}
