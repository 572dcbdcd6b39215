/*
 * Shines a lamp through a letter so that its writing shows. Shine is the gate to Read and opens
 * only while light is shown. The lamp may be lit first and then moved to the letter, or laid there
 * dark and switched on afterwards; for that, KeepReady notes its place in beside and Switch
 * compares with it.
 */
#include "game/levels/framework/Level.h"

// Held against the light, a letter can be read without opening it.
class Level777 : public LevelBase {
    PIECE(Node, letter, seal, flap, writing, lamp, light, cat, nose);
    PIECE(Person, postman);
    Vec2 beside{1000, 0};                // where the lamp is close enough

    void Start() override {
        WhenTapped(lamp, [this] { Switch(); });
        WhenPasses(lamp, letter, [this] { Shine(); });
        WhenPasses(letter, lamp, [this] { Shine(); });
        WhenBrought(lamp, letter, [this] { KeepReady(); });
        WhenTapped(nose, [this] { Lie(); });
    }

    // There it lies, until somebody switches the lamp on.
    void KeepReady() {
        if (light->IsShown()) return Shine();
        beside = lamp->position;
        letter->SetHome(letter->position);
        letter->GoHome();
        lamp->ToFront();
        Say(postman, "Closer? But it's still dark in there!");
    }

    void Lie() {
        Play("slide");
        nose->ScaleTo(Vec2{1.7f, 1}, 0.5f);
        Say(postman, "Nosy? Me? Not a bit!");
    }

    void Switch() {
        Play("switch");
        light->SetShown(!light->IsShown());
        // Switching off comes through here too, but Shine then does nothing. A lamp 12 from the
        // noted place is close enough, one 20 away has to meet the letter.
        if (lamp->Meets(letter) || Distance(lamp->position, beside) < 20) Shine();
    }

    void Shine() {
        if (light->IsShown()) Win(Read());
    }

    Routine Read() {
        Play("magic");
        seal->FadeOut(0.2f);
        flap->FadeOut(0.2f);
        letter->ToFront();
        letter->ColourTo("#fff0a8", 0.3f);
        co_await writing->PopIn(0.5f);
        postman->SetFace("astonished-face");
        co_await Wait(2.5f);
        Play("purr");
        cat->SetMood("happy");
        Say(cat, "Purrrr?");
    }
};
LEVEL(Level777);
