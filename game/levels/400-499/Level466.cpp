#include "game/levels/framework/Level.h"

// The cow is called Anvil. Three helpings of hay make her as heavy as that.
class Level466 : public LevelBase {
    PIECE(Node, anvil, anvilFallPos, catapult, plank, cat, moon);
    PIECES(Node, hay, 3);
    static constexpr float scales[] = {1, 1.3f, 1.6f, 2};
    int eaten = 0;

    void Start() override {
        WhenTaken(anvil, [this] { Play("cow"); });
        WhenDropped(anvil, [this] {
            if (eaten == hay.size() && anvil->Meets(catapult)) Throw();
        });
        for (Node& one : hay) WhenMeet(one, anvil, [this, &one] { Eat(one); });
    }

    void Eat(Node& one) {
        Play("eat");
        one.Hide();
        anvil->ScaleTo(scales[++eaten], 0.3f, Ease::OutBack);
    }

    Routine Throw() {
        Win(3);
        co_await anvil->MoveTo(anvilFallPos, 1, Ease::InCubic);
        Play("fly");
        plank->TurnTo(-plank->angle, 0.15f);
        cat->TurnBy(720, 1.2f);
        cat->ScaleTo(0.6f, 1.2f);
        co_await cat->MoveTo(moon, 1.2f);
        Play("cat");
    }
};
LEVEL(Level466);
