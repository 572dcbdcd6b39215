/*
 * The tortoise has to be on her back before she meets the sea. TurnOver sees to the first, when
 * the head is turned past 170 degrees or the phone upside down. The sea comes to her through Rise
 * after 10 seconds, or she is dragged over the edge and Drop decides; both go to Win with Float if
 * onBack is set, and otherwise to Res.
 */
#include "game/levels/framework/Level.h"

// On her back she is as round as a boat.
class Level702 : public LevelBase {
    PIECE(Node, tortoise, body, head, bag, tummy, sea, surface, beach, sand);
    PIECES(Node, turtles, 2);
    static constexpr float tide = 10, flood = 165, overEdge = 120, shore = 170, over = 170;
    bool onBack = false;

    void Start() override {
        When([this] { return std::abs(head->angle) > over; }, [this] { TurnOver(); });
        WhenReleased(head, [this] { if (!onBack) head->TurnTo(0, 0.3f); });
        WhenTurned(Device::Pose::UpsideDown, [this] { TurnOver(); });
        WhenDropped(tortoise, [this] { Drop(); });
        After(reading, [this] {
            Loop("water");
            Rise();
        });
    }

    void LateStep() override {
        // The body follows the head only until she turns over; after that TurnOver has its own
        // turn and sway running on it.
        if (!onBack) body->angle = head->angle;
    }

    Routine Rise() {
        co_await sea->MoveBy({0, flood}, tide, Ease::Linear);
        onBack ? Win(Float()) : Res(Wade());
    }

    void TurnOver() {
        if (std::exchange(onBack, true)) return;
        Play("whistle");
        head->SetTouchable(false);
        // Takes the sign of the head's angle, so from -172 the body goes on to -180 and doesn't
        // swing back the long way.
        body->TurnTo(std::copysign(180.f, head->angle), 0.4f);
        body->StartPlaying("sway", 10, 1.2f);
        Teach(tortoise, "tap", "Rock, rock! All I need now is the sea.");
        Say(tortoise, "Not on my back! Ooh ... just like a boat!");
    }

    void Drop() {
        const Vec2 way = tortoise->position - tortoise->Home();
        // Less than 120 to either side and less than 120 down still counts as on land: {50, -30}
        // sends her home, {50, -150} goes on to the checks below.
        if (std::abs(way.x) < overEdge && way.y > -overEdge) {
            if (onBack && Length(way) > 20) Say(tortoise, "A boat belongs in the water!");
            return void(tortoise->GoHome());
        }
        // Sand and turtles send her home only while she is upright; on her back she gets past both
        // and floats.
        if (!onBack && Distance(tortoise->Place(), sand->Place()) < shore) {
            Say(tortoise, "It only looks close. It's miles away!");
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
        Say(tortoise, "Glug! Boats are round underneath. I'm flat!");
    }

    Routine Float() {
        StopSounds();
        sea->KillTweens();
        tortoise->KillTweens();
        tortoise->SetIndex(sea->Index());
        co_await tortoise->MoveYTo(surface->Place().y + 30, 0.6f);
        body->StartPlaying("sway", 5, 1.6f);
        bag->SeatOn(tummy);
        Say(tortoise, "Ship ahoy!");
        Play("splash");
        co_await tortoise->MoveXTo(beach->position.x, 2.5f, Ease::InOutSine);
    }
};
LEVEL(Level702);
