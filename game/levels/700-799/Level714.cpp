/*
 * Pulling a hole away from its tooth wakes the bat in it, and when all have flown, Fall wins. The
 * drill only gets Dodge and a refusal, and a tap makes eyes appear in the hole as a hint.
 */
#include "game/levels/framework/Level.h"

// The holes are bats, who sleep in his mouth.
class Level714 : public LevelBase {
    PIECES(Node, teeth, 5);
    PIECES(Node, holes, 3);              // on every other tooth
    PIECES(Node, eyes, 3);
    PIECES(Node, bats, 3);
    PIECE(Node, drill, floor);
    PIECE(Person, dentist);
    int out = 0;

    void Start() override {
        WhenTapped(holes, [this](int i) { eyes[i].Appear(1); });
        WhenBrought(drill, holes, [this](Node& hole) { Dodge(hole); });
        // Holes 0, 1 and 2 belong to teeth 0, 2 and 4.
        for (int i = 0; i < holes.size(); i++) WhenApart(holes[i], teeth[2 * i], [this, i] { Wake(i); });
    }

    void Dodge(Node& hole) {
        Play("swish");
        // Steps 124 towards the middle: left from a positive x, right otherwise.
        hole.Nudge({hole.position.x > 0 ? -124.f : 124.f, 0}, 1.2f);
        Refuse(drill, dentist, "Did that hole just walk?");
    }

    void Wake(int i) {
        // A hidden hole has lost its bat already and mustn't be counted again.
        if (!holes[i].IsShown()) return;
        Play("yawn");
        bats[i].SetPlace(holes[i].Place());
        holes[i].Hide();
        bats[i].Show();
        // Sideways by -200, 60 and 200; the formula alone would send the middle bat straight up.
        bats[i].MoveBy({i == 1 ? 60.f : 200.f * float(i - 1), 330}, 2.5f);
        if (++out == holes.size()) Win(Fall());
    }

    Routine Fall() {
        co_await Wait(0.8f);
        dentist->SetFace("astonished-face");
        Say(dentist, "They were asleep in there?");
        co_await Wait(1);
        Play("fall");
        dentist->TurnTo(-90, 0.5f);
        co_await dentist->MoveTo(floor, 0.5f, Ease::InQuad);
        Play("hit");
    }
};
LEVEL(Level714);
