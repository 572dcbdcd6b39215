#include "engine/physics/Body.h"
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// The sugar pours when the phone is laid on its side, each time anew after it has been held in another way.
class Level81 : public LevelBase {
    PIECE(Node, cap, cube, horse);
    PIECES(Node, lumps, 3);              // in the box, one for each helping
    static constexpr float throwSpeed = 5;       // metres a second
    bool open = false, loose = true;
    int left = 3;
    static constexpr const char* thanks[] = {"I'm on a diet. From tomorrow.", "Mmmh! Do I get a coffee with it?", "One for me. And now one for the road!"};

    void Start() override {
        FallAsHeld();
        WhenTapped(cap, [this] { Open(); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { if (!open) Say(horse, "I can hear it! But the cork is in."); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Say(horse, "I'm over here!"); });
        WhenShaken([this] { loose = true; });
    }

    void Open() {
        open = true;
        Play("pop");
        cap->MoveBy({-60, 120}, 0.4f);
        cap->FadeOut(0.4f);
    }

    void Step() override {
        Device::Pose held = Phone().GetPose();
        if (held != Device::Pose::LandscapeLeft) loose = true;
        else if (open && loose && left > 0) Pour();
    }

    Routine Pour() {
        loose = false;
        left--;
        lumps[left].Vanish();
        if (left == 0) Win(1);
        Say(horse, thanks[left]);
        for (int i = 0; i < 3; i++) {
            Throw();
            co_await Wait(0.2f);
        }
    }

    void Throw() {
        Play("plop");
        Node& sugar = cube->Copy("sugar");
        sugar.Show();
        sugar.Get<Body>()->velocity = Turned({-throwSpeed, 0}, Random(-30, 30));
        WhenMeet(sugar, horse, [this, &sugar] {
            sugar.Vanish(0.15f);
            horse->Punch(0.03f);
        });
    }
};
LEVEL(Level81);
