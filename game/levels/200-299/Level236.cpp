/*
 * Lets a mechanic jump to his love, who is too far away unless he has been moved closer. One tap
 * decides: from beyond the mark Land wins, and from anywhere else Fall ends in the water and the
 * level starts again. Both begin with TakeOff.
 */
#include "game/levels/framework/Level.h"

// He can't jump any further, but what he stands on can be rolled nearer.
class Level236 : public LevelBase {
    PIECE(Node, near, jump, splash, arms, roller, duck);
    PIECE(Person, mechanic, joy);

    void Start() override {
        WhenTapped(jump, [this] { mechanic->Place().x > near->position.x ? Win(Land()) : Res(Fall()); });
    }

    void TakeOff() {
        Play("jump");
        // He has to leave what carries him, or its movements would go on moving him in the air.
        mechanic->SetParent(GetNode());
        mechanic->SetPose("jump");
    }

    Routine Fall() {
        TakeOff();
        co_await mechanic->JumpTo(splash->position, 160, 1.5f);
        Play("splash");
        mechanic->SetFace("face-with-spiral-eyes");
        Say(joy, "Ten out of ten for the splash!");
    }

    Routine Land() {
        TakeOff();
        co_await mechanic->JumpTo(arms->position, 160, 0.8f);
        Play("kiss");
        mechanic->SetPose("hug");
        joy->SetFace("smiling-face-with-hearts");
        co_await Wait(0.6f);
        Play("engine");
        co_await roller->MoveTo(splash->position + Vec2{0, 30}, 0.8f, Ease::InQuad);
        Play("splash");
        roller->TurnTo(-14, 0.3f);
        co_await duck->JumpTo(Vec2{330, -390}, 120, 0.5f);
        Say(duck, "I only made room for one of you!");
    }
};
LEVEL(Level236);
