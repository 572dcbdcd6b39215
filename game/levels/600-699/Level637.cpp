/*
 * Wins when Grandpa is folded down while the boy sits in front. Which of bed and standing is shown
 * is itself the state, and Fold swaps them. The boy gets to the front only while standing is
 * shown, so the order is up, boy to the front, down.
 */
#include "game/levels/framework/Level.h"

// In a caravan everything can be folded up, Grandpa too.
class Level637 : public LevelBase {
    PIECE(Node, bed, standing, crank, front, van);
    PIECE(Person, boy);
    bool isInFront = false;

    void Start() override {
        WhenTapped(Pieces{crank, bed, standing}, [this] { Fold(); });
        WhenSwiped(Pieces{bed, standing}, [this] { Fold(); });
        WhenBrought(boy, Pieces{front, van}, [this] { standing->IsShown() ? GoToFront() : ClimbBack(); });
        // Shout gives back a Routine and Say gives nothing, so the cast makes both arms void, as
        // the operator demands.
        WhenTapped(boy, [this] { isInFront ? void(Shout()) : Say(boy, "I've got my pocket money!"); });
    }

    void Fold() {
        Play("slide");
        // Read before the swap, because the swap changes the answer.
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
        Shout();
    }

    // As long as Grandpa is up, nobody else is heard.
    Routine Shout() {
        standing->Shake(6, 0.8f);
        Say(standing, "WHERE'S MY BED? AND WHO'S GOT MY TEETH?");
        co_await Wait(0.8f);
        // He may have been folded away during the 0.8 seconds, and then there is no noise left to
        // complain about.
        if (standing->IsShown()) Say(van, "Pardon? I can't hear a word!");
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
