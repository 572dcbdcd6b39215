/*
 * The coin opens the fist, and an open hand can be read. Tip swaps the fist for the palm, and Look
 * goes by whether the palm shows, so no other flag is needed. The lens, the woman and a tap on the
 * palm all lead to Look.
 */
#include "game/levels/framework/Level.h"

// In the caretaker's hand there are lines that she hasn't read yet.
class Level658 : public LevelBase {
    PIECE(Node, coin, fist, palm, lens);
    PIECE(Person, woman, caretaker);

    void Start() override {
        WhenBrought(coin, Pieces{fist, caretaker}, [this] { Tip(); });
        WhenBrought(lens, caretaker, [this] { Look(); });
        WhenBrought(woman, caretaker, [this] { Look(); });
        WhenTapped(palm, [this] { Look(); });
    }

    void Tip() {
        Play("coin");
        coin->Vanish();
        fist->ReplaceWith(palm);
        Say(caretaker, "Oh! Thank you.");
    }

    void Look() {
        if (palm->IsShown()) return Win(Read());
        // Look isn't told which of the two was brought, so it sends both home.
        for (Node& thing : Pieces{lens, woman}) SendHome(thing);
        Say(woman, "It's shut! And it looks so exciting.");
    }

    Routine Read() {
        // The lens comes along even if the woman was brought or the palm was tapped.
        lens->SeatOn(palm, 0.3f);
        Play("hmm");
        woman->SetFace("grinning-face");
        co_await Wait(0.8f);
        Play("scream");
        woman->SetFace("face-screaming-in-fear");
        co_await Wait(0.8f);
        Play("cry");
        woman->SetFace("smiling-face-with-tear");
        Say(caretaker, "And? What happens next?");
        co_await Wait(1);
    }
};
LEVEL(Level658);
