/*
 * Three gestures win through Blush: dinner to the armchair, the wife to the armchair, or a tap on
 * it. Dinner on the table or a tap on the wife runs Creep instead, a hint that leaves the level
 * open.
 */
#include "game/levels/framework/Level.h"

// He's an octopus, too: the armchair has eight legs.
class Level706 : public LevelBase {
    PIECE(Node, dinner, chair, table, wife, husband, fork, napkin);

    void Start() override {
        WhenBrought(dinner, chair, [this] { Win(Blush()); });
        WhenBrought(wife, chair, [this] { Win(Blush()); });
        WhenTapped(chair, [this] { Win(Blush()); });
        WhenBrought(dinner, table, [this] { Creep(); });
        WhenTapped(wife, [this] { Creep(); });
    }

    void Creep() {
        Say(wife, "Spaghetti!");
        Play("boil");
        chair->Nudge({-50, -14}, 0.8f);
    }

    Routine Blush() {
        wife->GoHome();
        dinner->SeatOn(chair);
        fork->PopIn();
        Play("plop");
        // Fork, napkin and husband come one by one: the waits of 0.6 and 0.8 put the swap 1.4
        // after the fork.
        co_await Wait(0.6f);
        napkin->PopIn();
        Play("plop");
        co_await Wait(0.8f);
        chair->ReplaceWith(husband);
        Play("eat");
        Say(husband, "I only sat down for a moment!");
        husband->ColourTo("#ff8f8f", 1);
        wife->SetMood("angry");
    }
};
LEVEL(Level706);
