/*
 * Lets the small sister gather the shopping, which works once Dip has shown honey. Touch is the
 * test: when she is brought to the shelf, or a thing to her, she wins through Collect if honey is
 * shown and otherwise just pats. Carry is the boy's own attempt, which can't win, as it has three
 * spots for six things.
 */
#include "game/levels/framework/Level.h"

// Everything sticks to a small child, once she has been in the honey.
class Level765 : public LevelBase {
    PIECE(Node, barrel, shelf, honey, counter);
    PIECE(Person, boy, sister, assistant);
    PIECES(Node, things, 6);
    PIECES(Node, spots, 3);
    int carried = 0;

    void Start() override {
        WhenBrought(sister, barrel, [this] { Dip(); });
        WhenBrought(sister, shelf, [this] { Touch(); });
        WhenBrought(things, sister, [this] { Touch(); });
        WhenBrought(things, boy, [this](Node& thing) { Carry(thing); });
    }

    void Dip() {
        Play("plop");
        honey->PopIn();
        Say(sister, "Sticky! Hee hee!");
    }

    void Touch() {
        if (honey->IsShown()) return Win(Collect());
        Play("touch");
        sister->Shake(8);
        Say(sister, "Pat, pat, pat!");
        Say(boy, "She's too clean today. Nothing sticks to her.");
    }

    // One in each hand, one under his chin, and then no more.
    void Carry(Node& thing) {
        // carried is the next free spot; with 3 taken, one more thing sends the whole lot home and
        // the count starts again.
        if (carried == spots.size()) {
            Play("fall");
            for (Node& other : things) other.GoHome();
            carried = 0;
            return Say(boy, "Oops! I need more hands!");
        }
        thing.KillTweens();
        thing.MoveTo(spots[carried++], 0.2f);
    }

    Routine Collect() {
        co_await sister->MoveTo({-100, 100}, 0.4f);
        for (Node& thing : things) {
            Play("plop");
            // Six things at 60 degrees each, from 0 to 300, make an even ring of radius 62 around
            // her.
            float way = 60 * float(things.IndexOf(thing));
            thing.SetParent(sister);
            thing.MoveTo(Turned({62, 0}, way), 0.2f);
            co_await Wait(0.25f);
        }
        co_await sister->MoveTo({150, -60}, 0.6f);
        sister->MoveTo({280, -60}, 1.5f, Ease::Linear);
        // Six rounds of 0.25 seconds take 1.5 seconds, as long as the slide started just above,
        // which isn't awaited.
        for (int i = 0; i < things.size(); i++) {
            Play("coin");
            counter->Punch(0.04f, 0.2f);
            co_await Wait(0.25f);
        }
        assistant->StopPlaying();
        assistant->SetFace("astonished-face");
        Say(assistant, "Beep.");
    }
};
LEVEL(Level765);
