#include "game/levels/framework/Level.h"

// Both his hands are on his ears, so the finger on his lips has to be the player's.
class Level969 : public LevelBase {
    PIECE(Node, mouth, scream, painted, lips, ears, knees);
    PIECE(Person, guard);
    static constexpr float holdSeconds = 1;

    void Start() override {
        WhenHeld(mouth, holdSeconds, [this] { Win(Quiet()); });
        WhenReleased(mouth, [this] { Gasp(); });
    }

    void Step() override {
        if (!IsOver()) scream->scale = Vec2{1, 1} * (1 - 0.7f * HeldShare(mouth));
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
        Say(painted, "Thank you! I couldn't stand it either.");
    }
};
LEVEL(Level969);
