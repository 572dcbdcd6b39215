#include "game/levels/framework/Level.h"

// Blue and yellow make green.
class Level12_BlueBall : public LevelBase {
    PIECE(Node, redBall, blueBall, yellowBall, frog, headOfFrog);

    void Start() override {
        for (auto ball : {redBall, blueBall, yellowBall})
            WhenBrought(ball, frog, [=, this] {
                Play("hmm");
                frog->Shake(12);
                SendHome(ball);
            });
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
