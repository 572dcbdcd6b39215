#include "game/levels/framework/Level.h"

// The upright stroke of the plus makes the equals sign say the opposite.
class Level933 : public LevelBase {
    PIECE(Node, stroke, equals, across, scratch, tiger, napkin);
    PIECE(Person, explorer);

    void Start() override {
        WhenBrought(stroke, equals, [this] {
            stroke->SeatOn(across);
            Win(Read());
        });
        WhenSwiped(equals, [this] {
            // A swipe leaves the stroke where it is, so a drawn scratch stands in for it.
            scratch->Show();
            Win(Read());
        });
    }

    Routine Read() {
        Play("scratch");
        co_await Wait(0.8f);
        Say(tiger, "Isn't ... lunch?");
        explorer->SetFace("relieved-face");
        co_await Wait(2);
        tiger->MoveBy({-90, 0}, 0.6f);
        napkin->Vanish();
        explorer->SetPose("reach");
        Say(tiger, "Then how do you do, sir?");
    }
};
LEVEL(Level933);
