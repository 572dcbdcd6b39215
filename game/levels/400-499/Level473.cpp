#include "game/levels/framework/Level.h"

// If the world is too small, two fingers make it larger.
class Level473 : public LevelBase {
    PIECE(Node, world, globe);
    PIECES(Node, ways, 4);               // round the world: the loo's, the men's, and hers
    PIECES(Node, spots, 4);              // on the ground
    PIECES(Person, men, 2);
    PIECE(Person, granny);
    bool hasGoneRound = false;

    void Start() override {
        WhenPinched(globe, 1.8f, [this] { Win(Grow()); });
        WhenTapped(globe, [this] { Spin(); });
        WhenSwiped(globe, [this] { Spin(); });
        WhenTapped(granny, [this] { GoRound(); });
        WhenDropped(granny, [this] { GoRound(); });
    }

    // It grows below their feet.
    void LateStep() override {
        float radius = globe->size.y * globe->scale.y / 2;
        for (Node& spot : spots) spot.position.y = radius;
        world->position.y = world->Home().y + globe->size.y / 2 - radius;
    }

    void Spin() {
        Play("spin");
        world->TurnBy(360, 1.2f);
        Say(men[0], "Small, isn't it?");
    }

    // Who runs away from them comes to them from the other side.
    Routine GoRound() {
        Lock lock(granny);
        Play("steps");
        hasGoneRound = !hasGoneRound;
        co_await ways[3].TurnBy(hasGoneRound ? 195 : -195, 1.6f, Ease::InOutQuad);
        Say(men[hasGoneRound], hasGoneRound ? "Fancy seeing you here!" : "What a coincidence!");
    }

    Routine Grow() {
        Play("magic");
        Say(men[0], "It was a small wooorld!");
        for (int i = 0; i < men.size(); i++) {
            men[i].SetFace("astonished-face");
            ways[i + 1].TurnTo(-95, 2);
        }
        ways[3].TurnTo(0, 2);
        co_await globe->ScaleTo(5, 2, Ease::InOutQuad);
        granny->SetFace("relieved-face");
        Say(granny, "Ahh! Not a soul!");
    }
};
LEVEL(Level473);
