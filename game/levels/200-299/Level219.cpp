/*
 * The vase falls once: by itself after the reading time, or at once when the bowl is served. Wag()
 * runs the fall and at its end picks Save() or Crash() by isSaved. Cushion, fly and a swipe at the
 * dog change nothing about that.
 */
#include "game/levels/framework/Level.h"

// The cat is quick enough for any vase, once her dinner is in danger.
class Level219 : public LevelBase {
    PIECE(Node, vase, table, landing, bowl, cushion, cat, fly, dog, shards);
    PIECE(Person, man);
    PICTURE(awake);
    bool isSaved = false, isFalling = false;

    void Start() override {
        WhenBrought(bowl, Pieces{landing, table, vase}, [this] { Serve(); });
        WhenBrought(cushion, landing, [this] { Fetch(); });
        WhenSwiped(dog, [this] {
            dog->Nudge({-60, 0}, 0.6f);
            Say(man, "Now he thinks we're playing. He LOVES playing!");
        });
        WhenTapped(Pieces{cat, fly}, [this] { Snap(); });
        After(reading, [this] { Wag(); });
    }

    void Serve() {
        Play("plop");
        // If the vase is falling already, the Wag() below returns at once, but the one under way
        // reads this flag at the end. A bowl served in mid-fall still saves it.
        isSaved = true;
        bowl->SeatOn(landing, 0.15f);
        Wag();
    }

    // She needn't even get up for that.
    void Snap() {
        // Crash() calls this too, and by then the fly may have been caught by a tap.
        if (!fly->IsShown()) return;
        Play("snap");
        cat->Nudge({-20, 30}, 0.2f);
        fly->Vanish(0.1f);
        Say(cat, "Snap! ... Zzz ...");
    }

    // Whatever is thrown for him he carries away.
    Routine Fetch() {
        Lock lock(cushion);
        Play("dog");
        Say(dog, "A cushion! For me?");
        dog->Nudge({80, -60}, 0.6f);
        co_await cushion->MoveTo(dog->position + Vec2{-150, 20}, 0.6f);
        co_await Wait(2);
        // Not awaited, so the lock ends as the cushion sets off.
        cushion->GoHome();
    }

    Routine Wag() {
        // exchange returns the old value: false for the first caller, who goes on, and true for
        // later ones.
        if (std::exchange(isFalling, true)) co_return;
        Play("dog");
        dog->Nudge({30, 0}, 0.3f);
        vase->TurnBy(-200, 1, Ease::Linear);
        co_await vase->MoveTo(landing->position + Vec2{0, 70}, 1, Ease::InQuad);
        if (isSaved) Win(Save());
        else Res(Crash());
    }

    // She would be quick enough.
    Routine Crash() {
        Play("glass");
        vase->ReplaceWith(shards);
        co_await Wait(1);
        Snap();
    }

    Routine Save() {
        Play("cat");
        cat->SetMood("");
        cat->SetPicture(awake);
        cat->ToFront();
        vase->ToFront();
        // Undoes the turn of the fall.
        vase->TurnTo(0, 0.2f);
        vase->MoveBy({0, 110}, 0.2f);
        co_await cat->MoveTo(landing->position + Vec2{0, 70}, 0.15f);
        man->SetFace("star-struck");
        dog->JumpTo(dog->position, 60, 0.5f);
    }
};
LEVEL(Level219);
