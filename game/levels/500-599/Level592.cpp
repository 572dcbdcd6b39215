/*
 * Getting the man with index thief out of the cell wins, and so does taking the policewoman to
 * him; both play Free. One of the others dropped outside is sent back by GoBack, and a drop inside
 * the cell does nothing.
 */
#include "game/levels/framework/Level.h"

// She's right, innocent people can't sit next to a thief. So out with him: he's the only one who said so.
class Level592 : public LevelBase {
    PIECES(Person, men, 5);
    PIECE(Node, cell, outside, watch);
    PIECE(Person, policewoman);
    // Counted from 0, so the fourth of the five.
    static constexpr int thief = 3;

    void Start() override {
        WhenDropped(men, [this](int i) { if (!cell->Holds(men[i].Place())) i == thief ? Win(Free()) : GoBack(i); });
        WhenBrought(policewoman, men[thief], [this] { Win(Free()); });
    }

    void GoBack(int man) {
        SendHome(men[man]);
        Say(men[man], "Out there? It's full of thieves!");
    }

    Routine Free() {
        Person& honest = men[thief];
        Say(honest, "Me? Really?");
        honest.ToFront();
        co_await honest.JumpTo(outside->position, 120, 0.7f);
        Play("door");
        honest.SetFace("smiling-face-with-tear");
        co_await Wait(1);
        watch->Show();
        // Awaited so that the watch is hidden only once it has reached her.
        co_await watch->MoveTo(policewoman, 0.5f);
        Play("coin");
        watch->Hide();
        policewoman->SetFace("face-with-raised-eyebrow");
        Say(honest, "Your watch, madam.");
        co_await Wait(1.6f);
        honest.SetPose("walk");
        Play("steps");
        co_await honest.MoveBy({700, 0}, 1.4f);
    }
};
LEVEL(Level592);
