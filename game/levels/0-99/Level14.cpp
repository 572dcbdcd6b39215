#include "game/levels/framework/Level.h"

// They are there as soon as the sign says so, and the question has a "there" to spare.
class Level14 : public LevelBase {
    PIECE(Node, there, sign, castle);
    PIECE(Person, boy, father);
    VALUE(std::string, again);

    void Start() override {
        Ask();
        WhenBrought(there, sign, [this] { Arrive(); });
    }

    Routine Ask() {
        while (!IsOver()) {
            Say(boy, again);
            co_await Wait(5);
        }
    }

    void Arrive() {
        Win(2);
        Play("tada");
        there->SeatOn(sign, 0.2f);
        boy->SetFace("star-struck");
        boy->SetPose("cheer");
        boy->JumpTo(castle->position + Vec2{-130, 60}, 260, 0.8f).Then([this] { castle->PopIn(); });
        father->SetFace("face-with-spiral-eyes");
    }
};
LEVEL(Level14);
