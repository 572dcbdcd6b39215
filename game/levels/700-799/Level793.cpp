/*
 * Holding sand and fire together for 3 seconds melts the sand into two lenses. The torch can be
 * used as well as the fire, with the same handlers for both. Parting them too early fades the glow
 * again.
 */
#include "game/levels/framework/Level.h"

// Sand and fire make glass.
class Level793 : public LevelBase {
    PIECE(Node, torch, fire, sand, glow, frame, cactus);
    PIECES(Node, lenses, 2);
    PIECE(Person, man, woman);
    static constexpr float seconds = 3;

    void Start() override {
        for (Node* heat : {&torch.Get(), &fire.Get()}) {
            WhenMeet(sand, *heat, [this] {
                Loop("sizzle");
                // The glow takes as long as the melting, so it shows how far along the sand is.
                glow->FadeTo(1, seconds, Ease::Linear);
            });
            WhenApart(sand, *heat, [this] {
                StopSounds();
                glow->FadeTo(0, 0.5f);
            });
            WhenStays(sand, *heat, seconds, [this] { Win(Melt()); });
        }
    }

    Routine Melt() {
        // The two still touch at this point, so WhenApart hasn't silenced the sizzling.
        StopSounds();
        Play("glass");
        for (Node& lens : lenses) {
            // Both lenses start where the sand lies and then fly to their own homes.
            lens.SetPlace(sand->Place());
            lens.PopIn();
        }
        sand->Vanish();
        co_await Wait(0.6f);
        for (Node& lens : lenses) lens.MoveTo(lens.Home(), 0.6f);
        co_await Wait(0.6f);
        Play("snap");
        // As his child the frame is placed relative to him: {0, 87} is on his face.
        frame->SetParent(man);
        co_await frame->MoveTo({0, 87}, 0.4f);
        man->SetFace("flushed-face");
        Say(man, "You're ... a cactus.");
        co_await Wait(1.8f);
        Play("ouch");
        man->SetPose("scared");
        Say(man, "Ouch.");
        woman->SetFace("face-with-rolling-eyes");
    }
};
LEVEL(Level793);
