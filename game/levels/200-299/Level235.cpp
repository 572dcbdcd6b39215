#include "game/levels/framework/Level.h"

// The panda is too lazy to walk, but it rolls wherever the phone leans.
class Level235 : public LevelBase {
    PIECE(Node, panda, candy);

    void Start() override {
        WhenMeet(panda, candy, [this] { Eat(); });
    }

    void PhysicsStep() override {
        constexpr float strength = 14;
        GetScene().bodies.gravity = GetScene().engine.device.Gravity() * strength;
    }

    void Eat() {
        candy->Vanish(0.3f);
        Play("eat");
        panda->Punch(0.15f);
        Win(0.7f);
    }
};
LEVEL(Level235);
