/*
 * Four flashes fly at the lady, and what each one meets decides between Bounce and Shoot. Swiping
 * the flat shell up raises the upright one and sends them off at 250; if it isn't up when the
 * reading time ends, they start at 25. The fourth bounce wins, while one flash that gets to her
 * unshielded ends in Res.
 */
#include "game/levels/framework/Level.h"

// The shell she stands on makes a perfect screen.
class Level284 : public LevelBase {
    PIECE(Node, shellFlat, shellUpright, glare);
    PIECE(Person, lady);
    PIECES(Node, flashes, 4);
    PIECES(Person, photographers, 4);
    int count = 0;

    void Start() override {
        WhenSwiped(shellFlat, "up", [this] { RaiseShell(); });
        for (Node& flash : flashes) {
            WhenMeet(flash, shellUpright, [this, &flash] { Bounce(flash); });
            // A flash may touch her although the shell is up, and that still counts as a bounce.
            WhenMeet(flash, lady, [this, &flash] { shellUpright->IsShown() ? Bounce(flash) : Shoot(flash); });
        }
        After(reading, [this] { if (!shellUpright->IsShown()) FlyAll(25); });
    }

    // Each a little slower than the one before.
    void FlyAll(float speed) {
        Play("camera");
        for (Node& flash : flashes) {
            flash.Show();
            flash.MoveTo(lady, Speed{speed});
            // From 250 the four fly at 250, 200, 160 and 128, so they arrive one after another.
            speed *= 0.8f;
        }
    }

    void RaiseShell() {
        Play("roll");
        shellFlat->Hide();
        shellUpright->PopIn(0.5f);
        FlyAll(250);
    }

    Routine Flare(Node& flash) {
        Play("camera");
        flash.Hide();
        glare->SetPlace(flash.Place());
        co_await glare->PopIn();
        co_await glare->FadeOut(0.3f);
    }

    void Shoot(Node& flash) {
        Res();
        Flare(flash);
        // Stops the rest in flight, so that no other flash reaches her after this one.
        for (Node& other : flashes) other.KillTweens();
        Say(photographers[flashes.IndexOf(flash)], "Blurred! One more!");
    }

    void Bounce(Node& flash) {
        Flare(flash);
        // Counts first, then compares: bounces one to three return here, and the fourth goes on to
        // win.
        if (++count < flashes.size()) return;
        Win(2);
        lady->SetFace("relieved-face");
        Say(lady, "Has anybody got a hairdryer?");
    }
};
LEVEL(Level284);
