#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// A cannon kicks, so the cake has to stand further down the deck.
class Level704 : public LevelBase {
    PIECE(Node, cord, cannon, trolley, ball, cream, flames);
    PIECES(Person, pirates, 3);
    static constexpr float kick = 175, safe = 75, foot = 205, slope = 0.2f, rolling = 5;

    void Start() override {
        for (Node& trigger : Pieces{cord, cannon}) WhenTapped(trigger, [this] { Pull(); });
        WhenDropped(trolley, [this, start = trolley->position.x] {
            long moved = std::lround(trolley->position.x - start);
            if (moved < 0) Say(pirates[1], "Any closer, and we can load it!");
            else if (moved > 0 && trolley->position.x < safe) Say(pirates[1], "Further!");
        });
    }

    void Pull() {
        if (trolley->position.x >= safe) Win(Light());
        else if (IsFirstSlip()) Rehearse();
        else Res(Splash());
    }

    void Step() override {
        if (!IsOver() && GetScene().engine.device.Gravity().x > slope)
            trolley->position.x = std::min(foot, trolley->position.x + rolling);
    }

    Tween Fire() {
        Play("boom");
        ball->Show();
        ball->MoveBy({-700, 260}, 0.8f, Ease::Linear);
        cord->MoveBy({kick, 0}, 0.35f);
        return cannon->MoveBy({kick, 0}, 0.35f);
    }

    Routine Splash() {
        co_await Fire();
        Play("splash");
        cream->PopIn();
        trolley->Shake(20);
        for (Person& pirate : pirates) pirate.SetFace("unamused-face");
        Say(pirates[1], "Every year!");
    }

    // There is a second cake, and nobody has learned anything.
    Routine Rehearse() {
        Lock lock(cord, cannon, trolley);
        co_await Splash();
        co_await Wait(1.5f);
        cream->Hide();
        for (Person& pirate : pirates) pirate.SetFace("slightly-smiling-face");
        Say(pirates[0], "Good thing I've baked two. Same place?");
        cord->GoHome();
        co_await cannon->GoHome();
        ball->Hide();
        ball->position = ball->Home();
    }

    Routine Light() {
        co_await Fire();
        Play("fire");
        flames->PopIn();
        for (Person& pirate : pirates) {
            pirate.SetPose("cheer");
            pirate.SetFace("grinning-face-with-big-eyes");
        }
        Say(pirates[1], "Happy birthday, Captain!");
    }
};
LEVEL(Level704);
