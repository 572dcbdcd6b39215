/*
 * A pigeon can be tapped, shaken off or pulled away from its place, and all three ways end in Fly.
 * Fly counts the departures and calls Open, which wins, when the count reaches the number of
 * pigeons.
 */
#include "game/levels/framework/Level.h"

// The inn is called "The Sun", and four fat pigeons sit on its sign.
class Level4 : public LevelBase {
    PIECES(Node, pigeons, 4);
    PIECE(Node, sign, shutter);
    PIECE(Person, seller);
    PIECES(Person, children, 2);
    static constexpr float push = 60;
    int gone = 0;

    void Start() override {
        WhenTapped(pigeons, [this](Node& pigeon) { Fly(pigeon); });
        WhenShaken([this] {
            // The return ends the loop at the first pigeon whose Drag is on, so one shake costs
            // one pigeon.
            for (Node& pigeon : pigeons)
                if (pigeon.Get<Drag>()->IsOn()) return Fly(pigeon);
        });
        // The name pigeon is a reference, so the lambdas reach the piece itself and stay valid
        // after the loop.
        for (Node& pigeon : pigeons)
            When([&] { return pigeon.IsHeld() && pigeon.FromHome() > push; }, [&, this] { Fly(pigeon); });
    }

    void Fly(Node& pigeon) {
        Play("fly");
        pigeon.SetTouchable(false);
        pigeon.MoveBy({pigeon.position.x < sign->position.x ? -700.f : 700.f, 500}, 1.2f, Ease::InQuad);
        if (++gone == pigeons.size()) Open();
    }

    void Open() {
        Win();
        Play("tada");
        sign->Punch(0.2f);
        shutter->MoveBy({0, 170}, 0.5f);
        seller->SetFace("smiling-face-with-sunglasses");
        Say(seller, "Phew! What a scorcher!");
        for (Person& child : children) {
            child.SetPose("cheer");
            child.SetFace("star-struck");
        }
    }
};
LEVEL(Level4);
