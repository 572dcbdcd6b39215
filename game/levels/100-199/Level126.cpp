/*
 * The swipe's direction decides, and wallet and string answer alike. To the right the boy pulls
 * the wallet away, the man runs after it and falls, and that wins. To the left there is only a tug
 * and a hint, and one can try again.
 */
#include "game/levels/framework/Level.h"

// There is a string on the wallet, and a boy at its other end.
class Level126 : public LevelBase {
    PIECE(Node, wallet, string);
    PIECE(Person, boy, man);

    void Start() override {
        WhenSwiped(Pieces{wallet, string}, "right", [this] { Win(Pull()); });
        WhenSwiped(Pieces{wallet, string}, "left", [this] { Tug(); });
    }

    void Tug() {
        Play("slide");
        wallet->Nudge({-30, 0});
        boy->Nudge({-20, 0});
        Say(boy, "Not towards him! Make him chase it!");
    }

    Routine Pull() {
        Play("slide");
        string->ScaleTo({0.2f, 1}, 0.5f, Ease::InOutQuad);
        wallet->MoveBy({280, 0}, 0.5f, Ease::InOutQuad);
        // String, wallet and man all take half a second, so waiting for the last is enough for all
        // three.
        co_await man->MoveBy({150, 0}, 0.5f, Ease::InQuad);
        Play("fall");
        man->SetFace("face-with-spiral-eyes");
        man->TurnBy(-85, 0.3f, Ease::InQuad);
        man->MoveBy({60, -90}, 0.3f, Ease::InQuad);
        // Fall and turn take 0.3 seconds and aren't awaited; this lets them finish before the
        // laugh.
        co_await Wait(0.4f);
        Play("laugh");
        boy->SetFace("face-with-tears-of-joy");
        boy->MoveBy({-60, 0}, 0.2f);
    }
};
LEVEL(Level126);
