#include "game/levels/framework/Level.h"

// In a caravan everything can be folded up, Grandpa too.
class Level637 : public LevelBase {
    PIECE(Node, bed, standing, crank, front, van);
    PIECE(Person, boy);
    bool isInFront = false;

    void Start() override {
        for (Node& part : Pieces{crank, bed, standing}) WhenTapped(part, [this] { Fold(); });
        WhenSwiped(bed, "up", [this] { Fold(); });
        WhenSwiped(standing, "down", [this] { Fold(); });
        WhenBrought(boy, front, [this] { standing->IsShown() ? GoToFront() : ClimbBack(); });
        WhenBrought(boy, van, [this] { standing->IsShown() ? GoToFront() : ClimbBack(); });
    }

    void Fold() {
        Play("slide");
        bool goesUp = bed->IsShown();
        goesUp ? bed->ReplaceWith(standing) : standing->ReplaceWith(bed);
        if (goesUp) Say(standing, "What? Who? Where?");
        else if (isInFront) Win(Order());
        else Play("snore");
    }

    void ClimbBack() {
        SendHome(boy);
        Play("snore");
        Say(boy, "Up the tummy, down the tummy ... and back again.");
    }

    void GoToFront() {
        isInFront = true;
        Play("steps");
        boy->SeatOn(front);
        Say(van, "Pardon? I can't hear a word!");
    }

    Routine Order() {
        Play("snore");
        co_await Wait(0.6f);
        boy->SetFace("grinning-face-with-big-eyes");
        Say(boy, "Strawberry, please!");
        co_await Wait(1.2f);
        Play("bell");
    }
};
LEVEL(Level637);
