/*
 * Closes two gaps in the track and then lets the train drive. The fence closes gaps[1] as soon as
 * it's brought, but the ladder closes gaps[0] only when it's both placed and lying, in whichever
 * order that happens. Each change ends in GoOn, which updates the first gap and wins once neither
 * gap is shown.
 */
#include "game/levels/framework/Level.h"

// His train of thought needs rails, and a fence and a ladder look just like some.
class Level479 : public LevelBase {
    PIECE(Node, thought, train, fence, ladder, boot, away, station);
    PIECES(Node, gaps, 2);
    PIECE(Person, judge, accused);
    bool placed = false, lies = false;   // the ladder

    void Start() override {
        WhenBrought(fence, thought, [this] {
            Seat(fence, gaps[1]);
            gaps[1].Hide();
            GoOn();
        });
        WhenBrought(ladder, thought, [this] {
            Seat(ladder, gaps[0]);
            placed = true;
            GoOn();
        });
        WhenTapped(ladder, [this] { Tip(); });
        WhenSwiped(ladder, [this] { if (placed) Tip(); });
        WhenTapped(train, [this] { Try(); });
    }

    void Seat(Node& rails, Node& gap) {
        Play("snap");
        // Seated for good: from here on the ladder can be tipped but not carried off.
        SetDraggable(rails, false);
        rails.MoveTo(gap, 0.25f);
    }

    void Tip() {
        // Until it's placed it can be tipped to and fro, but once it lies in the gap it stays
        // down.
        if (placed && lies) return;
        Play("swish");
        lies = !lies;
        ladder->TurnTo(lies ? 0 : 90, 0.3f);
        GoOn();
    }

    void GoOn() {
        // Before the ladder is placed the gap is left open, even if the ladder already lies.
        if (placed) gaps[0].SetShown(!lies);
        if (placed && !lies) {
            ladder->StartPlaying("sway", 5, 1);
            train->TurnTo(-14, 0.4f);            // lays its head on one side
            Say(judge, "My thoughts can't climb!");
        } else {
            ladder->StopPlaying();
            train->TurnTo(0, 0.3f);
        }
        if (!gaps[0].IsShown() && !gaps[1].IsShown()) Win(Drive());
    }

    Routine Try() {
        Lock lock(train);
        // The train stops 130 short of the first open gap: with gaps[0] closed and gaps[1] at x
        // 200 it runs to 70, and takes longer.
        bool begins = gaps[0].IsShown();
        Play("train");
        co_await train->MoveXTo(gaps[begins ? 0 : 1].position.x - 130, begins ? 0.5f : 1.2f);
        Say(judge, begins ? "The accused is ..." : "The accused is standing ...");
        co_await Wait(1.5f);
        co_await train->GoHome();
    }

    Routine Drive() {
        train->ToFront();
        co_await Wait(0.5f);
        Play("train");
        Say(judge, "The accused ... is ... standing ...");
        co_await train->MoveTo(station, 3, Ease::InOutSine);
        judge->SetFace("pouting-face");
        Say(judge, "... on ... MY FOOT!");
        co_await Wait(1);
        accused->SetFace("flushed-face");
        Play("steps");
        boot->MoveTo(away, 0.4f);
    }
};
LEVEL(Level479);
