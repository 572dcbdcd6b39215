/*
 * The direction of a swipe on the hen decides between opening her zip and merely tugging at it.
 * Unzip brings out the opening, and dropping that wins with HopOut. The carrot only earns a
 * remark.
 */
#include "game/levels/framework/Level.h"

// Whoever lays painted eggs is no hen: there's a zip in her side, and somebody behind it.
class Level66 : public LevelBase {
    PIECE(Node, hen, zip, handle, opening, face, rabbit, carrot);
    PIECE(Person, wife);

    void Start() override {
        WhenSwiped(hen, "60..195", [this] { Unzip(); });
        // 420 is 60 past a full turn, so the two ranges together go once round the circle and no
        // direction is left out.
        WhenSwiped(hen, "195..420", [this] { Pull(); });
        WhenBrought(carrot, hen, [this] { Eat(); });
        WhenDropped(opening, [this] { Win(HopOut()); });         // tapped or carried off
    }

    void Pull() {
        Play("bounce");
        hen->Nudge({0, 60});
        handle->Punch(0.5f);
        Say(hen, "Mind my zip! I mean, cluck.");
    }

    void Eat() {
        Play("eat");
        carrot->Vanish();
        Say(hen, "Crunch! ... I mean, cluck.");
    }

    Routine Unzip() {
        Lock lock(hen);
        Play("zip");
        // The handle goes to its mirror image across y 0: from 80, say, it would run to -80.
        co_await handle->MoveYTo(-handle->position.y, 0.35f);
        opening->PopIn();
        zip->Hide();
        Say(opening, "There's nobody in here.");
    }

    Routine HopOut() {
        Play("jump");
        face->ReplaceWith(rabbit);
        co_await rabbit->JumpTo({-90, -260}, 200, 0.6f);
        wife->SetFace("astonished-face");
        Say(rabbit, "I've been hiding them for years! I only wanted to know where they come from.");
    }
};
LEVEL(Level66);
