/*
 * Gets the flea out of the beard and onto its place, where the chief's whole row of pupils goes
 * up. Open draws the beard aside, and a tap on the flea or bringing it to the place starts Climb,
 * which wins; tapping dots or trail just leads to Bite.
 */
#include "game/levels/framework/Level.h"

// Somebody does eat him. It sits in his beard, with a knife and a fork.
class Level532 : public LevelBase {
    PIECES(Node, pupils, 4);
    PIECES(Node, dots, 3);
    PIECES(Node, trail, 4);
    PIECE(Node, beard, flea, place, ring);
    PIECE(Person, chief);
    int bites = 0;

    void Start() override {
        WhenTapped(beard, [this] { Open(); });
        WhenTapped(flea, [this] { Win(Climb()); });
        WhenBrought(flea, place, [this] { Win(Climb()); });
        WhenTapped(dots, [this] { Bite(); });
        WhenTapped(trail, [this] { Bite(); });
    }

    void Open() {
        Play("swish");
        beard->StopPlaying();
        beard->ScaleTo({0.35f, 1}, 0.4f);
        flea->SetMood("surprised", 1.5f);
    }

    void Bite() {
        Say(chief, "Ouch!");
        // Four bites show; after that he still says ouch, but trail isn't read past its end.
        if (bites < trail.size()) trail[bites++].PopIn();
    }

    Routine Climb() {
        Play("jump");
        flea->SetParent(GetNode());
        ring->Hide();
        co_await flea->JumpTo(place->position, 160, 0.7f);
        Play("bounce");
        for (int i = 0; i < pupils.size(); i++) {
            pupils[i].MoveBy({0, 22}, 0.3f);
            // A little longer than the move of 0.3, so the pupils go up one after the other.
            co_await Wait(0.35f);
        }
        Play("burp");
        Say(flea, "Burp!");
        chief->SetFace("astonished-face");
        co_await Wait(1);
        co_await flea->TurnTo(-28, 0.4f);
        co_await Wait(0.4f);
        co_await flea->TurnTo(0, 0.4f);
    }
};
LEVEL(Level532);
