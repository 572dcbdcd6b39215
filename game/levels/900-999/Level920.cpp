/*
 * Waits until the clock is dragged over the robot, then runs the whole ending in Strike. The clock
 * falls and bounces off, the robot leaves, and the old man takes the seat.
 */
#include "game/levels/framework/Level.h"

// A clock that has stopped can still strike whoever sits below it.
class Level920 : public LevelBase {
    PIECE(Node, clock, robot, head, seat, legs, above, crown, wayOut);
    PIECE(Person, oldMan);
    static constexpr float near = 60;

    void Start() override {
        // Height doesn't matter, and nor does letting go: 59 to either side wins, 60 doesn't.
        When([this] { return std::abs(clock->position.x - above->position.x) < near; }, [this] { Win(Strike()); });
    }

    Routine Strike() {
        clock->SetTouchable(false);
        co_await clock->MoveTo(crown, 0.35f, Ease::InQuad);
        Play("bell");
        robot->Punch(0.2f);
        clock->JumpTo({-250, -430}, 120, 0.6f);
        robot->SetMood("surprised", 1);
        Say(head, "Three o'clock already!");
        co_await Wait(1.2f);
        Play("robot");
        legs->Show();
        // Awaited, so that the seat is free before the old man comes.
        co_await robot->MoveTo(wayOut, 1.4f, Ease::InQuad);
        oldMan->SetPose("sit");
        oldMan->SetFace("relieved-face");
        co_await oldMan->MoveTo(seat, 0.8f);
        Say(oldMan, "Ahhh! It's still warm!");
    }
};
LEVEL(Level920);
