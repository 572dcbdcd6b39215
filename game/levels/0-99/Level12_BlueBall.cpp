#include "game/levels/framework/Level.h"

// Blue and yellow make green, and a green ball makes a frog.
class Level12_BlueBall : public LevelBase {
    PIECE(Node, blueBall, yellowBall, headOfFrog, eyes);

    void Start() override {
        WhenMeet(blueBall, yellowBall, [this] { Win(Mix()); });
    }

    Routine Mix() {
        Play("frog");
        yellowBall->Hide();
        blueBall->ColourTo("#00d26a", 0.4f);
        co_await blueBall->JumpTo(headOfFrog->position, 250, 0.7f);
        co_await Wait(0.5f);
        Play("pop");
        eyes->ToFront();
        co_await eyes->PopIn();
        Say(eyes, "Daddy?");
    }
};
LEVEL(Level12_BlueBall);
