#include "game/levels/framework/Level.h"

// After three helpings of hay the cow is heavy enough.
class Level466 : public LevelBase {
    PIECE(Node, cow, top, catapult, plank, cat, moon);
    PIECES(Node, hay, 3);
    static constexpr float scales[] = {1, 1.3f, 1.6f, 2};
    int eaten = 0;

    void Start() override {
        WhenTaken(cow, [this] { Play("cow"); });
        WhenDropped(cow, [this] { Weigh(); });
        for (Node& one : hay) WhenMeet(one, cow, [this, &one] { Eat(one); });
    }

    void Eat(Node& one) {
        Play("eat");
        one.Hide();
        cow->ScaleTo(scales[++eaten], 0.3f, Ease::OutBack);
        if (!cow->IsHeld()) Weigh();
    }

    void Weigh() {
        bool isOnPlank = cow->Meets(plank) && cow->position.x > cat->position.x + 120;         // not on the cat's end
        if (!cow->Meets(catapult) && !isOnPlank) return;
        if (eaten == hay.size()) Win(Throw());
        else Hop();
    }

    void Hop() {
        Play("bounce");
        cat->Nudge({0, 30});
        Say(cat, "Was that all?");
    }

    Routine Throw() {
        co_await cow->MoveTo(top, 1, Ease::InCubic);
        Play("fly");
        plank->TurnTo(-plank->angle, 0.15f);
        cat->TurnBy(720, 1.2f);
        cat->ScaleTo(0.6f, 1.2f);
        co_await cat->MoveTo(moon, 1.2f);
        Play("cat");
    }
};
LEVEL(Level466);
