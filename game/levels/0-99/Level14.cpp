#include "game/levels/framework/Level.h"

// They are there as soon as the sign says so. The question has a "there" to spare, and NOWHERE has a gap.
class Level14 : public LevelBase {
    PIECE(Node, there, castle);
    PIECE(Label, sign);
    PIECE(Person, boy, father);
    VALUE(std::string, again, here, thereAtLast);

    void Start() override {
        Ask();
        if (!here.empty()) WhenPinched(sign, 1.2f, [this] { Arrive(here); });        // not every NOWHERE can be torn in two
        WhenBrought(there, sign, [this] {
            there->Hide();
            Arrive(thereAtLast);
        });
    }

    Routine Ask() {
        while (!IsOver()) {
            Say(boy, again);
            co_await Wait(5);
        }
    }

    void Arrive(const std::string& where) {
        Win(2);
        Play("tada");
        sign->SetText(where);
        boy->SetFace("star-struck");
        boy->SetPose("cheer");
        boy->ToFront();
        boy->JumpTo(castle->position + Vec2{-130, 60}, 260, 0.8f).Then([this] { castle->PopIn(); });
        father->SetFace("face-with-spiral-eyes");
    }
};
LEVEL(Level14);
