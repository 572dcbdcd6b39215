#pragma once
#include "engine/base/Vec2.h"

#include <memory>

class Node;
class Scene;

// Something that a piece can do. It works while it is on and its piece is shown.
class Component {
public:
    // In each frame the input pieces step first, then the scripts, then the rest.
    enum class Order { Input, Script, Rest };

    Component() = default;
    Component(const Component& other) : on(other.on) {}     // a copy belongs to another piece and starts anew
    Component& operator=(const Component&) = delete;
    virtual ~Component();

    Node& GetNode() const { return *node; }
    bool IsOn() const { return on; }
    void SetOn(bool);
    bool IsLive() const;                         // on, shown and not destroyed
    void StartOnce();                            // before the first step or event that reaches it

    virtual Order GetOrder() const { return Order::Rest; }
    virtual std::unique_ptr<Component> Copy() const = 0;

    virtual void Start() {}
    virtual void PhysicsStep() {}                // every 0.02 s, before the simulation
    virtual void Step() {}                       // every frame
    virtual void LateStep() {}                   // after the tweens
    virtual void Stopped() {}                    // switched off, hidden or destroyed

private:
    friend class Node;
    Node* node = nullptr;
    bool on = true, started = false;
};

// A component whose copy is just that: class Tap : public Copyable<Tap, Touchable>.
template <class Self, class Base = Component> class Copyable : public Base {
public:
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Self>(static_cast<const Self&>(*this)); }
};
