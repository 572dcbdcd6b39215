/*
 * Warmth has to stay on a woman's shoulder for five seconds. The teapot, the man and the player's
 * own finger are equal sources, each with one handler for contact, one for its end and one for
 * lasting long enough. Thaw and Freeze show the progress, while Finish wins with Turn. The curtain
 * is a side show that hints at the cause.
 */
#include "game/levels/framework/Level.h"

// She isn't angry, she's freezing: whatever is warm thaws her shoulder.
class Level889 : public LevelBase {
    PIECE(Node, teapot, shoulder, icicles, drops, curtain);
    PIECE(Person, man, woman);
    // Both the contact time needed and the length of the colour change, so the shoulder reaches
    // its warm colour just as the level is won.
    static constexpr float seconds = 5;

    void Start() override {
        for (Node& warm : Pieces{teapot, man}) {
            WhenMeet(warm, woman, [this] { Thaw(); });
            WhenApart(warm, woman, [this] { Freeze(); });
            WhenStays(warm, woman, seconds, [this] { Finish(); });
        }
        WhenPressed(woman, [this] { Thaw(); });
        WhenReleased(woman, [this] { Freeze(); });
        WhenHeld(woman, seconds, [this] { Finish(); });
        WhenTapped(curtain, [this] { Look(); });
    }

    void Thaw() {
        // Turn sends the pieces home after the win, and a contact that starts or ends then mustn't
        // recolour the shoulder. Freeze has the same check.
        if (IsOver()) return;
        drops->Show();
        shoulder->ColourTo("#e79ac0", seconds);
    }

    void Freeze() {
        if (IsOver()) return;
        drops->Hide();
        shoulder->ColourTo("#4fa8f0", 0.4f);
        Say(woman, "B-b-brrr! D-d-don't take it away!");
    }

    void Finish() { Win(Turn()); }

    Routine Look() {
        // Held until the curtain is closed again, so taps in between don't start a second round.
        Lock lock(curtain);
        Play("wind");
        // Narrows the curtain in x alone, to 0.3 of its width.
        curtain->ScaleTo(Vec2{0.3f, 1}, 0.4f);
        Say(man, "Who opened that? I'll shut it.");
        co_await Wait(2.5f);
        Play("door");
        co_await curtain->ScaleTo(1, 0.4f);
    }

    Routine Turn() {
        for (Node& piece : Pieces{teapot, man, woman}) SendHome(piece);
        Play("plop");
        drops->Hide();
        icicles->Vanish();
        shoulder->ColourTo("#ffc83d", 0.5f);
        co_await Wait(0.6f);
        woman->SetFace("beaming-face-with-smiling-eyes");
        Say(woman, "At last! That window's been open since lunch.");
        co_await Wait(2.6f);
        man->SetFace("flushed-face");
        Say(man, "So it isn't because I forgot your birthday?");
    }
};
LEVEL(Level889);
