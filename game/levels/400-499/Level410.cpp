#include "game/levels/framework/Level.h"

// Wet things belong on the line, clouds too. The one that still drips wants to be wrung out.
class Level410 : public LevelBase {
    PIECES(Node, clouds, 4);
    PIECE(Node, line, sun, gush);
    PIECE(Person, woman);
    static constexpr float reach = 20;
    static constexpr int dripping = 2;
    int hung = 0;

    void Start() override {
        WhenClicked(clouds[dripping], [this] { if (hung == 4) Wring(); });
    }

    void LateStep() override {
        for (Node& cloud : clouds)
            if (cloud.IsHeld() && cloud.Get<Drag>()->IsOn() && cloud.position.y < line->position.y + reach) Hang(cloud);
    }

    void Hang(Node& cloud) {
        Play("plop");
        cloud.LetGo();
        SetDraggable(cloud, false);
        cloud.position.y = line->position.y;
        if (++hung == 4) Say(woman, drips);
    }

    void Wring() {
        Play("splash");
        clouds[dripping].Punch(0.3f);
        gush->SetPlace(clouds[dripping].Place() + Vec2{0, -90});
        gush->Appear(0.7f);
        for (Node& cloud : clouds) cloud.ColourTo("#ffffff", 0.5f);
        woman->SetFace("smiling-face-with-smiling-eyes");
        woman->SetPose("cheer");
        sun->FadeIn(0.5f);
        Win(1.5f);
    }
    VALUE(std::string, drips);
};
LEVEL(Level410);
