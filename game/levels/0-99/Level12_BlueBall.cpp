#include "game/levels/framework/Level.h"

// Blue and yellow make green.
class Level12_BlueBall : public LevelBase {
    PIECE(Node, blueBall, yellowBall, headOfFrog);

    void Start() override {
        WhenMeet(blueBall, yellowBall, [this] {
            Play("frog");
            yellowBall->Hide();
            blueBall->ColourTo("#43c463", 0.4f);
            blueBall->JumpTo(headOfFrog->position, 250, 0.7f);
            Win(1);
        });
    }
};
LEVEL(Level12_BlueBall);
