/*
 * The night takes two swipes: the first folds it and frees the moon for dragging, the second pulls
 * it away, but only if the moon no longer touches it.
 */
#include "game/levels/framework/Level.h"

// The night is the sun's blanket, and the moon is lying on it.
class Level382 : public LevelBase {
    PIECE(Node, rooster, toes, night, nightFolded, nightHeap, moon, dawn, day, sun);

    void Start() override {
        SetDraggable(moon, false);
        WhenTapped(rooster, [this] { Crow(); });
        WhenSwiped(night, [this] { Fold(); });
        WhenSwiped(nightFolded, [this] {
            // Tested at the moment of the swipe and not remembered, so a moon that's dragged back
            // holds the night again.
            if (moon->Meets(nightFolded)) Stick();
            else Win(Uncover());
        });
    }

    void Crow() {
        Play("cough");
        rooster->Punch(0.15f);
        toes->Nudge({0, 60}, 1);
    }

    void Fold() {
        Play("slide");
        night->ReplaceWith(nightFolded);
        dawn->FadeIn(0.5f);
        SetDraggable(moon, true);
        Teach(moon, "tap", "Brrr! Am I in your way?");
    }

    void Stick() {
        Play("no");
        nightFolded->Shake(10);
        moon->Punch(0.1f);
        Say(moon, "Don't pull! I'm lying on it!");
    }

    Routine Uncover() {
        Play("slide");
        nightFolded->ReplaceWith(nightHeap);
        co_await Wait(1);
        Play("yawn");
        toes->Vanish();
        moon->MoveTo(nightHeap, 0.8f);
        sun->MoveBy({0, 80}, 0.8f, Ease::OutBack);
        day->FadeIn(0.8f);
        // As long as the three movements above, which run together, so the rooster crows when the
        // sun is up.
        co_await Wait(0.8f);
        Play("rooster");
    }
};
LEVEL(Level382);
