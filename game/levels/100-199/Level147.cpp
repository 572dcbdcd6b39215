#include "game/levels/framework/Level.h"

// The new hairdo is the spaghetti that flew off his plate.
class Level147 : public LevelBase {
    PIECE(Node, hairdo, fork, plate, banana, place);
    PIECE(Person, boy, waiter, lady);
    static constexpr float threshold = 50;

    void Start() override {
        WhenBrought(Pieces{fork, plate}, hairdo, [this] { Win(Serve()); });
        When([this] { return hairdo->FromHome() > threshold; }, [this] { Win(Serve()); });
        WhenDropped(banana, [this] { SlipAgain(); });
    }

    Routine Serve() {
        Play("slide");
        lady->SetFace("astonished-face");
        co_await hairdo->JumpTo(place->position, 120, 1);
        Play("plop");
        boy->SetFace("star-struck");
        boy->SetPose("cheer");
    }

    // He gets up, finds it, and sits down again.
    Routine SlipAgain() {
        waiter->SetPose("stand");
        co_await banana->GoHome();
        Play("fall");
        waiter->SetPose("sit");
    }
};
LEVEL(Level147);
