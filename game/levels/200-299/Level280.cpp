/*
 * Steers an unseen ship by arrow pad over a grid, with just the mast to show where it is. Sail()
 * tests each step before taking it: outside the sea is refused, the jetty wins, and a place with a
 * note strands the ship. The hidden ship holds the real position, which the mast follows.
 */
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

// Where it sounds lovely there's a mermaid, and under her a rock. His wife is where it sounds awful.
class Level280 : public LevelBase {
    PIECES(Node, notes, 11);
    PIECE(Node, sea, ship, mast, jetty, mermaid);
    PIECE(Person, wife);
    PIECE(ArrowPad, pad);
    static constexpr Vec2 offsets{132, 110};

    void Start() override {
        // Multiplied by component, so {1, 0} is a step of 132 across and {0, 1} one of 110 up.
        pad->pressed.Add([this](Vec2 way) { Sail(ship->position + way * offsets); });
    }

    void Sail(Vec2 next) {
        ship->Hide();
        mast->Show();
        // Positions are sums of floats, so near is enough. The jetty is let through even if it
        // lies outside the sea.
        bool isHome = Distance(next, jetty->position) < 1;
        if (!isHome && !sea->Holds(next)) {
            Play("hit");
            mast->Shake(14);
            return Say(wife, "Not out there! You'd miss me.");
        }
        Play("water");
        // Set at once while the mast still glides, so a quick second press starts from the right
        // place.
        ship->position = next;
        mast->MoveTo(next, 0.15f);
        if (isHome) Land();
        for (Node& note : notes)
            if (Distance(note.position, next) < 1) Res(Strand());
    }

    void Land() {
        Win();
        mast->ReplaceWith(ship);
        wife->SetFace("smiling-face-with-hearts");
        Play("kiss");
    }

    Routine Strand() {
        Play("crack");
        mast->ReplaceWith(ship);
        mermaid->position = ship->position - Vec2{0, 60};
        co_await mermaid->PopIn();
        Say(wife, "Is he listening to another woman?");
    }
};
LEVEL(Level280);
