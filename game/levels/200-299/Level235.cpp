#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// The panda is too lazy to walk, but it rolls wherever the phone leans.
class Level235 : public LevelBase {
    PIECE(Node, panda, candy);

    void Start() override {
        FallAsHeld(14);
        WhenMeet(panda, candy, [this] { Eat(); });
    }

    void Eat() {
        candy->Vanish(0.3f);
        Play("eat");
        panda->Punch(0.15f);
        Say(panda, "Mmm. Now where's the lift?");
        Win(0.7f);
    }
};
LEVEL(Level235);
