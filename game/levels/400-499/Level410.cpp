#include "game/levels/framework/Level.h"

// Wet things belong on the line, clouds too. The one that still drips wants to be wrung out.
class Level410 : public LevelBase {
    PIECES(Node, clouds, 4);
    PIECE(Node, line, sun, gush);
    PIECE(Person, woman);
    static constexpr const char* wet = "#b4c0d0";
    static constexpr float reach = 20;
    static constexpr int dripping = 2;
    int hung = 0;

    void Start() override {
        for (Node& cloud : clouds) {
            cloud.SetColour(wet);
            WhenReleased(cloud, [this] { if (hung == clouds.size()) Wring(); });
        }
        WhenShaken([this] { if (hung == clouds.size()) Wring(); });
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
        if (&cloud != &clouds[dripping]) cloud.Find("drop")->Hide();
        if (++hung == clouds.size()) Say(woman, "One of them is still dripping!");
    }

    void Wring() {
        Play("splash");
        clouds[dripping].Punch(0.3f);
        clouds[dripping].Find("drop")->Hide();
        gush->SetPlace(clouds[dripping].Place() + Vec2{0, -90});
        gush->Appear(0.7f);
        for (Node& cloud : clouds) cloud.ColourTo("#ffffff", 0.5f);
        woman->SetFace("smiling-face-with-smiling-eyes");
        woman->SetPose("cheer");
        sun->FadeIn(0.5f);
        Win();
    }
};
LEVEL(Level410);
