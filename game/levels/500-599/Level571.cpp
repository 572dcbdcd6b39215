/*
 * Gives the duster's feathers back to the hen and uses the bare handle as a baton. Dress swaps
 * both pictures and brings out the handle; bringing that to the pig wins with Conduct, where the
 * feathered hen sings along.
 */
#include "game/levels/framework/Level.h"

// The feathers of the duster belong to the hen, and what's left of it is a baton.
class Level571 : public LevelBase {
    PIECE(Node, hen, feathers, duster, handle, feathered, beam, pig, broken, baton);
    PIECES(Node, choir, 3);

    void Start() override {
        WhenBrought(hen, Pieces{feathers, duster}, [this] { Dress(); });
        WhenBrought(duster, pig, [this] { Refuse(duster, pig, "A-a-atishoo! In tune, at least."); });
        WhenBrought(handle, pig, [this] { Win(Conduct()); });
    }

    Routine Dress() {
        // Neither can be used again while the dressed hen is on her way to the beam.
        Lock lock(hen, duster);
        Play("chicken");
        // The handle takes over the duster's place, wherever that has been dragged, before the
        // duster goes.
        handle->SetPlace(duster->Place());
        duster->Hide();
        handle->Show();
        // Placed before the swap, so that the dressed hen appears where the bare one was.
        feathered->SetPlace(hen->Place());
        hen->ReplaceWith(feathered);
        Say(feathered, "There they are!");
        co_await feathered->JumpTo(beam->position, 120, 0.9f);
    }

    Routine Conduct() {
        handle->Hide();
        broken->ReplaceWith(baton);
        Play("tick");
        co_await Wait(0.5f);
        // The voices come one by one, 0.4 seconds apart, before the choir cheers up.
        for (const char* voice : {"cow", "horse", "sheep"}) {
            Play(voice);
            co_await Wait(0.4f);
        }
        for (Node& singer : choir) singer.SetMood("happy");
        baton->StartPlaying("sway", 20, 0.6f);
        Play("bird");
        Say(feathered, "Laaaaaa!");
        co_await Wait(0.8f);
    }
};
LEVEL(Level571);
