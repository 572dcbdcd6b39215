#include "engine/physics/Hinge.h"
#include "game/levels/framework/Level.h"

// The gear turns its plank over as soon as it can, and only then is there a way for the ball.
class Level764 : public LevelBase {
    PIECE(Node, ball, bucket);
    PIECES(Node, screws, 5);
    PIECES(Node, cacti, 4);

    void Start() override {
        for (Node& screw : screws) WhenTapped(screw, [this, &screw] { Remove(screw); });
        for (Node& cactus : cacti) WhenMeet(ball, cactus, [this] { Slip(Burst()); });
        WhenMeet(ball, bucket, [this] { Win(); });
    }

    void Remove(Node& screw) {
        Play("spin");
        screw.SetTouchable(false);
        screw.Get<Hinge>()->SetOn(false);
        screw.SetParent(GetNode());
        screw.MoveBy({0, -1500}, 1, Ease::InQuad);
    }

    Routine Burst() {
        Play("pop");
        co_await ball->Vanish();
    }
};
LEVEL(Level764);
