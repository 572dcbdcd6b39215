#include "game/levels/framework/Level.h"

// The keys are stuck with crumbs of a doughnut, and that is as round as the letter that is missing.
class Level114 : public LevelBase {
    PIECE(Node, doughnut, gap, keyboard);
    PIECE(Node, robot);

    void Start() override {
        WhenBrought(doughnut, gap, [this] { Win(Write()); });
        After(0, [this] {                                    // the keys come after this has started
            for (Node* key : keyboard->Children()) WhenTapped(*key, [this] { Say(robot, "Crunch. Stuck!"); });
        });
    }

    Routine Write() {
        co_await doughnut->SeatOn(gap);
        Play("snap");
        robot->Punch(0.1f);
    }
};
LEVEL(Level114);
