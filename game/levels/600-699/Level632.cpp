/*
 * Wins when the scissors reach the beard after the blanket has been pulled clear of the stubble.
 * isUncovered is set by the condition in Start and never cleared, so covering him again does not
 * bring back Wince.
 */
#include "game/levels/framework/Level.h"

// The third rope is a beard. Under the blanket sleeps the sailor to whom it belongs.
class Level632 : public LevelBase {
    PIECE(Node, blanket, beard, stubble, scissors, ferry, knot, smoke);
    PIECE(Person, sailor, captain);
    bool isUncovered = false;

    void Start() override {
        // Whole bounds are compared, not centres, so a blanket that still overlaps the stubble by
        // an edge counts as covering it.
        When([this] { return !blanket->Bounds().Meets(stubble->Bounds()); }, [this] {
            Play("swish");
            isUncovered = true;
        });
        WhenSwiped(beard, [this] { Say(captain, "Full steam ahead! Why is that bench squeaking?"); });
        WhenBrought(scissors, beard, [this] { isUncovered ? Win(Cut()) : Wince(); });
        WhenTapped(knot, [this] {
            Play("crack");
            Say(captain, "A sailor tied that one. It only gets tighter.");
        });
    }

    void Wince() {
        SendHome(scissors);
        Play("ouch");
        blanket->Shake(8);
        Say(blanket, "Ow! Watch who you're cutting!");
    }

    Routine Cut() {
        Play("scissors");
        co_await Wait(0.4f);
        beard->ReplaceWith(stubble);
        scissors->MoveBy({60, -120}, 0.5f);
        Play("horn");
        smoke->StartPlaying("bob", 14, 0.5f);
        captain->SetPose("cheer");
        // Awaited, unlike the scissors' move, so he mumbles only when the ferry has gone.
        co_await ferry->MoveBy({-1200, 0}, 1.6f, Ease::InQuad);
        Say(sailor, "Zzz ... breezy ... zzz.");
    }
};
LEVEL(Level632);
