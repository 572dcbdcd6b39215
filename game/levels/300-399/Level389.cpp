/*
 * Dragging the knob past one of three marks silences the music, makes the loudspeaker cough or
 * blows it up, and only the last of these wins. Letting go brings out an arm that moves to the
 * height of the knob's home, and music that was silenced starts again. Whether the notes are shown
 * doubles as the record of whether the music plays, so whatever stops or starts the one has to
 * hide or show the other.
 */
#include "game/levels/framework/Level.h"

// Nobody may turn it down, but he has nothing against turning it up past the end of the scale.
class Level389 : public LevelBase {
    PIECE(Node, knob, arm, quiet, past, farPast, loudspeaker, notes, smoke);
    PIECE(Person, cook);
    PIECES(Person, guests, 2);
    Sound music;

    void Start() override {
        music = Loop("music");
        WhenPasses(knob, quiet, [this] { Hush(); });
        WhenPasses(knob, past, [this] { Cough(); });
        WhenPasses(knob, farPast, [this] { Win(Burst()); });
        WhenDropped(knob, [this] { PushBack(); });
    }

    void Hush() {
        music.Stop();
        notes->Hide();
        for (Person& guest : guests) guest.SetFace("relieved-face");
    }

    // Out of the hatch comes an arm.
    void PushBack() {
        arm->position.y = knob->position.y;
        arm->Show();
        Say(cook, knob->position.y < knob->Home().y ? "Turn it down? Never! Up? Any time!" : "Louder! Go on!");
        arm->MoveYTo(knob->Home().y, 0.4f).Then([this] { arm->Hide(); });
        // Notes still on show mean that Hush hasn't stopped the loop, and a second one mustn't
        // start on top of it.
        if (notes->IsShown()) return;
        music = Loop("music");
        notes->Show();
        for (Person& guest : guests) guest.SetFace("weary-face");
    }

    void Cough() {
        Play("cough");
        loudspeaker->Shake(14);
    }

    Routine Burst() {
        music.Stop();
        Play("boom");
        notes->Hide();
        smoke->PopIn();
        loudspeaker->TurnTo(-14, 0.5f, Ease::OutBounce);
        cook->StopPlaying();
        cook->SetFace("astonished-face");
        cook->SetPose("stand");
        for (Person& guest : guests) {
            guest.SetFace("relieved-face");
            guest.SetPose("stand");
        }
        co_await Wait(2);
        Play("sing");
        cook->SetFace("grinning-squinting-face");
        cook->SetPose("cheer");
        Say(cook, "Never mind! I know it by heart. La la laaa!");
        for (Person& guest : guests) guest.SetFace("weary-face");
    }
};
LEVEL(Level389);
