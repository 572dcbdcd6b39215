/*
 * Ringing the bell starts the bulls, and whether blue wears the roses decides how it ends. Dress
 * shows worn, and that visible node is the only record of the disguise. With it the bell passes
 * LadyFirst to Win, without it Race goes to Res. Both routines begin with the same Gallop.
 */
#include "game/levels/framework/Level.h"

// Polite bulls let a lady go first.
class Level64 : public LevelBase {
    PIECE(Node, yellow, red, blue, roses, worn, bell, gate, goal);
    PIECE(Person, girl);

    void Start() override {
        WhenBrought(roses, blue, [this] { Dress(); });
        WhenTapped(bell, [this] {
            Play("bell");
            worn->IsShown() ? Win(LadyFirst()) : Res(Race());
        });
    }

    void Dress() {
        roses->Hide();
        worn->PopIn();
        Play("sparkle");
        Say(yellow, "Oh! A lady!");
        // Nobody awaits these bows, so yellow and red bow together.
        for (Node& bull : Pieces{yellow, red}) Bow(bull);
    }

    Routine Bow(Node& bull) {
        co_await bull.TurnTo(-10, 0.3f);
        co_await bull.TurnTo(0, 0.3f);
    }

    // They all stop before the gate.
    Routine Gallop() {
        Play("horse");
        for (Node& bull : Pieces{yellow, red}) bull.MoveXTo(gate->position.x, 2, Ease::InOutSine);
        // Waiting for blue is enough, since the three runs start together and take 2 seconds each.
        co_await blue->MoveXTo(gate->position.x, 2, Ease::InOutSine);
    }

    Routine Race() {
        co_await Gallop();
        Say(yellow, "I couldn't possibly!");
        co_await Wait(1.3f);
        Say(red, "Nor could I!");
        co_await Wait(1.3f);
        co_await Bow(blue);
        // Awaited inside the loop: red doesn't set off until yellow has reached the goal.
        for (Node& bull : Pieces{yellow, red}) co_await bull.MoveTo(goal, 0.7f, Ease::InOutSine);
        co_await blue->MoveXTo(gate->position.x + 90, 0.7f);
    }

    Routine LadyFirst() {
        co_await Gallop();
        Say(yellow, "Ladies first!");
        girl->SetPose("cheer");
        girl->SetFace("star-struck");
        co_await Wait(1);
        Play("steps");
        co_await blue->MoveXTo(gate->position.x + 90, 1.2f);
        Play("tada");
        co_await Bow(blue);
    }
};
LEVEL(Level64);
