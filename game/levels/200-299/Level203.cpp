#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// He isn't small, only far away: two fingers bring him nearer, wherever they spread.
class Level203 : public LevelBase {
    PIECE(Node, traveller, view, gate, dog, lead);
    PIECE(Person, man);
    static constexpr float near = 1.5f, halfWay = 1.25f;
    bool whistled = false;

    void Start() override {
        Repeat("wolf", 6);
        WhenTapped(traveller, [this] { Wave(); });
        WhenBrought(traveller, Pieces{gate, dog}, [this] { Refuse(traveller, dog, "That isn't mine!\nMine is much larger."); });
    }

    // His picture grows faster than the fingers spread.
    void Step() override {
        float scale = std::max({traveller->scale.x, view->scale.x, dog->scale.x}), seen = std::pow(scale / near, 4.5f);
        man->scale = Vec2{1, 1} * (seen / traveller->scale.x);
        if (scale >= near && !traveller->IsHeld() && !view->IsHeld() && !dog->IsHeld() && !IsOver()) return Win(Embrace());
        if (scale < halfWay || std::exchange(whistled, true)) return;
        Play("whistle");
        dog->SetMood("happy", 2);
    }

    void Wave() {
        Say(dog, "Is that dot him?\nI can't make him out from here!");
        man->SetPose("wave");
        After(1, [this] { man->SetPose("walk"); });
    }

    Routine Embrace() {
        StopSounds();
        Play("dog");
        traveller->SeatOn(gate);
        man->SetPose("hug");
        lead->Hide();
        dog->ToFront();
        dog->ScaleTo(1, 0.6f);
        dog->SetMood("in love");
        Vec2 beside = gate->position + Vec2{95, 0};
        co_await dog->JumpTo(beside, 150, 0.6f);
        Play("laugh");
        man->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level203);
