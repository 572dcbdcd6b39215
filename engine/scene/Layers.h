#pragma once
#include "engine/scene/Engine.h"
#include "engine/scene/Scene.h"

// The open scenes, one on top of the other: the level, the bars, popups. They are stepped together, so that the order
// within a frame is the same for all.
class Layers {
public:
    explicit Layers(Engine& engine) : engine(engine) {}

    struct Layer {
        std::unique_ptr<Scene> scene;
        int height;                          // higher ones are on top; of equal ones the younger
        bool covers = false;                 // whatever lies below stands still
        std::function<bool()> takeBack;      // gets the back key; false passes it on
    };
    // From the end of this frame on.
    Scene& Open(Layer);
    void Close(Scene&);
    void CloseBelow(int height);
    bool IsOpen(const Scene&) const;         // and not about to close
    bool IsCovered() const;                  // something stands still below another
    Scene* Find(std::string_view name) const;        // the topmost open one of that name, if any

    void Type(const std::string& characters);        // for the topmost scene that listens
    void Back();                             // the back key, for the topmost layer that takes it
    void Step(float seconds);                // one frame
    std::vector<DrawItem> Draw() const;

private:
    std::vector<Scene*> Running() const;     // from the bottom up

    Engine& engine;
    std::vector<Layer> layers, opening;
    std::vector<Scene*> closing;
};
