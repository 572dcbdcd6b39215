#include "game/levels/framework/Level.h"

// On her back she is as round as a boat.
class Level702 : public LevelBase {
    PIECE(Node, tortoise, bag, tummy, sea, surface, beach, sand);
    PIECES(Node, turtles, 2);
    static constexpr float tide = 25, flood = 165, overEdge = 120, shore = 170;
    bool onBack = false;

    void Start() override {
        WhenTapped(tortoise, [this] { TurnOver(); });
        WhenPressed(tortoise, [this] {               // two fingers can only mean to turn her
            if (!onBack && tortoise->Need<Drag>().Held().size() > 1) TurnOver();
        });
        WhenTurned(Device::Pose::UpsideDown, [this] { TurnOver(); });
        WhenShaken([this] { TurnOver(); });
        WhenDropped(tortoise, [this] { Drop(); });
        After(reading, [this] {
            Loop("water");
            Rise();
        });
    }

    Routine Rise() {
        co_await sea->MoveBy({0, flood}, tide, Ease::Linear);
        onBack ? Win(Float()) : Res(Wade());
    }

    void TurnOver() {
        if (onBack) return Say(tortoise, "Rock, rock! Only the waves are missing.");
        onBack = true;
        Play("whistle");
        tortoise->TurnTo(180, 0.4f);
        tortoise->StartPlaying("sway", 10, 1.2f);
        Say(tortoise, "Not on my back! Oh ... It rocks like a boat!");
    }

    void Drop() {
        const Vec2 way = tortoise->position - tortoise->Home();
        if (std::abs(way.x) < overEdge && way.y > -overEdge) {
            if (Length(way) > 20) onBack ? Say(tortoise, "A boat wants to get wet!") : TurnOver();
            return void(tortoise->GoHome());
        }
        if (!onBack && Distance(tortoise->Place(), sand->Place()) < shore) {
            Say(tortoise, "It only looks so near. It's miles away!");
            return void(tortoise->GoHome());
        }
        for (Node& turtle : turtles) if (!onBack && tortoise->Bounds().Meets(turtle.Bounds())) return void(tortoise->GoHome());
        onBack ? Win(Float()) : Res(Sink());
    }

    Routine Wade() {
        Say(tortoise, "My feet are wet!");
        co_await tortoise->Shake(10);
    }

    Routine Sink() {
        sea->KillTweens();
        tortoise->SetIndex(sea->Index());
        co_await tortoise->MoveYTo(surface->Place().y - 50, 0.4f, Ease::InQuad);
        Play("splash");
        tortoise->StartPlaying("bob", 14, 1.4f);
        Say(tortoise, "Glug! Boats are round down there. I'm flat!");
    }

    Routine Float() {
        StopSounds();
        sea->KillTweens();
        tortoise->KillTweens();
        tortoise->TurnTo(180, 0.4f);
        tortoise->SetIndex(sea->Index());
        co_await tortoise->MoveYTo(surface->Place().y + 30, 0.6f);
        tortoise->StartPlaying("sway", 5, 1.6f);
        bag->SeatOn(tummy);
        Say(tortoise, "Ship ahoy!");
        Play("splash");
        co_await tortoise->MoveXTo(beach->position.x, 2.5f, Ease::InOutSine);
    }
};
LEVEL(Level702);
