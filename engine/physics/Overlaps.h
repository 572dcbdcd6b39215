#pragma once
#include "engine/physics/Collider.h"

// Which pieces of a scene touch each other. Compared anew in each frame, since most pieces are moved by fingers,
// tweens and scripts, of which a simulation reports nothing.
class Overlaps {
public:
    // Colliders in scene order. Exits are told first, then enters, then stays.
    void Pass(const std::vector<Collider*>& live);
    void Gone(Collider&);            // it is being destroyed: whatever it touched hears an exit now

private:
    // As one side has heard of it.
    struct Touch {
        Collider *side, *other;
        int stops;                   // of both, until now
        auto operator<=>(const Touch&) const = default;
    };
    static std::vector<Touch> Find(const std::vector<Collider*>& live);
    std::vector<Touch> TellChanges(const std::vector<Touch>& now);
    static void Tell(const Touch&, Signal<Collider&> Collider::*event);

    std::vector<Touch> touches;      // in scene order
};
