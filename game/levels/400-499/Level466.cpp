/*
 * A cat drinks milk, grows with each glass and is dropped on a catapult to throw a cow. Drink
 * raises drunk and the cat's size, and Weigh decides on landing: a cat with all the milk in it
 * wins through Throw, a lighter one just makes the cow hop.
 */
#include "game/levels/framework/Level.h"

// The cow pays for her flight in milk: after three glasses the cat is heavy enough to throw her.
class Level466 : public LevelBase {
    PIECE(Node, cow, cat, top, catapult, plank);
    PIECES(Node, milk, 3);
    static constexpr Vec2 sizes[] = {{1, 1}, {1.4f, 1.2f}, {1.9f, 1.4f}, {2.5f, 1.6f}};
    int drunk = 0;

    void Start() override {
        WhenTaken(cat, [this] { Play("cat"); });
        WhenDropped(cat, [this] { Weigh(); });
        WhenMeet(milk, cat, [&, this](Node& glass) { Drink(glass); });
    }

    void Drink(Node& glass) {
        Play("drink");
        glass.Hide();
        // drunk goes up before it is used, so the first glass gives 1.4 by 1.2 and the third the
        // last entry. There must be one size more than glasses.
        cat->ScaleTo(sizes[++drunk], 0.3f, Ease::OutBack);
        if (drunk == milk.size()) Teach(cat, "tap", "Burp! Go on, drop me.");
        // A cat in the hand is weighed when it is dropped.
        if (!cat->IsHeld()) Weigh();
    }

    void Weigh() {
        bool isOnPlank = cat->Meets(plank) && cat->position.x > cow->position.x + 120;         // not on the cow's end
        if (!cat->Meets(catapult) && !isOnPlank) return;
        if (drunk == milk.size()) Win(Throw());
        else Hop();
    }

    void Hop() {
        Play("bounce");
        cow->Nudge({0, 30});
        Say(cow, "Was that it?");
    }

    Routine Throw() {
        co_await cat->MoveTo(top, 1, Ease::InCubic);
        Play("fly");
        // The opposite angle tips the plank over to its other end.
        plank->TurnTo(-plank->angle, 0.15f);
        cat->MoveBy({0, -90}, 0.15f);
        cow->TurnBy(-360, 2);
        cow->ScaleTo(0.6f, 2);
        Say(cow, "Moooooon!");
        co_await cow->JumpTo({300, -60}, 450, 2);
        Play("cow");
    }
};
LEVEL(Level466);
