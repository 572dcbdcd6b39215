#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Each mouse has to jump when a car comes, and again for the fire engine, for which the cat has been waiting.
class Level390 : public LevelBase {
    PIECE(Node, road, exit, cat, ladder, basket);
    PIECES(Node, mice, 3);
    PIECES(Node, cars, 2);                       // the last one is the fire engine
    static constexpr float jump = 7.5f;          // metres a second
    static constexpr float gap = 1.4f;           // seconds
    static constexpr Speed speed{140};
    bool hasJumped = false;

    void Start() override {
        WhenTapped(mice, [this](Node& mouse) { if (mouse.Meets(road)) Jump(mouse); });
        WhenMeet(mice, exit, [this](Node& mouse) { Res(Squeak(mouse)); });
        WhenMeet(cars[1], exit, [this] { Rescue(); });
        WhenMeet(basket, cat, [this] { Rescue(); });       // who pulls it up needn't wait that long
        After(reading, [this] { Drive(); });
    }

    Routine Drive() {
        for (Node& car : cars) {
            if (IsOver()) co_return;
            Play("horn");
            car.MoveTo(car.position - Vec2{4000, 0}, speed);
            co_await Wait(gap);
        }
    }

    void Jump(Node& mouse) {
        Play("jump");
        mouse.Get<Body>()->velocity = {0, jump};
        if (!std::exchange(hasJumped, true)) Say(mouse, "Whee! I can jump! Can you?");
    }

    Routine Squeak(Node& mouse) {
        Play("mouse");
        Say(mouse, "Eek!");
        for (Node& car : cars) car.KillTweens();
        co_return;
    }

    // The ladder reaches to its basket.
    void LateStep() override {
        basket->position.y = std::max(basket->position.y, basket->Home().y);
        Vec2 way = basket->position - ladder->position;
        ladder->size.y = Length(way);
        ladder->angle = AngleOf(way) - 90;
    }

    // She climbs down to the mouse that stands nearest.
    Routine Rescue() {
        if (IsOver()) co_return;
        Win(2.9f);
        Play("siren");
        for (Node& car : cars) car.KillTweens();
        co_await basket->MoveTo(cat, 0.7f);
        cat->StopPlaying();
        cat->ToFront();
        cat->TurnBy(180, 0.7f);
        co_await cat->JumpTo(mice[2].position + Vec2{130, 55}, 120, 0.9f);
        Play("kiss");
        cat->SetMood("in love");
        mice[2].SetMood("surprised");
    }
};
LEVEL(Level390);
