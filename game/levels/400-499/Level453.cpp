/*
 * Tilting the phone far enough to the left wins: When watches gravity and starts Roll below -0.2.
 * Smaller tilts, taps and swipes only rock the bed. Meanwhile a timer starts Slide, which takes
 * the team to its edge in ten seconds and ends in Sink. Both endings use Drop to tip men out.
 */
#include "game/levels/framework/Level.h"

// Nobody has to wake him: with the left side lower his bed rolls downhill, and the doctors come along.
class Level453 : public LevelBase {
    PIECE(Node, team, fallen, bed, umbrella);
    PIECES(Node, wheels, 2);
    PIECE(Person, man1, man3, man4, giant);
    static constexpr float least = 0.2f, slight = 0.12f;         // how far the phone is tilted
    static constexpr float edge = 35, pond = 85, seconds = 10;

    void Start() override {
        FallAsHeld();
        When([this] { return Phone().Gravity().x < -least; }, [this] { Win(Roll()); });
        for (float side : {-1.f, 1.f})
            When([=, this] { return Phone().Gravity().x * side > slight; }, [=, this] { Rock(side); });
        WhenTapped(giant, [this] { TurnOver(); });
        WhenSwiped(bed, [this] { Push(); });
        // The level may be won before the timer runs out, and a slide started then would pull
        // against Roll.
        After(reading, [this] { if (!IsOver()) Slide(); });
    }

    void Slide() { team->MoveXTo(edge, seconds, Ease::Linear).Then([this] { Res(Sink()); }); }

    // The bed rolls a little to the lower side, and back.
    void Rock(float side) {
        Play("roll");
        bed->Nudge({24 * side, 0}, 0.8f);
        if (side > 0) Say(man3, "Thank you! Very kind!");
    }

    void TurnOver() {
        Play("snore");
        giant->scale.y = -giant->scale.y;
        bed->Nudge({-20, 0}, 0.6f);
        Say(giant, "Mmm ... five more rounds.");
    }

    void Push() {
        Play("roll");
        bed->Nudge({-40, 0}, 1);
        Say(man1, "It rolled! If only we were on a hill!");
    }

    Routine Sink() {
        Say(man1, "Not the pond! I've got my slippers on!");
        co_await Wait(1);
        Play("roll");
        co_await team->MoveXTo(pond, 0.6f, Ease::InQuad);
        co_await Drop(man1);
    }

    Routine Drop(Person& man) {
        Play("fall");
        // With a new parent he is no longer carried along when the team moves on.
        man.SetParent(fallen);
        man.SetPose("cheer");
        man.SetFace("face-with-spiral-eyes");
        co_await man.MoveBy({0, -110}, 0.4f, Ease::InQuad);
        Play("splash");
    }

    Routine Roll() {
        Play("roll");
        // Ends the slow slide, which would otherwise go on moving the same x.
        team->KillTweens();
        for (Node& wheel : wheels) wheel.TurnBy(900, 2, Ease::InQuad);
        co_await team->MoveXTo(-150, 1, Ease::InQuad);
        // Not awaited, here and for man3, so the bed keeps rolling while they fall.
        Drop(man4);
        co_await team->MoveXTo(-285, 0.5f, Ease::Linear);
        Drop(man3);
        team->MoveXTo(-700, 0.8f, Ease::Linear);
        co_await Wait(0.6f);
        umbrella->PopIn();
        Play("duck");
    }
};
LEVEL(Level453);
