/*
 * Wins when the striker fills the gap in the wall. He can be dragged there at once, or be tapped
 * first and then sent by a tap on the gap. The flag called keeps a tap on the gap without effect
 * until he has offered himself.
 */
#include "game/levels/framework/Level.h"

// Nobody shoots at the wall when the striker himself stands in it.
class Level734 : public LevelBase {
    PIECE(Node, gap, tea);
    PIECE(Person, striker, keeper, substitute);
    bool called = false;

    void Start() override {
        Play("whistle");
        WhenBrought(striker, gap, [this] { Win(Close()); });
        WhenTapped(striker, [this] {
            called = true;
            Say(striker, "Nobody stops my shots! Where do you want me?");
        });
        WhenTapped(gap, [this] { if (called) Win(Close()); });
    }

    Routine Close() {
        Play("steps");
        // Shrinking and walking take the same 0.3 seconds, so he arrives at his final size.
        striker->ScaleTo(0.7f, 0.3f);
        co_await striker->MoveTo(gap, 0.3f);
        striker->SetPose("hold");
        striker->SetFace("persevering-face");
        keeper->SetFace("relieved-face");
        keeper->SetPose("stand");
        co_await Wait(0.7f);
        Say(striker, "Go on, then! Shoot!");
        co_await keeper->MoveTo(substitute->position + Vec2{90, 0}, 1);
        keeper->SetPose("sit");
        // The order matters: the tea comes last and so ends up in front of the keeper.
        keeper->ToFront();
        tea->ToFront();
    }
};
LEVEL(Level734);
