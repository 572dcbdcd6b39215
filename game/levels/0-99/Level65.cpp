/*
 * The scarecrow is mended with the pig's snout. Dropping the snout anywhere wins, and so does
 * dropping the pig where he meets the scarecrow; both run GiveBack. Tapping the pig, the thread or
 * the hen only gives a hint or a joke.
 */
#include "game/levels/framework/Level.h"

// Round and pink, with two holes: the pig is wearing the button on his nose.
class Level65 : public LevelBase {
    PIECE(Node, scarecrow, sad, happy, gap, thread, place);
    PIECE(Node, pig, snout, blush, hen, egg);

    void Start() override {
        WhenDropped(snout, [this] { Win(GiveBack()); });       // tapped or carried off
        WhenDropped(pig, [this] { if (pig->Meets(scarecrow)) Win(GiveBack()); });
        WhenTapped(pig, [this] { Grunt(); });
        WhenTapped(thread, [this] { Point(); });
        WhenTapped(hen, [this] { GetUp(); });
    }

    void Grunt() {
        Play("pig");
        snout->Shake(8);
        Say(pig, "Mmpf?");
    }

    Routine Point() {
        // Lives until the routine ends, so it spans both turns and the pause between them.
        Lock lock(thread);
        Play("swish");
        thread->StopPlaying();
        co_await thread->TurnTo(180, 0.3f);
        co_await Wait(0.6f);
        Play("wind");
        co_await thread->TurnTo(0, 0.6f);
        Say(scarecrow, "It only knows which way the wind blows.");
    }

    void GetUp() {
        Play("chicken");
        egg->Show();
        // Counted from her home and not from where she is, so a second tap doesn't lift her
        // another 70.
        hen->MoveYTo(hen->Home().y + 70, 0.4f);
        Say(hen, "This one's due on Sunday.");
    }

    Routine GiveBack() {
        Play("plop");
        // The snout changes parent before the pig is sent home, so that its own flight to the
        // scarecrow doesn't depend on his movement.
        snout->SetParent(GetNode());
        snout->ToFront();
        pig->GoHome();
        blush->FadeIn(0.5f);
        co_await snout->MoveBy({0, 60}, 0.3f);
        Play("bounce");
        snout->ScaleTo(0.7f, 0.6f);
        co_await snout->JumpTo(place->Place(), 150, 0.6f);
        Play("snap");
        thread->Hide();
        gap->Vanish(0.2f);
        sad->ReplaceWith(happy);
        Say(scarecrow, "Ah! Nice and warm.");
    }
};
LEVEL(Level65);
