#include "game/levels/framework/Level.h"

// The cat always leaps to where it rings, so the clock has to ring high up.
class Level404 : public LevelBase {
    PIECE(Node, cat, jumpBtn, refPoint, fallPoint, cab);

    void Start() override {
        cat->SetHome(cat->position);
        WhenTapped(jumpBtn, [this] { ButtonJump(); });
    }

    Routine ButtonJump() {
        Lock lock(GetNode());
        Play("alarm");
        jumpBtn->Shake(8, 0.5f);
        bool isHigh = jumpBtn->position.y > refPoint->position.y;
        if (isHigh) Win(3.2f);
        cat->StopPlaying();
        cat->SetMood("");
        co_await cat->JumpTo(isHigh ? jumpBtn->position : fallPoint->position, 300, 1);
        Play("cat");
        co_await cat->JumpTo(isHigh ? cab->position : cat->Home(), 300, 1);
        if (isHigh) Play("train");
        else Play("snore");
    }
};
LEVEL(Level404);
