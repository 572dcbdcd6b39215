#include "game/levels/framework/Level.h"

// She isn't small, she is wet. Dry she is a ball of fluff that floats across.
class Level205 : public LevelBase {
    PIECE(Node, jump, cat, fluffy, dryer, fish, gap, train, seat);

    void Start() override {
        WhenPasses(dryer, cat, [this] { Dry(); });
        WhenPasses(cat, dryer, [this] { Dry(); });
        WhenBrought(fish, cat, [this] { Eat(); });
        WhenBrought(fluffy, train, [this] { Win(Float()); });
        WhenTapped(jump, [this] { fluffy->IsShown() ? Win(Float()) : Res(Fall()); });
    }

    void Dry() {
        Play("wind");
        cat->Hide();
        fluffy->PopIn(0.5f);
    }

    // Not an inch bigger.
    void Eat() {
        fish->Vanish();
        Play("burp");
    }

    Routine Fall() {
        Play("fall");
        co_await cat->JumpTo(gap->position, 120, 0.8f);
        Play("splash");
        co_await Wait(1);
        cat->position = cat->Home();
        Say(cat, "Now I'm even smaller!");
    }

    Routine Float() {
        Play("jump");
        co_await fluffy->JumpTo(seat->position, 200, 2);
        Play("cat");
    }
};
LEVEL(Level205);
