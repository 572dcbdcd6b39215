#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

#include <vector>

// Tells where the player brings its piece: where it is let go, or held still for a moment. What it only passes doesn't
// count. Of several goals the nearest is meant, and one that is missed by a little counts, too. That forgives the aim, and
// not who only pulls: what stood beside a goal already has to come closer and touch it.
class Bring : public Copyable<Bring, Touchable> {
public:
    void Add(Node& goal, Action brought);
    void AddReturn(Node& goal, Action brought);      // for a goal that is brought to the piece, if no rule says otherwise

    Order GetOrder() const override { return Order::Input; }
    void Pressed(Pointer&) override;
    void Step() override;
    void Drop();
    bool Fetch(Vec2 place);              // as if it had been brought to the goal that is there; false when there's none

private:
    struct Goal {
        Node* piece;
        Action brought;
        bool isReturn;
        float stoodAway = -1;        // how far, where the piece was taken beside it and hasn't left since
    };
    template <class Reach> const Goal* Nearest(Reach reaches) const;
    bool IsLedTo(const Goal&) const;
    float Away(const Goal&) const;
    void Tell(const Goal*);
    bool HasMoved() const;

    std::vector<Goal> goals;
    Node* told = nullptr;                // the goal that the piece has been brought to already
    Vec2 taken;                          // where the piece was
    bool wasCaught = false;              // on its way home
    Vec2 rest;                           // where the finger came to rest
    double since = 0;
};
