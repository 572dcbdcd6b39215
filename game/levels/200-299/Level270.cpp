#include "game/levels/framework/Level.h"

// It isn't a worm. It's the cord of a lamp, and its switch hangs at the other end.
class Level270 : public LevelBase {
    PIECE(Node, worm, button, lamplight);
    PIECE(Node, robin);
    static constexpr float maxY = 340;

    void Start() override {
        WhenTapped(button, [this] { Win(Switch()); });
    }

    // Until it shows, whoever presses it pulls the worm.
    void Step() override { button->SetTouchable(worm->position.y >= maxY); }

    Routine Switch() {
        Play("switch");
        co_await lamplight->FadeIn(0.2f);
        robin->SetMood("surprised");
        co_await Wait(1);
    }
};
LEVEL(Level270);
