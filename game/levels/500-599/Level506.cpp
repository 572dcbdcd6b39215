/*
 * The ball is passed along four guests, and then the field has to be pulled until the goal is near
 * enough. PassOn must come first: it sets isReady at its end, and only then does a field left of
 * -180 win with Score. Bringing the ball to the last guest starts Shoot, which falls short and
 * sends the ball home.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// They won't go to the goal, so the goal has to come to them.
class Level506 : public LevelBase {
    PIECES(Node, guests, 4);
    PIECES(Node, stops, 4);
    PIECE(Node, ball, field, edge, goal);
    PIECE(Person, referee, keeper);
    static constexpr float tilted = 15, pulled = -180, pause = 0.5f;
    bool isPlaying = false, isReady = false;

    void Start() override {
        for (int i = 0; i < 3; i++) WhenBrought(ball, guests[i], [this, i] { PassOn(i); });
        WhenBrought(ball, guests[3], [this] { Shoot(); });
        When([this] { return !isPlaying && Phone().Tilt() > tilted; }, [this] { PassOn(0); });
        When([this] { return isReady && field->position.x < pulled; }, [this] { Win(Score()); });
    }

    Routine PassOn(int from) {
        // Not set back anywhere, so tilting the phone starts a pass only if none was started
        // before.
        isPlaying = true;
        Lock lock(field, ball);
        // Each stop costs 0.5 for the way and 0.5 for the pause: 4 in all from guest 0, but only 2
        // from guest 2.
        for (int i = from; i < 4; i++) {
            Play("bounce");
            co_await ball->SeatOn(stops[i], 0.5f);
            co_await Wait(pause);
        }
        isReady = true;
        Teach(field, "elsewhere", "Don't stop! I'm nearly there!");
        Say(guests[3], "Shoot? The goal's miles away.");
    }

    Routine Shoot() {
        Lock lock(ball);
        Play("bounce");
        co_await ball->MoveTo(edge, 1.5f);
        Say(guests[3], "Much too far! And where's my team?");
        Play("roll");
        co_await ball->GoHome();
    }

    Routine Score() {
        Play("slide");
        co_await field->MoveXTo(-250, 0.8f);
        co_await Wait(pause);
        Play("bounce");
        co_await ball->JumpTo(goal->Place(), 60, 0.5f);
        Play("plop");
        keeper->SetFace("astonished-face");
        Say(referee, "Goal. Yaaawn.");
    }
};
LEVEL(Level506);
