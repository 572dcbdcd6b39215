#include "game/levels/framework/Level.h"
#include "game/levels/framework/Swipe.h"

// The sky over Mars is a curtain, and behind it a cook is baking pizza.
class Level170 : public LevelBase {
    PIECE(Node, sky);
    PIECE(Person, astronaut, cook);
    static constexpr float farUp = 150;              // until then the stroke may still turn to the side

    void Start() override {
        WhenSwiped(sky, "left", [this] { Win(Open(-1)); });
        WhenSwiped(sky, "right", [this] { Win(Open(1)); });
        sky->Need<Swipe>().Towards("up", farUp).Add([this] { Lift(60); });
        sky->Need<Swipe>().Towards("down", farUp).Add([this] { Lift(-150); });
    }

    void Lift(float by) {
        Play("swish");
        sky->Nudge({0, by}, 1);
    }

    Routine Open(float side) {
        Play("slide");
        sky->ScaleTo(Vec2{0.1f, 1}, 0.8f);
        co_await sky->MoveXTo(side * 440, 0.8f);
        Play("wow");
        astronaut->SetFace("astonished-face");
        cook->SetFace("astonished-face");
    }
};
LEVEL(Level170);
