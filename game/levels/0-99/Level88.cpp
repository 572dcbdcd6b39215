/*
 * Runs a puzzle about a button that must be pressed as often as the sign says, where the sign's
 * zeros are loose rings. Nothing stores the number: Wanted works it out from the rings that touch
 * the sign whenever it is needed, so moving a ring changes the goal at once. Press compares it
 * with the running count of presses, and Marry ends the level.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// The zeros of the 100 are the wedding rings. Without them the sign asks for a single press.
class Level88 : public LevelBase {
    PIECE(Node, button, sign, hatch, party, beside);
    PIECE(Person, astronaut);
    PIECES(Node, rings, 2);
    PIECES(Node, hands, 2);
    PIECES(Node, floating, 2);
    int presses = 0;

    void Start() override {
        WhenTapped(button, [this] { Press(); });
        for (Node& goal : Pieces{astronaut, hatch}) WhenBrought(rings, goal, [this](int i) { Find(rings[i], hands[i]); });
        // A ring let go on the astronaut is left to Find, which has its own words for it.
        WhenDropped(rings, [this](Node& ring) { if (!ring.Meets(astronaut)) Read(ring); });
        WhenTapped(astronaut, [this] { Say(astronaut, Wanted() == 100 ? "I had them both this morning!" : "Now press it, quick!"); });
        WhenShaken([this] {
            for (auto* pieces : {&floating, &rings})
                for (Node& piece : *pieces) piece.Shake(30, 1);
            Say(astronaut, "Nothing's screwed down up here!");
        });
    }

    void Read(Node& ring) {
        bool off = !ring.Meets(sign);
        Say(astronaut, off ? fmt::format("Press {}? That's better!", Wanted()) : "Clink? Since when do zeros clink?");
    }

    void Find(Node& ring, Node& hand) {
        Play("coin");
        ring.SeatOn(hand);
        astronaut->SetFace("star-struck");
        Say(astronaut, Wanted() == 1 ? "There they are! Now it only says one." : "One of my rings! I've looked everywhere!");
    }

    int Wanted() {
        int wanted = 1;
        // Both rings on the sign make 100, one makes 10, none makes 1. Which of the two is missing
        // doesn't matter.
        for (Node& ring : rings) if (ring.Meets(sign)) wanted *= 10;
        return wanted;
    }

    void Press() {
        Play("buttonClick");
        button->Punch(0.15f);
        // Earlier presses still count after a ring is taken away: with 12 made and one ring left
        // the goal is 10, so the next press gives -3. That is why the test below is for zero or
        // less.
        int left = Wanted() - ++presses;
        if (left <= 0) Win(Marry());
        else Say(astronaut, presses % 10 ? fmt::format("{} to go ...", left) : "Phew! Let me blow on your finger.");
    }

    Routine Marry() {
        Play("slide");
        hatch->Vanish(0.5f);
        party->Show();
        astronaut->SetFace("astonished-face");
        Say(astronaut, Wanted() == 1 ? "Press ... once. Oh." : "A hundred! Your poor finger.");
        co_await Wait(2);
        Play("music");
        // The rings he wears become his children, so that they shrink and move with him.
        for (Node& ring : rings) if (ring.Meets(astronaut)) ring.SetParent(astronaut);
        astronaut->SetFace("smiling-face-with-heart-eyes");
        astronaut->ScaleTo(0.75f, 1);
        co_await astronaut->MoveTo(beside, 1);
    }
};
LEVEL(Level88);
