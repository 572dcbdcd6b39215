#include "game/levels/framework/Level.h"

// He can't walk past a photo booth, and the booth stands on castors.
class Level334 : public LevelBase {
    PIECE(Person, fan, champion);
    PIECE(Node, booth, curtain, flash, strip, beside);
    static constexpr float walkSpeed = 60, boothMinDist = 50;

    void Start() override {
        SetDraggable(booth, false);
        WhenTaken(fan, [this] { fan->KillTweens(); });
        WhenDropped(fan, [this] { Walk(); });
        WhenPasses(fan, booth, [this] { Pose(); });
        fan->SetPose("stand");
        fan->MoveBy({}, reading).Then([this] { Walk(); });
    }

    void Walk() {
        fan->SetPose("walk");
        fan->MoveTo(beside, Speed{walkSpeed}).Then([this] {
            Play("camera");
            champion->SetFace("face-with-rolling-eyes", 2);
            Wrong([this] {
                fan->position = fan->Home();
                Walk();
            });
        });
    }

    Routine Pose() {
        fan->Hide();
        curtain->Show();
        SetDraggable(booth, true);
        for (int i = 0; i < 4; i++) {
            Play("camera");
            flash->Appear(0.2f);
            booth->Shake(5, 0.2f);
            co_await Wait(0.5f);
        }
        SetDraggable(booth, false);
        if (Distance(booth->position, booth->Home()) > boothMinDist) RollAway();
        else ComeOut();
    }

    void ComeOut() {
        booth->GoHome();
        curtain->Hide();
        fan->position = fan->Home();
        fan->Show();
        Say(fan, "And now with you!");
        Walk();
    }

    void RollAway() {
        Win(2.5f);
        Play("roll");
        booth->MoveBy({booth->position.x < booth->Home().x ? -900.f : 900.f, 0}, 1.5f, Ease::InQuad);
        champion->SetFace("relieved-face");
        strip->PopIn();
    }
};
LEVEL(Level334);
