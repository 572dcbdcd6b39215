#pragma once
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

class b2Body;
class b2World;

// Simulates the bodies of a scene among its solids. A solid that a finger, a tween or a script moves pushes bodies
// with the speed of its way.
class Bodies {
public:
    Vec2 gravity{0, -9.81f};         // metres of 100 units

    Bodies();
    ~Bodies();
    // The simulation is behind the scene by that much time, of which this step makes up some.
    void Step(const std::vector<Collider*>& live, float seconds, float behind);

private:
    struct Solid {
        Collider* collider;
        b2Body* simulated;
        Shape shape;                 // around its place, in metres
        Vec2 place;                  // where the last step left it
        float angle;
    };
    void Gather(const std::vector<Collider*>& live);
    Solid Take(std::vector<Solid>& from, Collider&);
    static void SetShape(Solid&, const Shape&);
    static void Prepare(const Solid&, float seconds, float behind);
    void Hang(const Solid&);
    static void Finish(Solid&);

    std::unique_ptr<b2World> world;  // only while there is a body
    b2Body* wall = nullptr;          // to which hinges are fixed
    std::vector<Solid> solids;       // in scene order
};
