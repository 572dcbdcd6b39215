/*
 * Scale() is the zoom that the whole level hangs on. At 1.25 the dog grows happy, and from 1.5 on
 * the man is recognised and can be brought to the gate or the dog, which ends in Embrace().
 * Brought earlier, he is refused. Step() derives the size of the man from the same zoom.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// He isn't small, only far away: two fingers bring him nearer, wherever they spread.
class Level203 : public LevelBase {
    PIECE(Node, traveller, view, gate, dog, lead);
    PIECE(Person, man);
    // near is also where the power in Step() reaches 1; at a zoom of 1 it is only about 0.16, so
    // he starts as a dot.
    static constexpr float near = 1.5f, halfWay = 1.25f;

    void Start() override {
        Repeat("wolf", 6);
        WhenTapped(traveller, [this] { Wave(); });
        WhenBrought(traveller, Pieces{gate, dog}, [this] {
            if (Scale() >= near) Win(Embrace());
            else Refuse(traveller, dog, "That's not mine!\nMine's much bigger.");
        });
        When([this] { return Scale() >= halfWay; }, [this] {
            Play("whistle");
            dog->SetMood("happy", 2);
        });
        When([this] { return Scale() >= near; }, [this] {
            Teach(traveller, "elsewhere", "It IS him!\nQuick, bring him to the gate!");
            LetAnswer(traveller, "elsewhere");
        });
    }

    // The largest of the three counts, so it is enough if one of them was scaled.
    float Scale() const { return std::max({traveller->scale.x, view->scale.x, dog->scale.x}); }

    // His picture grows faster than the fingers spread.
    void Step() override { man->scale = Vec2{1, 1} * (std::pow(Scale() / near, 4.5f) / traveller->scale.x); }

    void Wave() {
        if (Scale() < near) Say(dog, "Is that dot him?\nI can't make him out from here!");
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
        // Awaited, so that the laugh and the face come after the landing.
        co_await dog->JumpTo(beside, 150, 0.6f);
        Play("laugh");
        man->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level203);
