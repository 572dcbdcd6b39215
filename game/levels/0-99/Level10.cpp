#include "game/levels/framework/Level.h"

// An arrow flies to the right when it is drawn to the left.
class Level10 : public LevelBase {
    PIECE(Node, arrow, bow, string, drawn);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(arrow, drawn, [this] { Win(Shoot()); });
        WhenBrought(arrow, man, [this] { Refuse(arrow, man, "Thanks. What is it?"); });
        WhenSwiped(string, "left", [this] { Win(Draw()); });
        WhenSwiped(bow, "right", [this] { Win(Draw()); });
    }

    void LateStep() override {
        string->scale.x = 1 + std::max(0.f, (arrow->Home().x - arrow->position.x) / string->size.x);
    }

    Routine Draw() {
        Play("slide");
        co_await arrow->MoveBy({-120, 0}, 0.2f);
        co_await Shoot();
    }

    Routine Shoot() {
        Play("shoot");
        co_await arrow->MoveTo(man, 0.3f, Ease::InQuad);
        Play("kiss");
        arrow->Hide();
        man->SetFace("smiling-face-with-heart-eyes");
        man->SetPose("cheer");
        Say(man, "What a shot!");
    }
};
LEVEL(Level10);
