/*
 * Keeping the knob pressed for three seconds wins by restarting the genie, while letting go sooner
 * brings back the dots and the humming.
 */
#include "game/levels/framework/Level.h"

// It's a lamp: whoever keeps its knob pressed turns it off and on again.
class Level360 : public LevelBase {
    PIECE(Node, knob, lamp, dots, moreDots, genie, night);
    static constexpr float timerMax = 3;

    void Start() override {
        Repeat("hmm", 3);
        WhenPressed(knob, [this] {
            // The hum repeats by itself, so the press has to end it and the release start it anew.
            StopSounds();
            Play("switch");
            dots->Hide();
        });
        WhenReleased(knob, [this] {
            dots->Show();
            Repeat("hmm", 3);
            Say(genie, "Shutting do ...");
        });
        WhenHeld(knob, timerMax, [this] { Win(Restart()); });
        WhenRubbed(lamp, 0.6f, [this] { moreDots->Appear(2); });
    }

    Routine Restart() {
        StopSounds();
        Play("zip");
        night->FadeIn(0.3f);
        // He has to be gone for a moment before he pops in again, so both the vanishing and the
        // pause are awaited.
        co_await genie->Vanish(0.4f);
        co_await Wait(0.8f);
        Play("tada");
        night->FadeOut(0.3f);
        genie->PopIn();
        Say(genie, "Hello! Please choose your language.");
    }
};
LEVEL(Level360);
