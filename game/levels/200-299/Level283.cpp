/*
 * Bringing the bun to the rock runs Enter as the win, and tapping the man runs Crash through Res.
 * In both he says the same words and the donkey walks, but it gets inside only in Enter and stops
 * at the doorstep in Crash.
 */
#include "game/levels/framework/Level.h"

// The rock has heard of nothing but sesame since noon. It would like to have some.
class Level283 : public LevelBase {
    PIECE(Node, bun, rock, bite, donkey, doorstep, inside, stars);
    PIECE(Person, man);
    PICTURE(open);

    void Start() override {
        WhenBrought(bun, rock, [this] { Win(Enter()); });
        WhenTapped(man, [this] { Res(Crash()); });
    }

    Routine Enter() {
        Play("eat");
        bun->ReplaceWith(bite);
        Say(man, "Open sesame!");
        co_await Wait(1);
        Play("eat");
        bite->Hide();
        rock->SetPicture(open);
        Say(rock, "Aaaah!");
        Play("steps");
        // Not awaited, so the donkey shrinks during the same 1.2 seconds in which it walks in.
        donkey->ScaleTo(0.4f, 1.2f);
        co_await donkey->MoveTo(inside, 1.2f, Ease::Linear);
    }

    Routine Crash() {
        Say(man, "Open sesame!");
        Play("steps");
        co_await donkey->MoveTo(doorstep, 1, Ease::Linear);
        Play("boom");
        stars->PopIn();
        man->SetFace("face-with-spiral-eyes");
        Say(rock, "Grrrummm ... All talk, no dinner!");
    }
};
LEVEL(Level283);
