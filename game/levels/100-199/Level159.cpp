#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// A tower counts once its bricks lie still, one squarely on the other.
class Level159 : public LevelBase {
    PIECES(Node, bricks, 3);
    PIECE(Node, pig, wolf, breath);
    static constexpr float lowestStep = 116, highestStep = 120;
    static constexpr float still = 0.03f;        // metres a second

    void Step() override {
        if (!IsOver() && IsTower()) Blow();
    }

    bool IsTower() {
        float heights[3];
        for (int i = 0; i < 3; i++) {
            if (bricks[i].IsHeld() || Length(bricks[i].Get<Body>()->velocity) >= still) return false;
            heights[i] = bricks[i].position.y;
        }
        std::ranges::sort(heights);
        auto isStep = [](float step) { return step > lowestStep && step < highestStep; };
        return isStep(heights[1] - heights[0]) && isStep(heights[2] - heights[1]);
    }

    void Blow() {
        Win(1);
        Play("wind");
        wolf->Punch(0.1f, 0.8f);
        breath->Show();
        breath->MoveBy({-190, 0}, 0.8f);
        breath->FadeOut(0.8f);
        pig->JumpTo(pig->position, 60, 0.4f);
    }
};
LEVEL(Level159);
