#include "game/levels/framework/Level.h"

// He can't jump any further, but what he stands on can be rolled nearer.
class Level236 : public LevelBase {
    PIECE(Node, roller, near, jump, splash, arms, pond);
    PIECE(Person, mechanic, joy);

    void Start() override {
        WhenTapped(jump, [this] { mechanic->Place().x > near->position.x ? Win(Land()) : Fall(); });
    }

    Routine Fall() {
        Lock lock(GetNode());
        Play("jump");
        mechanic->SetParent(GetNode());
        mechanic->SetPose("jump");
        co_await mechanic->JumpTo(splash->position, 160, 1.5f);
        Play("splash");
        Wrong(pond, [this] {
            mechanic->SetParentLocal(roller);
            mechanic->SetPose("hold");
            for (Node& one : Pieces{roller, mechanic}) one.position = one.Home();
        });
    }

    Routine Land() {
        Play("jump");
        mechanic->SetParent(GetNode());
        mechanic->SetPose("jump");
        co_await mechanic->JumpTo(arms->position, 160, 0.8f);
        Play("kiss");
        mechanic->SetPose("hug");
        joy->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level236);
