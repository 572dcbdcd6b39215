#include "game/levels/framework/Level.h"

// The sun went down in the lake, and then the lake froze over.
class Level262 : public LevelBase {
    PIECE(Node, hammer, ice, cracks, spot, sun, rooster, day, shine);
    static constexpr float sky = 150;            // how high she has to be lifted

    void Start() override {
        WhenPasses(hammer, ice, [this] { Break(); });
        WhenDropped(sun, [this] { if (sun->position.y >= sky) Win(Rise()); });
    }

    void Break() {
        if (cracks->IsShown()) return;
        Play("hit");
        Play("crack");
        cracks->Show();
        spot->Hide();
        sun->PopIn();
        Teach(ice, "lantern", "Put that out. Here I come!");
    }

    Routine Rise() {
        Play("sparkle");
        day->FadeIn(0.5f);
        shine->FadeIn(0.5f);
        co_await sun->Shake(12);
        Play("rooster");
        rooster->SetMood("happy");
        Say(rooster, "You're late!");
        co_await Wait(1.2f);
        Say(sun, "I was on ice.");
    }
};
LEVEL(Level262);
