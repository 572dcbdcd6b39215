/*
 * Two leaves have to be worn as ears, and `worn` counts them and picks the next place on the pig.
 * When both are on, Wear wins with Feed. Thin leaves are tried on and then eaten, plain ones are
 * eaten at once, and neither kind changes the count.
 */
#include "game/levels/framework/Level.h"

// She gives carrots to whoever has long ears, and two of the leaves are long enough.
class Level1051 : public LevelBase {
    PIECE(Person, girl);
    PIECE(Node, pig, prickly, carrot, feast);
    PIECES(Node, ears, 2);
    PIECES(Node, places, 2);
    PIECES(Node, thin, 2);
    PIECES(Node, plain, 3);
    int worn = 0;

    void Start() override {
        WhenBrought(ears, pig, [&, this](Node& ear) { Wear(ear); });
        WhenBrought(thin, pig, [&, this](Node& leaf) { TryOn(leaf); });
        WhenBrought(plain, pig, [&, this](Node& leaf) { Eat(leaf, "Munch, munch. Greens again."); });
    }

    Routine Eat(Node& leaf, std::string comment) {
        // Switched off before the await, so that the leaf can't be dragged away on its way to the
        // mouth.
        SetDraggable(leaf, false);
        Play("eat");
        co_await leaf.MoveTo(pig, 0.25f);
        leaf.Vanish();
        pig->Punch(0.1f);
        Say(pig, comment);
    }

    Routine TryOn(Node& leaf) {
        Play("swish");
        co_await leaf.SeatOn(places[worn]);
        co_await Wait(0.5f);
        co_await leaf.TurnBy(-110, 0.3f);
        Eat(leaf, "Too thin! It flopped over my nose. Munch.");
    }

    void Wear(Node& ear) {
        // A worn ear is the pig's child. Counted again, a single ear dropped twice would win.
        if (ear.Parent() == &pig.Get()) return;
        Play("snap");
        ear.SetParent(pig);
        // The old value is the index: the first ear gets places[0], the second places[1], and then
        // worn is 2.
        ear.SeatOn(places[worn++]);
        if (worn == ears.size()) Win(Feed());
        else Say(girl, "Hm? Is that half a rabbit?");
    }

    Routine Feed() {
        co_await Wait(0.5f);
        Play("jump");
        co_await pig->JumpTo(feast->position, 80, 0.6f);
        girl->SetFace("grinning-face");
        Say(girl, "There's another one!");
        carrot->ToFront();
        // The target is worked out from where the pig has landed, so the jump has to be awaited
        // first.
        co_await carrot->MoveTo(pig->position + Vec2{-20, -50}, 0.6f);
        Play("eat");
        pig->SetMood("happy");
        co_await Wait(1.5f);
        Say(prickly, "First day as a rabbit, too?");
    }
};
LEVEL(Level1051);
