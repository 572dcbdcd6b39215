/*
 * Pulling the cord fires the cannon, and the trolley's place at that moment decides: from x 75 on
 * it wins with Light, otherwise the cake is ruined in Splash. The trolley gets there by dragging
 * or by tilting the phone, which Step turns into movement. Both endings wait for Fire first.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// A cannon kicks, so the cake has to stand further down the deck.
class Level704 : public LevelBase {
    PIECE(Node, cord, cannon, trolley, ball, cream, flames);
    PIECES(Person, pirates, 3);
    static constexpr float kick = 175;  // how far the cannon leaps back
    static constexpr float safe = 75, head = -70, foot = 130, slope = 0.2f, rolling = 5;

    void Start() override {
        WhenTapped(Pieces{cord, cannon}, [this] { Pull(); });
        WhenDropped(trolley, [this, start = trolley->position.x] {
            // Rounded, so a drop that hardly moved it comes out as 0 and gets no remark.
            long moved = std::lround(trolley->position.x - start);
            if (moved < 0) Say(pirates[1], "Any closer, and we can load it!");
            else if (moved > 0 && !IsSafe()) Say(pirates[1], "Further!");
        });
    }

    bool IsSafe() { return trolley->position.x >= safe; }

    void Pull() {
        IsSafe() ? Win(Light()) : Res(Splash());
    }

    void Step() override {
        float lean = Phone().Gravity().x;
        // A tilt beyond 0.2 moves it by the same 5 a step, however steep, and keeps it within -70
        // and 130: from 128 it stops at 130.
        if (!IsOver() && std::abs(lean) > slope)
            trolley->position.x = std::clamp(trolley->position.x + std::copysign(rolling, lean), head, foot);
    }

    Tween Fire() {
        Play("boom");
        ball->Show();
        ball->MoveBy({-700, 260}, 0.8f, Ease::Linear);
        cord->MoveBy({kick, 0}, 0.35f);
        cannon->SetHome(cannon->Home() + Vec2{kick, 0});         // a finger that lets go of it sends it there, too
        // Returning the cannon's tween makes the callers wait 0.35 seconds for the kick, not 0.8
        // for the ball.
        return cannon->MoveTo(cannon->Home(), 0.35f);
    }

    Routine Splash() {
        co_await Fire();
        Play("splash");
        cream->PopIn();
        trolley->Shake(20);
        for (Person& pirate : pirates) pirate.SetFace("unamused-face");
        Say(pirates[1], "Every year!");
    }

    Routine Light() {
        co_await Fire();
        Play("fire");
        flames->PopIn();
        for (Person& pirate : pirates) {
            pirate.SetPose("cheer");
            pirate.SetFace("grinning-face-with-big-eyes");
        }
        Say(pirates[1], "Happy birthday, Captain!");
    }
};
LEVEL(Level704);
