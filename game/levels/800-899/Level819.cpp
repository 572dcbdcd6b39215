/*
 * The ball rolls towards the foot, and what it meets on the way decides: the vases win, the feast
 * fails, and the cushion and the goat merely react. The first roll can come from the timer, from
 * vases dropped on the lane or from dropping the ball. Step keeps the man and the ball's angle
 * tied to the ball's position until the level is over.
 */
#include "game/levels/framework/Level.h"

// A ball with three holes, and ten slim vases: he only has to let it roll.
class Level819 : public LevelBase {
    PIECE(Node, ball, foot, lane, feast, vases, cushion, goat, cake);
    PIECE(Person, man, wife);
    PIECES(Node, pins, 10);
    static constexpr float seconds = 5;
    bool rolls = false;

    void Start() override {
        WhenMeet(ball, vases, [this] { Win(Strike()); });
        WhenMeet(ball, feast, [this] { Res(Crash()); });
        WhenMeet(ball, cushion, [this] { Flatten(); });
        WhenMeet(ball, goat, [this] { Jump(); });
        // Without this the running roll would go on pulling at the ball while it is held.
        WhenTaken(ball, [this] { ball->KillTweens(); });
        WhenDropped(ball, [this] {
            Say(man, "Thanks! Are you free tomorrow, too?");
            Roll();
        });
        // rolls stays true once set, so the vases and the timer can start a first roll but no
        // later one. Dropping the ball starts a new roll each time.
        WhenDropped(vases, [this] { if (!rolls && vases->Meets(lane)) Roll(); });
        After(reading, [this] { if (!rolls && !ball->IsHeld()) Roll(); });
    }

    // He runs after it.
    void Step() override {
        if (IsOver()) return;
        // One unit of way is one degree: 90 to the right of home gives an angle of -90.
        ball->angle = ball->Home().x - ball->position.x;
        man->position = ball->position + man->Home() - ball->Home();
    }

    void Roll() {
        rolls = true;
        Play("roll");
        // The time shrinks with the way left, which keeps the speed the same: from halfway the
        // roll takes 2.5 seconds instead of 5.
        float share = Distance(ball->position, foot->position) / Distance(ball->Home(), foot->position);
        ball->MoveTo(foot, seconds * share, Ease::Linear);
    }

    Routine Crash() {
        ball->KillTweens();
        Play("glass");
        cake->JumpTo({-60, -110}, 200, 0.7f);
        cake->TurnTo(180, 0.7f);
        wife->SetFace("crying-face");
        Say(wife, "And I'd only just made it!");
        co_await Wait(1);
    }

    void Flatten() {
        Play("whoopee");
        cushion->ScaleTo(Vec2{1.3f, 0.2f}, 0.2f);
        Say(wife, "My good cushion!");
    }

    void Jump() {
        Play("jump");
        goat->JumpTo(goat->Home(), 260, 0.8f);
        Say(goat, "Meeeh! I know that stone.");
    }

    Routine Strike() {
        ball->MoveTo(vases, 0.4f);
        for (Node& pin : pins) {
            Play("hit");
            pin.JumpTo(pin.position + Vec2{Random(-120, 160), Random(-60, 0)}, Random(60, 200), 0.7f);
            pin.TurnTo(Random(0, 2) < 1 ? 90 : -90, 0.7f);
            co_await Wait(0.06f);
        }
        co_await Wait(0.8f);
        man->SetFace("star-struck");
        man->SetPose("cheer");
        Say(man, "All ten!");
        Play("wow");
        co_await Wait(1.5f);
        Say(man, "Again!");
    }
};
LEVEL(Level819);
