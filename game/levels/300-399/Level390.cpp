#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <set>
#include <utility>

// The first car shows them that mice can jump. Once all three have tried it they jump over the fire engine, too, for which
// the cat has been waiting.
class Level390 : public LevelBase {
    PIECE(Node, road, exit, junction, cat, ladder, basket);
    PIECES(Node, mice, 3);
    PIECES(Node, cars, 2);                       // the last one is the fire engine
    PIECES(Node, bumpers, 2);
    static constexpr float jump = 6.2f;          // metres a second
    static constexpr float highEnough = 90;
    static constexpr Speed speed{200};
    std::set<Node*> jumpers;
    bool areOff = false;

    void Start() override {
        for (Node& mouse : mice) {
            WhenTapped(mouse, [this, &mouse] { Try(mouse); });
            WhenMeet(mouse, bumpers, [this, &mouse] { Startle(mouse); });
            WhenMeet(mouse, cars, [this, &mouse] { Jump(mouse); });    // nobody rides away on a roof
        }
        WhenMeet(cars[1], junction, [this] { if (!AllJump()) GiveWay(); });
        WhenMeet(cars[1], exit, [this] { Rescue(); });
        SetDraggable(basket, false);                 // before it can get there
        After(reading, [this] { Drive(); });
    }

    void Drive() {
        if (std::exchange(areOff, true)) return;
        for (Node& car : cars) car.MoveTo(car.position - Vec2{4000, 0}, speed);
    }

    bool AllJump() const { return int(jumpers.size()) == mice.size(); }

    // Until they have all found out that they can jump.
    Routine GiveWay() {
        cars[1].PauseTweens();
        while (!AllJump()) {
            Play("horn");
            for (Node& mouse : mice)
                if (!jumpers.contains(&mouse)) {
                    Say(mouse, "Another one! Can I do that again?");
                    break;
                }
            co_await Wait(4);
        }
    }

    void Try(Node& mouse) {
        jumpers.insert(&mouse);
        if (mouse.Meets(road)) Jump(mouse);
        if (!AllJump()) return Say(mouse, jumpers.size() == 1 ? "Whee! I can jump! Can you?" : "Two of us! And you?");
        SetDraggable(basket, true);
        Drive();
        cars[1].ResumeTweens();
    }

    void Jump(Node& mouse) {
        Play("jump");
        mouse.Get<Body>()->velocity = {0, jump};
    }

    void Startle(Node& mouse) {
        if (!jumpers.contains(&mouse)) Say(mouse, "Eek!");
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
