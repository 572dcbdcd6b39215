#include "engine/physics/Body.h"
#include "engine/physics/Hinge.h"
#include "game/levels/framework/Level.h"

// The gear turns its plank over as soon as it can, and only then is there a way for the ball.
class Level764 : public LevelBase {
    PIECE(Node, ball, bucket, gear);
    PIECES(Node, screws, 5);
    PIECES(Node, cacti, 4);
    static constexpr float settling = 8;         // seconds, until the ball lies still wherever it is
    int removed = 0;

    void Start() override {
        WhenTapped(screws, [this](Node& screw) { Remove(screw); });
        WhenMeet(ball, cacti, [this](Node& cactus) { Res(Burst(cactus)); });
        WhenMeet(ball, bucket, [this] { Win(Collapse()); });
    }

    void Remove(Node& screw) {
        Play("spin");
        screw.SetTouchable(false);
        screw.Get<Hinge>()->SetOn(false);
        screw.SetParent(GetNode());
        screw.MoveBy({0, -1500}, 1, Ease::InQuad);
        if (++removed == screws.size()) After(settling, [this] { Res(Stay()); });
    }

    // A plank may hold it up between wall and bucket.
    Routine Stay() {
        Say(ball, "I think I'll stay up here.");
        co_await Wait(1);
    }

    Routine Burst(Node& cactus) {
        Play("pop");
        co_await ball->Vanish();
        Say(cactus, "It was only a little hug!");
    }

    // Whatever he has put up comes down.
    Routine Collapse() {
        ball->Get<Body>()->SetOn(false);
        ball->MoveTo(bucket->position + Vec2{-20, 105}, 0.3f);
        co_await Wait(0.6f);
        for (Node& screw : screws)
            if (screw.Parent() != &GetNode()) Remove(screw);
        gear->Get<Hinge>()->SetOn(false);
        co_await Wait(0.6f);
        Play("crack");
        Say(ball, "I only sat on it!");
    }
};
LEVEL(Level764);
