/*
 * Two arrow pads steer two bodies: each Step copies a pad's direction to its animal. The rat is
 * thrown back from gap and hole, but its knocks, like taps on the hole, go through Knock, and the
 * second brings out the mouse with its own pad. The mouse meeting the cheese wins with Eat.
 */
#include "engine/physics/Body.h"
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

// The rat is too fat for the gap, but somebody thinner lives in the hole.
class Level594 : public LevelBase {
    PIECE(Node, rat, mouse, gap, hole, eyes, cheese);
    PIECE(ArrowPad, pad, secondPad);
    static constexpr float speed = 3.5f;         // metres a second
    int taps = 0;

    void Start() override {
        LookAhead(rat);
        LookAhead(mouse);
        WhenTapped(hole, [this] { Knock(); });
        WhenMeet(rat, gap, [this] {
            Play("hit");
            Say(rat, "Ouch! It was wider yesterday.");
            StepBack({-110, 0});
        });
        WhenMeet(rat, hole, [this] {
            Knock();
            StepBack({0, 160});
        });
        WhenSwiped(cheese, [this] { Say(rat, "That finger's fatter than me!"); });
        WhenMeet(mouse, cheese, [this] { Win(Eat()); });
        Peep();
    }

    void Step() override {
        rat->Get<Body>()->velocity = pad->way * speed;
        mouse->Get<Body>()->velocity = secondPad->way * speed;
    }

    // Somebody is at home.
    Routine Peep() {
        while (!taps) {
            co_await Wait(4);
            // Looked at again because a knock may have come during the four seconds.
            if (!taps) eyes->Appear(1.2f);
        }
    }

    Routine StepBack(Vec2 way) {
        // The body is off while the tween moves the rat, so Step's velocity doesn't work against
        // it.
        rat->Get<Body>()->SetOn(false);
        co_await rat->MoveBy(way, 0.4f);
        // Stays off if the level was won meanwhile, since Eat has switched it off for the ending.
        rat->Get<Body>()->SetOn(!IsOver());
    }

    void Knock() {
        taps++;
        if (taps == 1) {
            Play("knock");
            eyes->PopIn();
            Say(hole, "Was that a knock?");
        } else if (taps == 2) {
            Play("mouse");
            eyes->Hide();
            secondPad->GetNode().PopIn();
            mouse->PopIn();
        } else Say(mouse, "There's nobody in. I'm out here!");
    }

    Routine Eat() {
        mouse->Get<Body>()->SetOn(false);
        rat->Get<Body>()->SetOn(false);
        Play("eat");
        cheese->Vanish();
        mouse->MoveTo(cheese, 0.8f);
        co_await mouse->ScaleTo(2.4f, 0.8f);
        Play("burp");
        Say(mouse, "I'm not too fat! The gap's too thin.");
    }
};
LEVEL(Level594);
