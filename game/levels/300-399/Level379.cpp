/*
 * The sponge has to be brought to the sea first and to the deckchair second. Swiping the sea or
 * turning the device over only makes a wave that falls back.
 */
#include "game/levels/framework/Level.h"

// He won't go to the sea, so the sponge takes the sea to him.
class Level379 : public LevelBase {
    PIECE(Node, sea, sponge, drips, deckchair, flood);
    PIECE(Person, man, woman);

    void Start() override {
        Play("snore");
        WhenSwiped(sea, [this] { Wave(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Wave(); });
        WhenBrought(sponge, sea, [this] { Soak(); });
        // The drips double as the memory that the sponge is full: Soak shows them, and without
        // them this drop does nothing.
        WhenBrought(sponge, deckchair, [this] { if (drips->IsShown()) Win(Squeeze()); });
    }

    // It wets his toes, and has to go back.
    void Wave() {
        Play("water");
        sea->Nudge({0, -110}, 1.5f);
        Say(woman, "Nearly! If only something could hold it.");
    }

    void Soak() {
        Play("swallow");
        sponge->ScaleTo(2, 0.5f);
        drips->Show();
        Teach(sponge, "tap", "Burp. Salty.");
        Teach(sponge, "elsewhere", "Hurry up! I'm leaking.");
        sea->FadeOut(1);
    }

    Routine Squeeze() {
        Play("splash");
        sponge->Vanish();
        flood->PopIn(0.5f);
        co_await Wait(1.5f);
        Play("wow");
        man->SetFace("star-struck");
        // The chair drifts for two seconds without being awaited, so the faces change while it's
        // already afloat.
        deckchair->MoveBy({90, -40}, 2, Ease::InOutSine);
        woman->SetFace("grinning-face");
        woman->SetPose("cheer");
    }
};
LEVEL(Level379);
