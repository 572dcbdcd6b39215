#include "game/levels/framework/Level.h"

// Nobody likes to be crossed out. Without the red bar the sign is her portrait.
class Level261 : public LevelBase {
    PIECE(Node, brush, barRed, goose);
    PIECE(Person, gardener);

    void Start() override {
        Play("duck");
        WhenPasses(brush, barRed, [this] { Win(Paint()); });
    }

    Routine Paint() {
        Play("brush");
        co_await barRed->FadeOut(1);
        Play("wow");
        goose->SetMood("in love");
        goose->scale.x = -goose->scale.x;
        gardener->SetFace("relieved-face");
        gardener->MoveBy({0, 90}, 0.5f);
    }
};
LEVEL(Level261);
