/*
 * Pulling the mask far enough from where the finger pressed it wins, and letting go sooner sends
 * it home.
 */
#include "game/levels/framework/Level.h"

// Beard and belly are real. Dad is the mask.
class Level353 : public LevelBase {
    PIECE(Node, mask, dragger);
    PIECE(Person, santa, girl);
    static constexpr float off = 161;
    Vec2 grip;

    void Start() override {
        mask->SetHome(mask->position);
        WhenPressed(mask, [this] { grip = mask->Finger(); });
        WhenReleased(mask, [this] { mask->GoHome(); });
        WhenTapped(mask, [this] { mask->Nudge({0, 30}); });
    }

    // Wherever it is pulled to, it goes up.
    void Step() override {
        // After the win Step has to leave the height alone, or it would fight with the jump in
        // Reveal.
        if (IsOver() || !mask->IsHeld()) return;
        float pulled = Distance(mask->Finger(), grip);
        // The distance counts, not the direction: a finger 100 to the left of the grip lifts the
        // mask 100 above its home, and at 161 it wins.
        mask->position.y = mask->Home().y + pulled;
        if (pulled >= off) Win(Reveal());
    }

    Routine Reveal() {
        Play("pop");
        mask->JumpTo({-30, -500}, 200, 0.7f);
        mask->TurnBy(30, 0.4f);
        santa->SetFace("shushing-face");
        co_await Wait(0.5f);
        Play("bell");
        dragger->Show();
        girl->SetFace("face-with-open-mouth");
        girl->SetPose("stand");
    }
};
LEVEL(Level353);
