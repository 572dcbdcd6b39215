/*
 * Three have to hide in a fixed order, each behind the right cover, and a counter says whose turn
 * it is. Hide moves the counter on or sends the mistake to Complain and Res. The third success
 * wins with Seek.
 */
#include "game/levels/framework/Level.h"

// Each hides behind whoever is a little bigger, the smallest first, and the mountain where she will never look.
class Level117 : public LevelBase {
    PIECE(Node, moon, cloud, mountain, behindHer);
    PIECE(Person, girl);
    int hidden = 0;

    void Start() override {
        // The second list is the first moved on by one, so the right cover has the same number as
        // the one who hides: moon 0 behind cloud 0, cloud 1 behind mountain 1, mountain 2 behind
        // girl 2.
        WhenBrought(Pieces{moon, cloud, mountain}, Pieces{cloud, mountain, girl}, [this](int who, int cover) { Hide(who, cover); });
        WhenBrought(girl, Pieces{moon, cloud, mountain}, [this] {
            LetAnswer(girl, "tap");
            Res();
        });
    }

    void Hide(int who, int cover) {
        Play("swish");
        // With nobody hidden, only 0 behind 0 passes. Cloud behind mountain (1, 1) is a good pair
        // but too early, so it's refused as well.
        if (who != hidden || cover != who) return Res(Complain(who, cover));
        if (++hidden == 3) return Win(Seek());
        (who ? cloud : moon)->Vanish();
        Say(who ? mountain : cloud, "What about me? She'll see me!");
    }

    Routine Complain(int who, int cover) {
        // The order matters: the mountain behind the cloud gets its own joke even when it isn't
        // its turn. Then comes anyone out of turn, and what remains is the right one behind a
        // wrong cover.
        if (who == 2 && cover == 0) Say(cloud, "Your feet are sticking out!");
        else if (who != hidden) Say(hidden ? cloud : moon, "What about me? She'll see me!");
        else if (who) Say(cloud, "I'm sticking out on both sides!");
        else Say(moon, "You can still see me glowing! Only a cloud will do.");
        co_await Wait(1);
        girl->SetFace("grinning-face");
    }

    Routine Seek() {
        mountain->SetIndex(girl->Index());
        mountain->SeatOn(behindHer);
        co_await Wait(0.7f);
        girl->SetFace("confused-face");
        Say(girl, "Ready or not! ... Where's everybody gone?");
    }
};
LEVEL(Level117);
