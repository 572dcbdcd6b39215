#include "game/levels/framework/TypeAnswer.h"

// There is no trick.
class Level937 : public TypeAnswer {
    PIECES(Person, sages, 2);
    PIECE(Node, moss, party);

    void Solved() override { Win(Count()); }
    void Reject() override { Res(); }

    Routine Count() {
        Play("bell");
        // Sliding and fading run together, and the wait of 0.6 below covers both.
        moss->MoveBy({0, -300}, 0.6f, Ease::InQuad);
        moss->FadeOut(0.6f);
        party->PopIn();
        co_await Wait(0.6f);
        for (Person& sage : sages) sage.SetPose("think");
        Say(sages[0], "One, two, three ...");
        co_await Wait(1.2f);
        Play("hit");
        for (Person& sage : sages) {
            sage.SetFace("face-screaming-in-fear");
            sage.SetPose("scared");
        }
        Say(sages[1], "... four! 900 years!");
    }
};
LEVEL(Level937);
