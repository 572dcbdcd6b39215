#include "game/levels/framework/Level.h"

// Somebody is the player: one finger holds his hand, another one puts out the lights.
class Level927 : public LevelBase {
    PIECE(Node, hand, fist, lamp, lampGlow, night, worm, gorilla, awake, squint, asleep);
    static constexpr float grace = 0.2f, patience = 4;           // alone in the dark
    float alone = 0;

    void Start() override {
        WhenPressed(hand, [this] { Enjoy(); });
        WhenReleased(hand, [this] { if (!night->IsShown()) Say(gorilla, "Where have you gone?"); });
        WhenTapped(lamp, [this] {
            Switch(!night->IsShown());
            if (hand->IsHeld()) Enjoy();
        });
        WhenPressed(worm, [this] {
            // A finger that slipped off 0.1 seconds ago still counts as holding, after 0.2 it
            // doesn't.
            if (alone < grace) Win(Sleep());
            else Say(gorilla, "It can stay. But where's your hand?");
        });
    }

    void Enjoy() { Say(gorilla, night->IsShown() ? "Aah. But who's that glowing?" : "Nice and warm! But it's so bright."); }

    void Switch(bool dark) {
        Play("switch");
        // Time alone in the light mustn't count, or the gorilla could lose patience as soon as
        // it's dark.
        alone = 0;
        lampGlow->SetShown(!dark);
        night->SetShown(dark);
        worm->SetShown(dark);
    }

    void Step() override {
        // From here on Sleep decides which hand and eyes are seen, and Step would undo it.
        if (IsOver()) return;
        bool held = hand->IsHeld();
        fist->SetShown(held);
        awake->SetShown(!held);
        squint->SetShown(held);
        alone = held ? 0 : alone + FrameSeconds();
        if (!night->IsShown() || alone < patience) return;
        Say(gorilla, "Is anybody there?");
        Switch(false);
    }

    Routine Sleep() {
        // The finger may have left within the grace, so the fist is shown whatever Step did last.
        fist->Show();
        awake->Hide();
        squint->ReplaceWith(asleep);
        worm->MoveBy({-500, 300}, 1.2f, Ease::InQuad);
        Play("bee");
        co_await Wait(1);
        Play("snore");
        gorilla->SetMood("asleep");
        co_await Wait(1.5f);
    }
};
LEVEL(Level927);
