/*
 * Tapping the acrobat or the stool under her throws her over to the other seat, and while she is
 * in the air the microphone can catch her. The flying flag ties it together: Jump raises and
 * lowers it, and the same contact with the microphone leads to Talk when it is set and to Snub
 * when it isn't.
 */
#include "game/levels/framework/Level.h"

// On air means in the air: her stool throws her up, and up there she talks.
class Level859 : public LevelBase {
    PIECE(Node, microphone, lamp);
    PIECE(Person, acrobat, reporter);
    PIECES(Node, stools, 2);
    PIECES(Node, seats, 2);
    static constexpr float flight = 2, height = 140;
    int seat = 0;
    bool flying = false;

    void Start() override {
        WhenTapped(acrobat, [this] { Jump(seat); });
        WhenTapped(stools, [this](int i) { Jump(i); });
        WhenMeet(microphone, acrobat, [this] { if (flying) Win(Talk()); });
        WhenPasses(microphone, acrobat, [this] { if (!flying) Res(Snub()); });
    }

    Routine Jump(int from) {
        // One jump at a time; taps during the flight are dropped.
        if (flying) co_return;
        Play("bounce");
        stools[from].Nudge({0, -30});
        if (from != seat) co_return Say(reporter, "Boing! But there's nobody on it.");
        flying = true;
        // Swaps 0 and 1 before the jump, so the seat is already the one she will land on.
        seat = 1 - seat;
        lamp->SetColour("#ff4f4f");
        acrobat->SetFace("face-with-open-mouth");
        Say(acrobat, "Well, I ...");
        co_await acrobat->JumpTo(seats[seat].position, height, flight);
        // If Talk has won meanwhile, landing must not change her face or the lamp.
        if (IsOver()) co_return;
        flying = false;
        acrobat->SetFace("zipper-mouth-face");
        lamp->SetColour("#a98f9c");
        Play("bounce");
        Say(acrobat, seat ? "... without trousers!" : "... a crocodile!");
    }

    Routine Snub() {
        acrobat->SetFace("face-with-rolling-eyes");
        lamp->Punch(0.3f);
        Say(acrobat, "Mm-mm! Can't you read?");
        co_await Wait(1.5f);
        acrobat->SetFace("behind");
        co_await Wait(0.7f);
        Play("fall");
        acrobat->MoveBy({0, -130}, 0.5f, Ease::InQuad);
        co_await acrobat->TurnTo(90, 0.5f, Ease::InQuad);
    }

    Routine Talk() {
        // Ends the flight, so that she can be carried to the reporter.
        acrobat->KillTweens();
        acrobat->SetFace("face-screaming-in-fear");
        Say(acrobat, "I'm afraid of heights!");
        co_await Wait(1.8f);
        microphone->GoHome();
        reporter->SetPose("carry");
        reporter->SetFace("flushed-face");
        co_await acrobat->MoveTo(reporter->position + Vec2{70, 60}, 0.6f, Ease::InQuad);
        Play("kiss");
    }
};
LEVEL(Level859);
