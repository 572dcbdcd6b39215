/*
 * Three knocks of the painting win: the third brings it down and shows the eyes. Everything else
 * is a side joke that answers with a sound and a remark and leaves the count alone.
 */
#include "game/levels/framework/Level.h"

// The elephant in the room: the wall is his forehead, and the curtains are his ears.
class Level419 : public LevelBase {
    PIECE(Node, painting, eyes, brows, trunk, wardrobe, peanuts, dirth, biscuit);
    PIECES(Node, ears, 2);
    PIECES(Person, family, 3);
    int cnt = 0;

    void Start() override {
        WhenReleased(painting, [this] { Knock(); });
        WhenTapped(trunk, [this] { Steal(); });
        WhenTapped(wardrobe, [this] { Open(); });
        // The painting takes the peanuts too, so feeding doesn't hang on the trunk, which a tap
        // hides.
        WhenBrought(peanuts, Pieces{trunk, painting}, [this] { Feed(); });
        WhenRubbed(dirth, 1.5f, [this] { Tickle(); });
        WhenTapped(ears, [this] { Flap(); });
    }

    void Knock() {
        Play("knock");
        // Shakes harder each time: 5, 10, 15.
        painting->Shake(5.f * float(++cnt), 0.5f);
        if (cnt == 3) Win(Fall());
    }

    void Feed() {
        Play("eat");
        peanuts->Vanish();
        Say(family[0], "More tea?");
    }

    Routine Fall() {
        brows->Show();
        // Not awaited, so the ears flap while the painting is already falling.
        for (Node& ear : ears) ear.Shake(14, 0.6f);
        // Awaited, so the eyes appear once the painting has dropped.
        co_await painting->MoveBy({0, -280}, 0.8f, Ease::InCubic);
        Play("hit");
        eyes->Show();
        co_await Wait(0.5f);
        Play("elephant");
        for (Person& one : family) one.SetFace("hushed-face");
        co_await Wait(1.4f);
        Say(family[2], "Sugar?");
    }

    void Steal() {
        Play("eat");
        trunk->Hide();
        biscuit->Hide();
        Say(family[0], "Who's had my biscuit?");
    }

    void Open() {
        Play("door");
        peanuts->PopIn();
        Say(family[0], "More tea?");
    }

    void Tickle() {
        Play("laugh");
        dirth->FadeOut(0.3f);
        // Ends as a tap on the ears does, with the flapping and the remark about the draught.
        Flap();
    }

    void Flap() {
        Play("wind");
        for (Node& ear : ears) ear.Shake(10);
        Say(family[1], "A bit of a draught.");
    }
};
LEVEL(Level419);
