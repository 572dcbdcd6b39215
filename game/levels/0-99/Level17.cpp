#include "game/levels/framework/Level.h"

// A queue goes wherever the sign says OPEN.
class Level17 : public LevelBase {
    PIECE(Node, sign, otherTill);
    PIECES(Person, queue, 5);
    PIECE(Person, boy);

    void Start() override {
        WhenBrought(sign, otherTill, [this] { Open(); });
    }

    void Open() {
        Win(2);
        Play("bell");
        Play("car");
        sign->SeatOn(otherTill);
        float wait = 0;
        for (Person& one : queue) {
            one.SetPose("run");
            one.JumpTo(otherTill->position + Vec2{-30 + wait * 200, -260 - wait * 60}, 30, 0.5f).After(wait);
            wait += 0.1f;
        }
        boy->SetFace("grinning-face-with-big-eyes");
        boy->MoveBy({-190, 20}, 0.8f).After(0.6f);
    }
};
LEVEL(Level17);
