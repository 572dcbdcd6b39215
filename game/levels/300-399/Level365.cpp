/*
 * Two things run against each other: Count dims the lights one by one and ends in Eat, while
 * passing the hammer over the timer wins through Smash. Count asks IsOver after its waits, so a
 * win ends the countdown. If nobody wins in time, the dog gets the sausage.
 */
#include "game/levels/framework/Level.h"

// The dog waits for the timer, and a broken one never rings.
class Level365 : public LevelBase {
    PIECES(Node, lights, 5);
    PIECE(Node, hammer, timer, broken, sausage, string, fallen, dog);
    PIECE(Person, man);

    void Start() override {
        WhenPasses(hammer, timer, [this] { Win(Smash()); });
        Count();
    }

    Routine Count() {
        co_await Wait(reading);
        if (IsOver()) co_return;
        Say(dog, "Woof! Starting now.");
        for (Node& light : lights) {
            co_await Wait(1);
            // The win may come during the wait, and without this test the dog would still eat
            // after the timer is smashed.
            if (IsOver()) co_return;
            Play("tick");
            light.SetColour("#5d5166");
        }
        Res(Eat());
    }

    Routine Eat() {
        Play("alarm");
        co_await dog->MoveTo(sausage->Home(), 0.6f);
        Play("swallow");
        sausage->Hide();
        Say(dog, "Burp. Bang on time.");
    }

    Routine Smash() {
        Play("hammer");
        // Starting 60 off on both axes and striking 40 back, the blow looks the same wherever the
        // hammer passed.
        hammer->SetPlace(timer->Place() + Vec2{60, 60});
        co_await hammer->Nudge({-40, -40}, 0.4f);
        Play("crack");
        timer->ReplaceWith(broken);
        hammer->JumpTo({-80, -250}, 60, 0.5f);
        man->SetPose("walk");
        co_await man->MoveTo(sausage->position + Vec2{80, 110}, 1.5f);
        sausage->Hide();
        Play("eat");
        man->SetFace("face-savoring-food");
        co_await Wait(0.6f);
        string->ReplaceWith(fallen);
        // The dog tips over when the string reaches him, so this fall is awaited.
        co_await fallen->MoveTo(dog, 0.5f, Ease::InQuad);
        Play("bounce");
        dog->TurnTo(-90, 0.45f, Ease::InQuad);
    }
};
LEVEL(Level365);
