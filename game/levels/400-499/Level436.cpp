/*
 * Tapping a or b accuses the wrong one and ends the attempt, while a tap or swipe on c wins. Both
 * wrong choices share Accuse and differ in their answer.
 */
#include "game/levels/framework/Level.h"

// The one who asks. The others know him, and have brought pegs.
class Level436 : public LevelBase {
    PIECE(Person, a, b, c);

    void Start() override {
        WhenTapped(a, [this] { Res(Accuse(a, "Me? I've not breathed since the ground floor!")); });
        WhenTapped(b, [this] { Res(Accuse(b, "Would I be wearing this if it was me?")); });
        WhenTapped(c, [this] { Win(Confess()); });
        WhenSwiped(c, [this] { Win(Confess()); });
    }

    // A routine keeps the reference and the pointer, not copies of what they point to. A piece and
    // a string literal both last long enough.
    Routine Accuse(Person& innocent, const char* answer) {
        innocent.SetFace("face-with-rolling-eyes");
        Say(innocent, answer);
        co_await innocent.Nudge({0, 20});
    }

    Routine Confess() {
        Play("whoopee");
        c->SetFace("flushed-face");
        Say(c, "It was the beans!");
        co_await Wait(1.8f);
        Say(a, "It's always the beans.");
    }
};
LEVEL(Level436);
