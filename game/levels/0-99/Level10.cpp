#include "game/levels/framework/Level.h"

// An arrow flies to the right when it is drawn to the left.
class Level10 : public LevelBase {
    PIECE(Node, arrow, string, drawn);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(arrow, drawn, [this] { Win(Shoot()); });
        WhenBrought(arrow, man, [this] { Refuse(arrow, man, "Thanks. What is it?"); });
    }

    void LateStep() override {
        string->scale.x = 1 + std::max(0.f, (arrow->Home().x - arrow->position.x) / string->size.x);
    }

    Routine Shoot() {
        Play("shoot");
        co_await arrow->MoveTo(man, 0.3f, Ease::InQuad);
        Play("kiss");
        arrow->Hide();
        man->SetFace("smiling-face-with-heart-eyes");
        man->SetPose("cheer");
    }
};
LEVEL(Level10);
