/*
 * Swiping the curls hides them and shows the handlebars, and their being shown is what Sit goes by
 * when the policeman is brought to the bike. Without them he refuses; with them he's seated and
 * Ride wins. Riding off too early, by a tap or a swipe down, runs Crash and puts the bike back.
 */
#include "game/levels/framework/Level.h"

// His moustache, pulled out, makes the finest handlebars.
class Level689 : public LevelBase {
    PIECE(Node, bike, seat, curls, handlebars, nest);
    PIECE(Person, girl, policeman);

    void Start() override {
        for (const char* way : {"left", "right"}) WhenSwiped(curls, way, [this] { Stretch(); });
        WhenBrought(policeman, bike, [this] { Sit(); });
        WhenTapped(bike, [this] { Crash(); });
        WhenSwiped(bike, "down", [this] { Crash(); });
    }

    void Stretch() {
        Play("snap");
        curls->Hide();
        handlebars->PopIn();
        policeman->SetFace("astonished-face", 1.5f);
        Say(policeman, "Ow! My beautiful curls!");
    }

    void Sit() {
        if (!handlebars->IsShown()) return Refuse(policeman, policeman, "With pleasure! But what will you hold on to?");
        // As a part of the bike he's carried along through all the bends of Ride.
        policeman->SetParent(bike);
        policeman->SeatOn(seat);
        Win(Ride());
    }

    Routine Crash() {
        // The policeman is locked too, so he can't be put on a bike that is in the hedge.
        Lock lock(bike, policeman);
        Play("slide");
        co_await bike->MoveBy({0, -900}, 0.8f, Ease::InQuad);
        Play("crack");
        nest->Show();
        girl->SetFace("face-with-spiral-eyes", 3);
        // Awaited, so the bike is back before she speaks and the lock ends.
        co_await bike->GoHome();
        Say(girl, "Straight on. Into the hedge.");
    }

    Routine Ride() {
        co_await Wait(0.4f);
        girl->SetPose("hug");
        girl->SetFace("grinning-face-with-big-eyes");
        policeman->SetPose("point");
        Play("bell");
        Say(policeman, "Left! Ow! Right! Ow!");
        for (Vec2 bend : {Vec2{170, -20}, Vec2{-200, -80}, Vec2{225, -130}}) {
            // Leans towards the next bend, and must be worked out before the bike moves. From 170
            // to -200 it leans by -9, and from there to 225 by 9.
            bike->TurnTo(bend.x > bike->position.x ? 9.f : -9.f, 0.3f);
            co_await bike->MoveTo(bend, 0.9f, Ease::InOutSine);
        }
        bike->TurnTo(0, 0.3f);
    }
};
LEVEL(Level689);
