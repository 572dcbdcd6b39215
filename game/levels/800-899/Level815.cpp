/*
 * Bringing the ball to the hands or to the earth wins through one shared routine, which swaps the
 * two and then lets the blows fall.
 */
#include "game/levels/framework/Level.h"

// From a distance nobody sees the difference between the Earth and a beach ball.
class Level815 : public LevelBase {
    PIECE(Node, earth, ball, hands, net);
    PIECE(Person, giant, girl);

    void Start() override {
        WhenBrought(ball, hands, [this] { Win(Swap()); });
        WhenBrought(ball, earth, [this] { Win(Swap()); });
    }

    Routine Swap() {
        Play("swish");
        ball->MoveTo(hands, 0.4f);
        ball->ScaleTo(1.7f, 0.4f);
        earth->ScaleTo(0.5f, 0.6f);
        // This is the only move awaited: its 0.6 seconds outlast the ball's 0.4, so the ball is in
        // the hands before it spins.
        co_await earth->MoveTo(net, 0.6f);
        ball->StartPlaying("spin", 1, 2);
        for (int i = 0; i < 3; i++) {
            Play("crack");
            giant->Nudge({0, 14}, 0.2f);
            co_await Wait(0.35f);
        }
        giant->SetFace("relieved-face");
        girl->SetPose("cheer");
        Say(giant, "Aaaah! That's better!");
    }
};
LEVEL(Level815);
