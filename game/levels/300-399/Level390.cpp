#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// A mouse that doesn't jump is pushed on to the cat. The last car is the fire engine that she has been waiting for.
class Level390 : public LevelBase {
    PIECE(Node, road, exit, cat, ladder, basket);
    PIECES(Node, mice, 3);
    PIECES(Node, cars, 3);                       // the last one is the fire engine
    static constexpr float jump = 6.2f;          // metres a second
    static constexpr Speed speed{150};

    void Start() override {
        for (Node& car : cars) car.MoveTo(car.position - Vec2{4000, 0}, speed);
        for (Node& mouse : mice) {
            WhenPressed(mouse, [this, &mouse] { if (mouse.Meets(road)) Jump(mouse); });
            WhenMeet(mouse, cat, [this, &mouse] { Meet(mouse); });
        }
        WhenMeet(basket, cat, [this] { Rescue(); });
        WhenMeet(cars[2], exit, [this] { Rescue(); });
    }

    void Jump(Node& mouse) {
        Play("jump");
        mouse.Get<Body>()->velocity = {0, jump};
    }

    // The ladder reaches up to where its basket was pulled.
    void LateStep() override {
        basket->position.y = std::max(basket->position.y, basket->Home().y);
        ladder->size.y = basket->position.y - ladder->position.y;
    }

    void Meet(Node& mouse) {
        Play("scream");
        mouse.SetMood("scared");
        cat->SetMood("scared");
        for (Node& car : cars) car.KillTweens();
        Res();
    }

    // She climbs down to the mouse that stands nearest.
    Routine Rescue() {
        Win(2.2f);
        Play("siren");
        for (Node& car : cars) car.KillTweens();
        cat->StopPlaying();
        cat->TurnBy(180, 0.7f);
        co_await cat->JumpTo(mice[0].position + Vec2{-130, 55}, 120, 0.9f);
        Play("kiss");
        cat->SetMood("in love");
        mice[0].SetMood("surprised");
    }
};
LEVEL(Level390);
