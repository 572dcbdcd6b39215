/*
 * Leading the man past the stop sets off Miss, which turns missed on for good. Until then bringing
 * him to the woman earns only a complaint; afterwards the same move wins with Hug. The flag also
 * decides what is said at the gate and whether a tap on either of them gets words.
 */
#include "game/levels/framework/Level.h"

// Nobody can miss a man who is always there. So he goes, and comes back.
class Level995 : public LevelBase {
    PIECE(Person, man, woman);
    PIECE(Node, stop, gate, book, seat);
    PIECES(Node, posters, 3);
    bool missed = false;

    void Start() override {
        WhenPasses(man, gate, [this] { missed ? Say(man, "I'm coming, darling!") : Say(woman, "Has it gone quiet in here?"); });
        WhenPasses(man, stop, [this] { Miss(); });
        WhenTapped(woman, [this] { if (missed) Say(woman, "Where's he got to?"); });
        WhenTapped(man, [this] { if (missed) Say(man, "Did you hear that? She's calling me!"); });
        WhenBrought(man, woman, [this] { if (missed) Win(Hug()); else Say(woman, "You're in my light."); });
    }

    Routine Miss() {
        if (missed) co_return;
        // Set before the first wait, so that passing the stop again while the posters appear can't
        // start this twice.
        missed = true;
        Teach(man, "elsewhere", "Shhh! I want to hear that again.");
        Play("swish");
        woman->SetFace("worried-face");
        Say(woman, "Darling? ... DARLING?");
        book->MoveTo({book->position.x + 60, -330}, 0.4f, Ease::InQuad);
        for (Node& poster : posters) {
            co_await Wait(0.25f);
            Play("paper");
            poster.PopIn();
        }
    }

    Routine Hug() {
        man->SetPose("hug");
        woman->SetFace("face-holding-back-tears");
        Play("wow");
        man->MoveTo(man->Home(), 0.5f);
        // His way home takes the same half second, so this wait covers both.
        co_await seat->JumpTo(seat->position + Vec2{65, 0}, 60, 0.5f);
        Play("kiss");
        man->SetFace("smiling-face-with-hearts");
        Say(woman, "I missed you!");
    }
};
LEVEL(Level995);
