/*
 * Hides a screw under a rug and has it tightened before the robot may lean over for a kiss.
 * Uncover shows the screw, Tighten needs it shown and sets tight, and a swipe to the right reads
 * tight: Kiss wins, Fall ends in Res. The other swipes just get an answer.
 */
#include "game/levels/framework/Level.h"

// He has a screw loose, in his foot.
class Level917 : public LevelBase {
    PIECE(Node, robot, rug, screw, spanner, lady, blush, hearts);
    bool tight = false;

    void Start() override {
        WhenSwiped(rug, [this] { Uncover(); });
        WhenTapped(rug, [this] { Uncover(); });
        WhenBrought(spanner, screw, [this] { Tighten(); });
        WhenBrought(spanner, robot, [this] { Tighten(); });
        WhenSwiped(robot, "right", [this] { tight ? Win(Kiss()) : Res(Fall()); });
        WhenSwiped(robot, "left", [this] { Say(robot, "The other way! She's over there!"); });
        for (const char* way : {"up", "down"}) WhenSwiped(robot, way, [this] { Say(robot, "Careful! I'm wobbly as it is!"); });
    }

    void Uncover() {
        // Without this, another swipe or tap would push the rug a further 400 down.
        if (screw->IsShown()) return;
        Play("swish");
        screw->Show();
        rug->MoveBy({-60, -400}, 0.6f);
        rug->FadeOut(0.6f);
        Say(robot, "Ouch! My foot! What's that?");
    }

    Routine Tighten() {
        if (!screw->IsShown()) co_return Refuse(spanner, robot, "Yes, something's loose. But where?");
        // Held until the routine ends, since tight is still false during the 1.1 seconds of work.
        Lock lock(robot, spanner);
        Play("snap");
        spanner->SeatOn(screw);
        co_await Wait(0.3f);
        Play("scratch");
        co_await spanner->TurnBy(-170, 0.8f);
        screw->Vanish();
        spanner->Vanish();
        tight = true;
        Say(robot, "Oh! I'm steady as a rock!");
    }

    Routine Fall() {
        co_await robot->TurnTo(-84, 0.6f, Ease::InQuad);
        Play("fall");
        Say(lady, "Again?");
    }

    Routine Kiss() {
        co_await robot->TurnTo(-36, 1.5f, Ease::InOutSine);
        Play("kiss");
        hearts->PopIn();
        blush->Show();
        co_await Wait(0.8f);
        // Back upright, where Fall leaves him lying at -84.
        co_await robot->TurnTo(0, 1);
        Play("robot");
        Say(lady, "Beep! Beep! Beeeeep!");
    }
};
LEVEL(Level917);
