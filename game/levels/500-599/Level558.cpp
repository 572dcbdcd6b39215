/*
 * Lets a stone wall behave like cloth. Tapping, pulling, hammering or stretching it gets a soft
 * movement and a remark, and the level goes on. A swipe at the thread is what wins: Unravel swaps
 * in the long thread, drops the stones and lets the family walk out.
 */
#include "game/levels/framework/Level.h"

// He used to be a tailor: the wall is sewn, and nobody should pull at a loose thread.
class Level558 : public LevelBase {
    PIECE(Node, wall, thread, longThread, hammer, hand);
    PIECES(Node, stones, 6);
    PIECES(Person, family, 3);
    PIECE(Person, builder);

    void Start() override {
        WhenSwiped(thread, [this] { Win(Unravel()); });
        WhenTapped(thread, [this] { Say(builder, "Don't pull that!"); });
        WhenBrought(hammer, wall, [this] { Ripple(); });
        for (Node& stone : stones) {
            WhenTapped(stone, [this] { Ripple(); });
            // The captured reference names the stone in the level, not the loop variable, so it
            // still holds when the swipe comes.
            WhenSwiped(stone, [&, this] { Pull(stone); });
        }
        // Without the test on the scale, letting go after a plain tap would set off the bounce
        // too.
        WhenHandsOff([this] { if (wall->scale.x != 1) SnapBack(); });
    }

    // Like a curtain.
    void Ripple() {
        Play("swish");
        // The six stones start after 0, 0.1, 0.2, 0, 0.1 and 0.2 seconds, so the wave runs through
        // two groups of three at once. The index is copied because the loop is over by the time
        // the later ones move.
        for (int i = 0; i < stones.size(); i++) After(0.1f * float(i % 3), [this, i] { stones[i].Nudge({0, 26}, 0.5f); });
        Say(builder, "Wear it in for a week!");
    }

    void Pull(Node& stone) {
        Play("bounce");
        stone.Nudge({0, -50}, 0.5f);
        Say(family[0], "It's got a bit of give!");
    }

    void SnapBack() {
        Play("bounce");
        wall->ScaleTo(1, 0.2f);
        thread->ScaleTo(1.4f, 0.2f);
        Say(builder, "See? It stretches!");
    }

    Routine Unravel() {
        Play("zip");
        thread->ReplaceWith(longThread);
        longThread->MoveTo(hand, 1);
        builder->SetFace("astonished-face");
        for (Person& one : family) one.SetFace("hushed-face");
        co_await Wait(0.5f);
        Play("fall");
        for (Node& stone : stones) {
            // Nothing waits in this loop, so the stones fall together, each with its own turn and
            // landing place. The 1.2 seconds below outlast the one-second fall.
            stone.TurnBy(Random(-200.f, 200.f), 1);
            stone.MoveTo({Random(-250.f, 99.f), Random(-250.f, -201.f)}, 1, Ease::InQuad);
        }
        co_await Wait(1.2f);
        Play("steps");
        builder->SetFace("frowning-face");
        for (Person& one : family) {
            one.SetFace("grinning-face");
            one.SetPose("walk");
            one.MoveBy({0, -140}, 1);
        }
        co_await Wait(1);
    }
};
LEVEL(Level558);
