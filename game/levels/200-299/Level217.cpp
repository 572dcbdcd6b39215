/*
 * The box on the crocodile and the cheese down low bring the mouse out, and lifting the box while
 * she is shown wins. MouseOut() gives the player a few seconds for that before she eats and goes
 * back to her hole. Catch() can begin in the middle of it, so both routines share the mouse.
 */
#include "game/levels/framework/Level.h"

// The mouse is afraid of crocodiles, but not of a box that says it isn't one.
class Level217 : public LevelBase {
    PIECE(Node, box, label, crocodile, mouse, cheese, hole, refPoint);

    void Start() override {
        Play("yawn");
        WhenBrought(box, crocodile, [this] { Cover(); });
        WhenApart(box, crocodile, [this] {
            label->Hide();
            if (mouse->IsShown()) Win(Catch());
        });
        WhenDropped(cheese, [this] { Lay(); });
        // A condition instead of a drop, so box and cheese can be laid down in either order.
        When([this] { return IsBoxOnCrocodile() && IsCheeseLow() && !cheese->IsHeld(); }, [this] { MouseOut(); });
    }

    // y grows upwards.
    bool IsCheeseLow() { return cheese->position.y < refPoint->position.y; }
    bool IsBoxOnCrocodile() { return !box->IsHeld() && box->Meets(crocodile); }

    void Cover() {
        Play("paper");
        box->MoveTo(crocodile->Home() + Vec2{35, 20}, 0.15f);
        label->PopIn();
        if (!IsCheeseLow()) Say(hole, "Mmm, that cheese up there ...");
    }

    void Lay() {
        if (!IsCheeseLow()) SendHome(cheese);
        else if (!IsBoxOnCrocodile()) Say(hole, "Eek! A crocodile!");
    }

    Routine MouseOut() {
        Lock lock(cheese);
        Play("mouse");
        mouse->Show();
        co_await mouse->MoveTo(cheese->position - Vec2{85, 10}, 1);
        if (!IsOver()) Say(crocodile, "Psst! Lift the box!");
        co_await Wait(3);
        // The box may have been lifted during the wait; then the mouse is left to Catch().
        if (IsOver()) co_return;
        Play("eat");
        cheese->Hide();
        cheese->position = cheese->Home();
        cheese->Show();
        co_await mouse->MoveTo(hole, 1);
        if (!IsOver()) mouse->Hide();
    }

    Routine Catch() {
        // MouseOut() may still be moving her, and the crocodile aims at where she is now.
        mouse->KillTweens();
        box->FadeOut(0.4f);
        Play("slide");
        co_await crocodile->MoveTo(mouse->position - Vec2{215, -20}, 1);
        Play("squirt");
        mouse->Punch(0.2f);
        Say(crocodile, "You're it!");
        co_await Wait(0.9f);
        crocodile->scale.x *= -1;
        crocodile->MoveBy({-700, 0}, 1.2f);
    }
};
LEVEL(Level217);
