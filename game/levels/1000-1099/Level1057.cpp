#include "game/levels/framework/Level.h"

// The dog never lets go of a postman, nor lets a cat go by.
class Level1057 : public LevelBase {
    PIECE(Node, plant, boot, dog, cat, runner, bite, away);
    PIECE(Person, postman, lady);
    bool biting = false;

    void Start() override {
        WhenTapped(plant, [this] {
            Play("burp");
            Say(boot, "Help! Has anybody got strong teeth?");
        });
        WhenBrought(dog, Pieces{boot, plant}, [this] { Bite(); });
        WhenDropped(cat, [this] { Wake(); });
    }

    void Bite() {
        if (std::exchange(biting, true)) return;
        dog->SeatOn(bite);
        Play("dog");
        Say(boot, "He's got me! He'll never let go. Now make him run!");
    }

    void Wake() {
        if (biting) Win(Run());
        else Refuse(cat, cat, "Purrr. Nobody's chasing me.");
    }

    Routine Run() {
        Play("cat");
        runner->SetPlace(cat->Place());
        cat->ReplaceWith(runner);
        runner->MoveTo(away, 1, Ease::InQuad);
        co_await Wait(0.4f);
        Play("dog");
        boot->Hide();
        dog->MoveTo(away, 1, Ease::InQuad);
        Play("plop");
        postman->PopIn();
        co_await Wait(1);
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(postman, "A parcel for you! Sign here, please.");
    }
};
LEVEL(Level1057);
