/*
 * Gives a water polo rider a seahorse and lets him score. The seahorse or its glass, brought to
 * the pool or the rider, starts Ride, which plays the whole goal; the rocking horse only gets as
 * far as Sink.
 */
#include "game/levels/framework/Level.h"

// Water polo needs a horse that can swim: the seahorse.
class Level782 : public LevelBase {
    PIECE(Node, pool, glass, seahorse, ball, start, goal, rocking, bottom, hat, mallet);
    PIECE(Person, rider);
    PIECES(Person, swimmers, 3);

    void Start() override {
        WhenBrought(Pieces{seahorse, glass}, Pieces{pool, rider}, [this] { Win(Ride()); });
        WhenBrought(rocking, pool, [this] { Sink(); });
    }

    Routine Sink() {
        Play("splash");
        // Once in the water it stays there and can't be dragged out again.
        SetDraggable(rocking, false);
        co_await rocking->MoveTo(bottom, 1);
        rocking->StartPlaying("sway", 8, 1.2f);
        Say(rider, "It rocks. But it can't swim.");
    }

    Routine Ride() {
        Play("splash");
        seahorse->SetParent(GetNode());
        co_await seahorse->JumpTo(start->position, 120, 0.5f);
        rider->SetFace("star-struck");
        Say(rider, "A horse that swims!");
        co_await Wait(1.2f);
        co_await rider->JumpTo(start->position + Vec2{0, 90}, 160, 0.6f);
        Play("splash");
        rider->Hide();
        // As children of the seahorse, hat and mallet travel with it, and their positions below
        // count from it: the hat 40 above, the mallet 60 to the side and 40 below.
        for (Node& part : Pieces{mallet, hat}) part.SetParentLocal(seahorse);
        hat->position = {0, 40};
        mallet->position = {60, -40};
        for (Person& swimmer : swimmers) swimmer.SetFace("astonished-face");
        Play("horse");
        co_await seahorse->MoveTo(ball, 0.5f, Ease::InQuad);
        Play("hit");
        co_await ball->MoveTo(goal, 0.4f);
        Play("clap");
        Say(hat, "Goal!");
    }
};
LEVEL(Level782);
