/*
 * A lion jumps on a button press, and wins only if the sun hangs in his way. Bringing the sun to
 * the flight spot sets isHoop, taking it away clears it, and Jump looks at both the flag and the
 * sun's real place before he takes off.
 */
#include "game/levels/framework/Level.h"

// The sun is a burning hoop that nobody can forbid. It has to hang where the lion flies.
class Level243 : public LevelBase {
    PIECE(Node, lion, sun, flight, glitter, landing, btnJump);
    PIECES(Node, meerkats, 6);
    static constexpr float jumpDur = 2;
    bool isHoop = false;                 // he has said so

    void Start() override {
        WhenTapped(btnJump, [this] { Jump(); });
        WhenTaken(sun, [this] { isHoop = false; });
        WhenBrought(sun, flight, [this] {
            isHoop = true;
            Say(lion, "Now THAT's a hoop!");
        });
    }

    Routine Jump() {
        // The lock is a local of the routine, so it holds until the routine ends, on either
        // outcome.
        Lock lock(sun, btnJump, lion);
        bool burns = isHoop || sun->Meets(flight);
        if (burns) Win(3.2f);
        if (burns) sun->MoveTo(flight, 0.3f);
        Play(burns ? "lion" : "jump");
        lion->MoveAlong({flight->position, landing->position}, jumpDur, Ease::Linear);
        // The wait is cut into two halves of 1 s so that the glitter starts at mid-jump.
        co_await Wait(jumpDur * 0.5f);
        glitter->FadeIn(0.5f);
        co_await Wait(jumpDur * 0.5f);
        if (burns) {
            Cheer();
            co_return;
        }
        Say(lion, "That was only a hop.");
        Wrong([this] { lion->GoHome(); });
    }

    void Cheer() {
        Play("clap");
        for (Node& meerkat : meerkats) meerkat.JumpTo(meerkat.position, 50, 0.5f);
    }
};
LEVEL(Level243);
