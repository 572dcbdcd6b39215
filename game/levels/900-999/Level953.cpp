/*
 * The pump carries volume from the radio and the baby to the lady's hair, one load at a time. Draw
 * fills it and silences the source, Blow empties it, and the second load wins with Tower. Whether
 * filling and waves are shown is the whole record of what's full and what's still loud.
 */
#include "game/levels/framework/Level.h"

// The radio and the baby have too much volume, and her hair has none.
class Level953 : public LevelBase {
    PIECE(Node, pump, filling, hair, radio, chair);
    PIECE(Person, lady, hairdresser, baby);
    PIECES(Node, waves, 2);                         // of the radio and of the baby
    static constexpr float little = 1.1f, much = 2;
    int lots = 0;

    void Start() override {
        Loop("music");
        WhenBrought(pump, waves, [this](int i) { Draw(i); });
        // In the order of the waves: 0 is the radio, 1 the baby in the chair.
        WhenBrought(pump, Pieces{radio, chair}, [this](int i) { Draw(i); });
        WhenBrought(pump, lady, [this] { Blow(); });
    }

    void Draw(int i) {
        // A silent source is answered first, even when the pump is full.
        if (!waves[i].IsShown()) return Say(hairdresser, "Listen! Nothing left in there.");
        // A full pump takes nothing in, and neither its load nor the source is lost.
        if (filling->IsShown()) return Burst(i);
        Hush(i);
        filling->PopIn();
        Say(hairdresser, "Ooh! The pump's humming.");
    }

    void Burst(int i) {
        Play("glass");
        waves[i].Punch(0.4f);
        Say(hairdresser, "Even louder! The pump's already full.");
    }

    void Hush(int i) {
        Play("slide");
        waves[i].Vanish();
        // The baby leaves here, as the rest stops the radio and its music.
        if (i == 1) return baby->SetFace("hushed-face");
        StopSounds();
        radio->StopPlaying();
    }

    void Blow() {
        if (!filling->IsShown()) return Say(hairdresser, "Nothing! There's no volume in there.");
        filling->Hide();
        Grow();
    }

    void Grow() {
        Play("wind");
        hair->Show();
        // There are two waves, so the first load makes her hair 1.1 times as big and the second 2
        // times.
        if (++lots == waves.size()) Win(Tower());
        else Rise();
    }

    void Rise() {
        hair->ScaleTo(little, 0.5f, Ease::OutBack);
        lady->SetFace("slightly-smiling-face");
        Say(lady, "It's humming! More!");
    }

    Routine Tower() {
        co_await hair->ScaleTo(much, 0.8f, Ease::OutBack);
        lady->SetFace("star-struck");
        hairdresser->SetPose("stand");
        hairdresser->SetFace("relieved-face");
        Play("scissors");
        Say(hairdresser, "Snip, snip. I can hear them!");
    }
};
LEVEL(Level953);
