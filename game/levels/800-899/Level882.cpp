/*
 * One flag, soft, decides what happens to a guest who runs at the bouncer. Pad sets it when the
 * jelly is put on his belly, and Run then picks Bounce and a win, or Clonk and Res while it is
 * unset. Bringing the guest to the loose jelly is a harmless Hop that hints at the solution.
 */
#include "game/levels/framework/Level.h"

// Nobody bounces off a rock, but everybody off a jelly.
class Level882 : public LevelBase {
    PIECE(Node, jelly, belly, chair);
    PIECE(Person, guest, bouncer);
    bool soft = false;

    void Start() override {
        WhenBrought(jelly, bouncer, [this] { Pad(); });
        WhenTapped(jelly, [this] { Wobble(); });
        // Once the jelly sits on the belly, reaching it means reaching the bouncer, so this counts
        // as a run. The cast to void gives both branches the same type, since Hop returns a
        // Routine.
        WhenBrought(guest, jelly, [this] { soft ? Run() : void(Hop()); });
        WhenBrought(guest, bouncer, [this] { Run(); });
    }

    void Wobble() {
        Play("bounce");
        jelly->Punch(0.2f, 1.2f);
        Say(bouncer, soft ? "Hee hee! Next, please!" : "If only I could do that.");
    }

    void Pad() {
        soft = true;
        Play("plop");
        jelly->SeatOn(belly);
        bouncer->SetFace("astonished-face");
        Say(bouncer, "Ooh! I'm so soft!");
    }

    void Run() {
        Play("steps");
        soft ? Win(Bounce()) : Res(Clonk());
    }

    Routine Hop() {
        // Holds guest and jelly until he has landed at home, so neither is dragged away in the
        // middle of the jump.
        Lock lock(guest, jelly);
        SendHome(jelly);
        Play("bounce");
        jelly->Punch(0.3f, 0.8f);
        Say(bouncer, "That was the jelly. I want a go!");
        co_await guest->JumpTo(guest->Home(), 200, 0.8f);
    }

    Routine Clonk() {
        co_await guest->MoveTo(belly->Place() + Vec2{-170, -20}, 0.2f);
        Play("hit");
        guest->SetFace("face-with-spiral-eyes");
        // Runs alongside the turn below, which takes the same 0.4 seconds and is the one awaited.
        guest->MoveBy({-70, -95}, 0.4f, Ease::InQuad);
        co_await guest->TurnTo(90, 0.4f);
        Say(bouncer, "See? Hard as a rock!");
    }

    Routine Bounce() {
        co_await guest->MoveTo(belly->Place() + Vec2{-150, 0}, 0.2f);
        Play("bounce");
        jelly->Punch(0.4f, 0.8f);
        guest->SetPose("jump");
        // Shrinking, spinning and jumping share 0.9 seconds. Awaiting the jump alone is enough,
        // and the sitting pose then comes on landing, after one full turn.
        guest->ScaleTo(0.62f, 0.9f);
        guest->TurnBy(360, 0.9f);
        co_await guest->JumpTo(chair->Place(), 160, 0.9f);
        guest->SetPose("sit");
        guest->SetFace("grinning-face");
        bouncer->SetFace("face-holding-back-tears");
        Say(guest, "The menu, please!");
    }
};
LEVEL(Level882);
