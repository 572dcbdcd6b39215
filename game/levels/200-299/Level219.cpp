#include "game/levels/framework/Level.h"

// The cat is quick enough for any vase, once her dinner is in danger.
class Level219 : public LevelBase {
    PIECE(Node, vase, landing, bowl, cat, dog, shards);
    PIECE(Person, man);
    PICTURE(awake);
    bool isSaved = false, isFalling = false;

    void Start() override {
        WhenBrought(bowl, landing, [this] { Serve(); });
        After(reading, [this] { Wag(); });
    }

    void Serve() {
        Play("plop");
        isSaved = true;
        bowl->SeatOn(landing, 0.15f);
        Wag();
    }

    Routine Wag() {
        if (std::exchange(isFalling, true)) co_return;
        Play("dog");
        dog->Nudge({30, 0}, 0.3f);
        vase->TurnBy(-200, 1, Ease::Linear);
        co_await vase->MoveTo(landing->position + Vec2{0, 70}, 1, Ease::InQuad);
        isSaved ? Win(Save()) : Crash();
    }

    Routine Crash() {
        Play("glass");
        vase->ReplaceWith(shards);
        Wrong(shards);
        co_await Wait(1);
        shards->Hide();
        vase->position = vase->Home();
        vase->angle = 0;
        co_await vase->PopIn();
        isFalling = false;
        co_await Wait(isSaved ? 0 : 3);
        Wag();
    }

    Routine Save() {
        Play("cat");
        cat->SetMood("");
        cat->SetPicture(awake);
        cat->ToFront();
        vase->ToFront();
        vase->TurnTo(0, 0.2f);
        vase->MoveBy({0, 110}, 0.2f);
        co_await cat->MoveTo(landing->position + Vec2{0, 70}, 0.15f);
        man->SetFace("star-struck");
        dog->JumpTo(dog->position, 60, 0.5f);
    }
};
LEVEL(Level219);
