#include "game/levels/framework/TypeAnswer.h"

// Each tear goes through front and back, and a shirt has four holes from the start.
class Level3 : public TypeAnswer {
    PIECE(Node, explanation, moth, bite);

    void Solved() override { Win(EatOn()); }

    Routine EatOn() {
        Play("sparkle");
        co_await explanation->FadeIn(1);
        co_await Wait(1);
        co_await moth->MoveTo(bite->position + Vec2{85, 0}, 0.7f);
        Play("eat");
        bite->PopIn();
        Say(moth, "Sorry. Ten.");
    }
};
LEVEL(Level3);
