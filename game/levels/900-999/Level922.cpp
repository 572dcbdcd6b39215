/*
 * Wins when the patches are brought to the sheep, and Swap then plays the visitors' mistake to its
 * end. Bringing the bucket to the patches just makes them hop.
 */
#include "game/levels/framework/Level.h"

// Whoever wears the black patches is the panda.
class Level922 : public LevelBase {
    PIECE(Node, patches, sheep, bear, bucket);
    PIECES(Person, visitors, 2);

    void Start() override {
        WhenBrought(patches, sheep, [this] { Win(Swap()); });
        WhenBrought(bucket, patches, [this] { Wash(); });
    }

    void Wash() {
        Play("splash");
        patches->Nudge({0, -50}, 1.5f);
        Say(visitors[0], "How sweet!");
    }

    Routine Swap() {
        Play("snap");
        sheep->GoHome();
        // Aims at the home, as the sheep may still be on its way there.
        patches->MoveTo(sheep->Home(), 0.3f);
        co_await Wait(0.6f);
        Say(visitors[1], "A panda!");
        Play("steps");
        for (Person& visitor : visitors) visitor.MoveBy({375, 0}, 0.9f);
        // Longer than their walk of 0.9, so they stand still before the "Baa".
        co_await Wait(1.3f);
        Play("sheep");
        Say(sheep, "Baa.");
        co_await Wait(1.3f);
        Play("camera");
        Say(visitors[0], "And it can talk!");
        co_await Wait(1);
        Play("eat");
        Say(bear, "Munch, munch.");
    }
};
LEVEL(Level922);
