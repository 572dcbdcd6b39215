/*
 * The remote control needs two letters A, and each one inserted fills a slot until SwitchOn wins.
 * One comes from the report; the other hangs on the café sign and has to be knocked down with the
 * broom before it can be dragged. Until then, reaching for it just gets a remark.
 */
#include "game/levels/framework/Level.h"

// It doesn't say batteries. It says A and A.
class Level857 : public LevelBase {
    PIECE(Node, broom, cafe, signA, sill, report, reportA, remote, light, picture, waiter);
    PIECE(Person, girl);
    PIECES(Node, slots, 2);
    int full = 0;
    bool isDown = false;

    void Start() override {
        SetDraggable(signA, false);
        WhenBrought(broom, cafe, [this] { KnockOff(); });
        // Dragging the whole report counts as bringing its letter.
        WhenBrought(Pieces{reportA, report}, remote, [this] { Insert(reportA); });
        WhenBrought(signA, remote, [this] { isDown ? Insert(signA) : Reach(); });
        WhenTapped(signA, [this] { Reach(); });
    }

    void Reach() { Say(girl, isDown ? "An A! A real one!" : "One last screw! But I can't reach!"); }

    Routine KnockOff() {
        if (isDown) co_return;
        // Set before the fall, so a second blow of the broom during it does nothing.
        isDown = true;
        Lock lock(signA);
        Play("hit");
        signA->SetParent(GetNode());
        signA->TurnBy(360, 0.7f);
        co_await signA->JumpTo(sill->Place(), 60, 0.7f);
        // Its home becomes the sill; otherwise going home would take it back up to the sign.
        signA->SetHome(signA->position);
        SetDraggable(signA, true);
        Play("hit");
    }

    void Insert(Node& letter) {
        // Keeps the same letter from filling both slots.
        if (remote->Find(letter.name)) return;
        Play("snap");
        Node& slot = slots[full++];
        letter.SetParent(slot);
        letter.SeatOn(slot);
        light->Punch(0.6f);
        light->SetColour("#5fe08a");
        if (full == slots.size()) Win(SwitchOn());
        else Say(girl, "It fits! One more!");
    }

    Routine SwitchOn() {
        co_await Wait(0.4f);
        Play("switch");
        picture->FadeIn(0.3f);
        girl->SetPose("cheer");
        co_await Wait(0.6f);
        waiter->PopIn();
        Say(waiter, "C ... FE?");
    }
};
LEVEL(Level857);
