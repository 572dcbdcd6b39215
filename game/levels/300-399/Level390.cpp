#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// A mouse that doesn't jump is pushed on to the cat. The first car only startles them, and the last one is the fire engine
// that she has been waiting for.
class Level390 : public LevelBase {
    PIECE(Node, road, exit, junction, cat, ladder, basket, bumper);
    PIECES(Node, mice, 3);
    PIECES(Node, cars, 3);                       // the last one is the fire engine
    static constexpr float jump = 6.2f;          // metres a second
    static constexpr float highEnough = 90;
    static constexpr Speed speed{150};
    bool hasJumped = false;

    void Start() override {
        for (Node& car : cars) car.MoveTo(car.position - Vec2{4000, 0}, speed);
        for (Node& mouse : mice) {
            WhenTapped(mouse, [this, &mouse] { Try(mouse); });
            WhenMeet(mouse, cat, [this, &mouse] { Meet(mouse); });
            WhenMeet(mouse, bumper, [this, &mouse] { Startle(mouse); });
        }
        WhenMeet(cars[1], junction, [this] { if (!hasJumped) GiveWay(); });
        WhenMeet(cars[2], exit, [this] { Rescue(); });
    }

    // Until they have found out that they can jump.
    Routine GiveWay() {
        for (int i : {1, 2}) cars[i].PauseTweens();
        while (!hasJumped) {
            Play("horn");
            Say(mice[2], "Another one! Can we do that again?");
            co_await Wait(4);
        }
    }

    void Try(Node& mouse) {
        if (!mouse.Meets(road)) return;
        Jump(mouse);
        hasJumped = true;
        for (int i : {1, 2}) cars[i].ResumeTweens();
    }

    void Jump(Node& mouse) {
        Play("jump");
        mouse.Get<Body>()->velocity = {0, jump};
    }

    void Startle(Node& mouse) {
        Say(mouse, "Eek!");
        Jump(mouse);
    }

    // The ladder reaches to where its basket was pulled. Once that's high enough the firemen do the rest.
    void LateStep() override {
        basket->position.y = std::max(basket->position.y, basket->Home().y);
        Vec2 way = basket->position - ladder->position;
        ladder->size.y = Length(way);
        ladder->angle = AngleOf(way) - 90;
        if (basket->position.y - basket->Home().y > highEnough) Rescue();
    }

    void Meet(Node& mouse) {
        if (IsOver()) return;
        Play("scream");
        mouse.SetMood("scared");
        cat->SetMood("scared");
        for (Node& car : cars) car.KillTweens();
        Res(0);
    }

    // She climbs down to the mouse that stands nearest.
    Routine Rescue() {
        if (IsOver()) co_return;
        Win(2.9f);
        Play("siren");
        for (Node& car : cars) car.KillTweens();
        co_await basket->MoveTo(cat, 0.7f);
        cat->StopPlaying();
        cat->TurnBy(180, 0.7f);
        co_await cat->JumpTo(mice[0].position + Vec2{-130, 55}, 120, 0.9f);
        Play("kiss");
        cat->SetMood("in love");
        mice[0].SetMood("surprised");
    }
};
LEVEL(Level390);
