/*
 * Opening the box brings out the rabbit, which then runs to it for three seconds. If it meets the
 * trap on the way, Catch wins; if it arrives, Eat ends in Res. So everything depends on where box
 * and trap stand when the box is tapped.
 */
#include "game/levels/framework/Level.h"

// A hungry rabbit looks at nothing but the food. So first the trap on his way, then the box.
class Level109 : public LevelBase {
    PIECE(Node, box, boxOpen, burrow, rabbit, rabbitShadow, trap, crate, stick, inside);

    void Start() override {
        WhenTapped(box, [this] { Open(); });
        WhenBrought(trap, box, [this] { Bait(); });
        WhenBrought(box, burrow, [this] { Say(rabbitShadow, "Put it down, open it, and go away!"); });
        WhenBrought(trap, burrow, [this] { Say(rabbitShadow, "A porch! And where are my carrots?"); });
        WhenMeet(rabbit, trap, [this] { Win(Catch()); });
    }

    void Bait() {
        box->SetPlace(trap->Place() - Vec2{0, 30});
        LetAnswer(box, "elsewhere");
    }

    void Open() {
        Play("steps");
        // From here on the trap stays where it is, so it has to be in the rabbit's way before the
        // box is opened.
        SetDraggable(trap, false);
        // The box may have been dragged about, so the open one must take over its position before
        // the swap.
        boxOpen->position = box->position;
        box->ReplaceWith(boxOpen);
        rabbitShadow->ReplaceWith(rabbit);
        rabbit->MoveTo(boxOpen, 3).Then([this] { Res(Eat()); });
    }

    Routine Eat() {
        Play("eat");
        Say(rabbit, "Delicious! What's for pudding?");
        co_await Wait(1);
    }

    Routine Catch() {
        Play("snap");
        // The run to the box is still going on and would pull against the move into the trap.
        rabbit->KillTweens();
        rabbit->MoveTo(inside, 0.15f);
        rabbit->ScaleTo(0.7f, 0.15f);
        stick->Hide();
        co_await crate->TurnTo(0, 0.15f, Ease::InQuad);
        co_await Wait(1);
        // As a child of the trap, the rabbit is carried along by the hops below.
        rabbit->SetParent(trap);
        rabbit->ToBack();
        for (int hops = 3; hops > 0; hops--) {
            Play("jump");
            // Each hop covers its share of what is left, so all three are equal and the last lands
            // on the box: from 300 away it's 300/3, then 200/2, then 100/1.
            co_await trap->JumpTo(trap->position + (boxOpen->position - trap->position) * (1.f / float(hops)), 40, 0.4f);
        }
        Play("eat");
        boxOpen->Hide();
        Say(trap, "Mmm! Full board!");
    }
};
LEVEL(Level109);
