/*
 * Cuts a slice out of the moon and wins when it is set on the flat one's head. The sword may pass
 * the moon or the moon the sword: both end in Cut(), which brings in the slice that Crown() needs.
 */
#include "game/levels/framework/Level.h"

// The full moon is a cheese, and a slice of it has a point.
class Level1033 : public LevelBase {
    PIECE(Node, sword, moon, cutMoon, slice, flat, top, sad, happy);
    PIECES(Node, caps, 2);
    PIECES(Node, giggles, 2);
    PIECES(Node, gasps, 2);

    void Start() override {
        WhenPasses(sword, moon, [this] { Cut(); });
        WhenPasses(moon, sword, [this] { Cut(); });
        WhenBrought(slice, flat, [this] { Win(Crown()); });
        WhenTaken(sword, [this] { Play("swish"); });
    }

    void Cut() {
        Play("snap");
        moon->ReplaceWith(cutMoon);
        slice->PopIn();
        Say(flat, "That's no moon. That's a cheese!");
    }

    Routine Crown() {
        co_await slice->SeatOn(top);
        Play("tada");
        sad->ReplaceWith(happy);
        for (int i : {0, 1}) {
            giggles[i].ReplaceWith(gasps[i]);
            // Not awaited, so both caps drop and fade together while the routine goes on to the
            // talk.
            caps[i].MoveBy({0, -330}, 1.2f, Ease::InQuad);
            caps[i].FadeOut(1.2f);
        }
        co_await Wait(1);
        Say(flat, "I've got a point! And holes!");
        co_await Wait(1);
    }
};
LEVEL(Level1033);
