#pragma once
#include "engine/base/Waits.h"
#include "engine/physics/Bodies.h"
#include "engine/physics/Overlaps.h"
#include "engine/scene/Node.h"

class Engine;

// A tree of pieces with its own time. Layers steps it.
class Scene {
public:
    Scene(Engine&, std::string name);
    ~Scene();                        // routines end before the pieces that they move
    Scene(const Scene&) = delete;

    Engine& engine;
    const std::string name;
    Tweens tweens;
    Waits waits;
    Overlaps overlaps;
    Bodies bodies;
    static constexpr float physicsStep = 0.02f;
    float speed = 1;                 // of its time
    bool takesInput = true;
    Signal<const std::string&> typed;        // characters from a keyboard
    Transform view;                  // how it is drawn as a whole; no script sees it
    std::optional<float> ground;     // the height below which the background is one
    const std::shared_ptr<const Picture> shadow;    // that lies under whoever stands on something
    Node root;

    Node& Add(std::unique_ptr<Node>, Node& parent);
    std::vector<Node*> All() const;  // without the root, in the order in which they were made
    std::vector<Node*> Named(const std::string& name) const;
    Node* Find(const std::string& name);     // by its path, or "pigs[2]" for the third of them; none if there isn't one
    void Failed(const std::exception&);
    void StopInput();                // ends what pointers do and takes no more
    Node* Hit(Vec2 canvasPoint);     // the topmost picture there that takes touches
    int Heard() const;               // sounds that the player's hands have set off, and no wait or tween by itself

    // The steps of a frame, in this order.
    void Start();                    // once, before the first
    void StepPhysics(float seconds);
    void StepWaits(float seconds);
    void StepPieces();
    void StepTweens(float seconds);
    void StepLate();
    void Clear();                    // destroyed pieces go
    void Draw(std::vector<DrawItem>&) const;

private:
    friend class Node;
    std::vector<Component*> Live();
    void Run(Component&, void (Component::*step)());

    std::vector<std::unique_ptr<Node>> nodes;        // destroyed ones stay as empty shells until the scene goes
    std::vector<Node*> going;
    float unsimulated = 0;
    int heardByThemselves = 0;       // sounds of waits, tweens and late steps
    std::string lastFailure;
};
