#include "game/levels/framework/Level.h"

// The cat always leaps to where it rings, so the clock has to ring high up.
class Level404 : public LevelBase {
    PIECE(Node, cat, jumpBtn, refPoint, cab);
    PICTURE(awake, asleep);
    bool isLeaping = false;

    void Start() override {
        cat->SetHome(cat->position);
        WhenDropped(jumpBtn, [this] { Ring(); });            // a tap is one, too
    }

    void Ring() {
        Play("alarm");
        jumpBtn->Shake(8, 0.5f);
        if (isLeaping) return;
        cat->SetMood("");
        cat->SetPicture(awake);
        if (IsHigh()) Win(ClimbIn());
        else FallBack();
    }

    bool IsHigh() const { return jumpBtn->position.y > refPoint->position.y; }

    Routine ClimbIn() {
        cat->ToFront();
        co_await cat->JumpTo(jumpBtn->position, 300, 1);
        Play("cat");
        co_await cat->JumpTo(cab->position, 300, 1);
        cat->SetPicture(asleep);
        cat->SetMood("asleep");
        Play("train");
    }

    // Meanwhile the clock can be put somewhere else.
    Routine FallBack() {
        isLeaping = true;
        Lock lock(cat);
        co_await cat->JumpTo(jumpBtn->position, 300, 0.7f);
        Play("cat");
        Say(cat, "This isn't my cab. Good night!");
        co_await cat->JumpTo(cat->Home(), 300, 0.7f);
        isLeaping = false;
        if (IsHigh() && !jumpBtn->IsHeld()) co_return Ring();
        Play("snore");
        cat->SetMood("asleep");
        cat->SetPicture(asleep);
    }
};
LEVEL(Level404);
