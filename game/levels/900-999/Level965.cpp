/*
 * The egg hatches under the hammer, and where it lies at that moment decides the end. On the floor
 * the skeleton is what the baby sees and Bend wins; anywhere else Adopt gives the guard a fourth
 * follower and ends in Res. Both share Hatch, while Step keeps the ducklings running after the
 * guard on its own.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Whoever it sees first is its mum.
class Level965 : public LevelBase {
    PIECE(Node, egg, hammer, floor, baby, skeleton, neck);
    PIECES(Node, ducklings, 3);
    PIECE(Person, guard);
    static constexpr float stands = -215, beside = -120;    // as high and as far to the left as it may stand before her

    void Start() override {
        WhenBrought(egg, floor, [this] { Place(); });
        WhenBrought(hammer, egg, [this] { if (egg->Meets(floor)) Win(Bend()); else Res(Adopt()); });
    }

    // They run after him, wherever he's taken.
    void Step() override {
        for (Node& duckling : ducklings) {
            Vec2 wanted = duckling.Home() + guard->position - guard->Home();
            // Each frame closes a part of the gap, at 60 frames a second a fifteenth, so they
            // start fast and arrive gently. The limit of 1 keeps them from overshooting after a
            // long frame.
            duckling.position += (wanted - duckling.position) * std::min(1.f, 4 * FrameSeconds());
        }
    }

    void Place() {
        // Only what lies beyond the limits is moved: an egg dropped at (-200, -100) goes to (-120,
        // -215), and one at (50, -300) stays there.
        egg->MoveTo({std::max(egg->position.x, beside), std::min(egg->position.y, stands)}, 0.25f, Ease::InQuad);
        Say(guard, "Ooh! Now it's looking at her.");
    }

    Routine Hatch() {
        Play("hammer");
        co_await hammer->TurnBy(50, 0.15f);
        Play("crack");
        hammer->GoHome();
        // The baby has to be where the egg is before it takes its place, as the egg may have been
        // dropped anywhere.
        baby->position = egg->position;
        egg->ReplaceWith(baby);
        co_await baby->PopIn();
        Say(baby, "Mummy!");
        co_await Wait(1);
    }

    Routine Adopt() {
        co_await Hatch();
        Say(guard, "Four. Now there are four.");
    }

    Routine Bend() {
        co_await Hatch();
        Play("knock");
        baby->SetMood("in love");
        skeleton->Shake(8);
        co_await neck->TurnTo(62, 1.2f, Ease::InOutQuad);
        co_await Wait(1);
    }
};
LEVEL(Level965);
