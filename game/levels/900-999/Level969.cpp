#include "game/levels/framework/Level.h"

#include <algorithm>

// Both his hands are on his ears, so the finger on his lips has to be the player's.
class Level969 : public LevelBase {
    PIECE(Node, mouth, scream, painted, lips, ears, knees, cork);
    PIECE(Person, guard);
    static constexpr float holdSeconds = 1;
    float corked = 0;                    // seconds that the player has held the cork in

    void Start() override {
        WhenHeld(mouth, holdSeconds, [this] { Win(Quiet()); });
        WhenReleased(mouth, [this] { Gasp(); });
    }

    void Step() override {
        if (IsOver()) return;
        corked = cork->IsHeld() && cork->Meets(mouth) ? corked + FrameSeconds() : 0;
        scream->scale = Vec2{1, 1} * (1 - 0.7f * std::max(HeldShare(mouth), corked / holdSeconds));
        if (corked >= holdSeconds) Win(Quiet());
    }

    void Gasp() {
        Play("scream");
        Say(mouth, "AA-AAH!");
    }

    Routine Quiet() {
        Say(painted, "Aaah ... aah ... ah.");
        co_await scream->Vanish(1);
        mouth->ReplaceWith(lips);
        ears->ReplaceWith(knees);
        guard->SetFace("relieved-face");
        co_await Wait(1.4f);
        Say(painted, "Thank you! I couldn't bear it, either.");
    }
};
LEVEL(Level969);
