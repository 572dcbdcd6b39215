/*
 * The towel first has to pass the eye, where it takes the ring away and turns black, and then the
 * belt, which it colours for the win. Its picture is what carries the state from one to the other.
 * A clean towel on the belt just gets a remark.
 */
#include "game/levels/framework/Level.h"

// The paint is still wet: what is wiped off his eye colours his belt.
class Level1000 : public LevelBase {
    PIECE(Node, towel, eye, ring, belt, blackBelt, drop);
    PIECES(Person, mockers, 2);
    PIECE(Person, fighter);
    PICTURE(blackTowel);

    void Start() override {
        WhenPasses(towel, eye, [this] { WipeEye(); });
        WhenPasses(towel, belt, [this] { WipeBelt(); });
    }

    void WipeBelt() {
        if (towel->Shows(blackTowel)) Win(Colour());
        else if (ring->IsShown()) Say(belt, "Still white. Spotless, though!");
    }

    void WipeEye() {
        // The eye can be wiped once; after that there is no paint left to take.
        if (!ring->IsShown()) return;
        Play("brush");
        ring->Hide();
        drop->Hide();
        towel->SetPicture(blackTowel);
        SendHome(towel);
    }

    Routine Colour() {
        Play("brush");
        blackBelt->FadeIn(0.4f);
        for (Person& mocker : mockers) mocker.SetFace("astonished-face");
        co_await Wait(0.8f);
        Play("wow");
        fighter->Show();
        // OutBack shoots a little past the 120 before it settles, so he bobs up.
        co_await fighter->MoveBy({0, 120}, 0.4f, Ease::OutBack);
        Say(fighter, "Grandma! I want a rematch!");
    }
};
LEVEL(Level1000);
