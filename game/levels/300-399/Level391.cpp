/*
 * The branch has to go to the woodpecker first and to the piper after that, and drilled decides
 * whether the piper wins or only blows air. Drill and PlayCarrot share Peck, but the carrot is
 * played once and then eaten.
 */
#include "game/levels/framework/Level.h"

// A hollow branch is a flute without holes, and the woodpecker makes holes all day.
class Level391 : public LevelBase {
    PIECE(Node, branch, holes, carrot, carrotHoles, woodpecker, trunk);
    PIECE(Person, piper, mayor);
    PIECES(Node, rats, 3);
    bool drilled = false;

    void Start() override {
        WhenBrought(branch, woodpecker, [this] { if (!drilled) Drill(); });
        WhenBrought(carrot, woodpecker, [this] { PlayCarrot(); });
        WhenBrought(branch, piper, [this] { if (drilled) Win(Pipe()); else Blow(); });
    }

    void Blow() {
        SendHome(branch);
        Play("wind");
        Say(piper, "Pffff.");
        rats[0].SetMood("asleep", 2);
    }

    Routine Peck(Node& wood) {
        // The lock is local to this routine and ends with it, after four pecks of 0.3 seconds. The
        // branch's way home and the eating of the carrot come later.
        Lock lock(branch, carrot, woodpecker);
        woodpecker->GoHome();
        wood.LetGo();
        wood.MoveTo(trunk, 0.2f);
        for (int hole = 0; hole < 4; hole++) {
            Play("knock");
            woodpecker->Nudge({20, 0}, 0.2f);
            co_await Wait(0.3f);
        }
    }

    Routine Drill() {
        co_await Peck(branch);
        holes->Show();
        drilled = true;
        branch->GoHome();
    }

    Routine PlayCarrot() {
        co_await Peck(carrot);
        carrotHoles->Show();
        Play("whistle");
        co_await carrot->MoveTo(rats[1], 0.6f);
        Play("eat");
        carrot->Vanish();
    }

    Routine Pipe() {
        branch->SeatOn(*piper->Find("mouth"));
        Play("whistle");
        piper->SetFace("kissing-face-with-smiling-eyes");
        co_await Wait(0.8f);
        Play("music");
        for (Node& rat : rats) {
            rat.SetMood("happy");
            rat.JumpTo(rat.position + Vec2{-800, 40}, 60, 2.6f);
            co_await Wait(0.2f);
        }
        // The first rat left 0.6 seconds ago and needs 2.6, so the rats are still on their way
        // when the mayor laughs.
        co_await Wait(1);
        mayor->SetFace("grinning-squinting-face");
        mayor->MoveBy({-85, -70}, 0.4f);
    }
};
LEVEL(Level391);
