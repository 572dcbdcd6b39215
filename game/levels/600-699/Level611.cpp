#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Sand doesn't run sideways. Upright it only needs a tap.
class Level611 : public LevelBase {
    PIECE(Node, hourglass, runThrough, door);
    PIECE(Person, teacher, nextTeacher, man, woman);
    bool stands = false;

    void Start() override {
        WhenTapped(hourglass, [this] { IsUpright() ? Win(Ring()) : Roll(); });
        WhenShaken([this] { if (IsUpright()) Win(Ring()); });
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight})
            WhenTurned(side, [this] { if (IsUpright()) Stick(); });
    }

    // Either end may be up. It clicks into place, and whoever lets it go at a slant meant that, too.
    void Step() override {
        float tolerance = hourglass->IsHeld() ? 12 : 60;
        float off = std::remainder(hourglass->angle, 180.f);
        if (!stands && std::abs(off) < tolerance) {
            stands = true;
            Stick();
        }
        if (stands) hourglass->angle -= off;
    }

    // No sand moves.
    void Stick() {
        Play("snap");
        Say(teacher, "It's stuck! Nobody tap it!");
    }

    // The player may have turned the phone instead.
    bool IsUpright() const {
        bool sideways = std::abs(Phone().Gravity().x) > 0.8f;
        return stands != sideways;
    }

    void Roll() {
        Play("roll");
        hourglass->Nudge({-30, 0}, 0.8f);
        Say(teacher, "It'll take a while, lying down.");
    }

    Routine Ring() {
        Play("whistle");
        runThrough->angle = hourglass->angle;
        hourglass->ReplaceWith(runThrough);
        co_await Wait(0.8f);
        Play("bell");
        door->Hide();
        for (Person* pupil : {&man.Get(), &woman.Get()}) {
            pupil->SetFace("star-struck");
            pupil->SetPose("run");
            pupil->ToFront();
            pupil->ScaleTo(0.6f, 0.9f);
            co_await pupil->MoveTo(door, 0.9f, Ease::InQuad);
            pupil->Hide();
        }
        co_await Wait(0.5f);
        Play("laugh");
        nextTeacher->PopIn();
        Say(nextTeacher, "Good morning! Now for history.");
    }
};
LEVEL(Level611);
