/*
 * Bringing the goldfish to grandpa, the sofa or a grandchild wins through the same Listen. The
 * kiss between the neighbour and the aunt is only a diversion, and so is resizing the bubble.
 */
#include "game/levels/framework/Level.h"

// Everybody knows his story by heart, but a goldfish forgets it at once.
class Level387 : public LevelBase {
    PIECE(Node, goldfish, lap, bubble, sofa);
    PIECE(Person, grandpa, aunt, neighbour);
    PIECES(Person, grandchildren, 3);

    void Start() override {
        WhenBrought(neighbour, aunt, [this] { Kiss(); });
        WhenBrought(goldfish, Pieces{grandpa, sofa}, [this] { Win(Listen()); });
        WhenBrought(goldfish, grandchildren, [this] { Win(Listen()); });
        Play("yawn");
    }

    void Step() override {
        // There's no event for resizing here: a width other than exactly 1 is noticed, undone and
        // answered.
        if (bubble->scale.x == 1) return;
        bubble->LetGo();
        bubble->scale = {1, 1};
        Say(grandpa, "My fish never shrinks! It grows every time.");
    }

    Routine Kiss() {
        // Once she has kissed she can't be dragged again, so the scene isn't repeated.
        SetDraggable(neighbour, false);
        SendHome(neighbour);
        Play("kiss");
        for (Person& one : People{aunt, neighbour}) {
            one.SetFace("smiling-face-with-hearts");
            one.SetMood("in love");
        }
        co_await Wait(1);
        Say(grandpa, "Aww! That reminds me of a story.");
    }

    Routine Listen() {
        Play("splash");
        SendHome(grandpa);
        goldfish->SeatOn(lap);
        bubble->Punch(0.1f);
        grandpa->SetFace("beaming-face-with-smiling-eyes");
        co_await Wait(0.5f);
        Play("clap");
        for (Person& child : grandchildren) {
            child.SetFace("grinning-face-with-big-eyes");
            child.SetPose("cheer");
        }
        for (int jump = 0; jump < 3; jump++) {
            for (Person& child : grandchildren) child.Nudge({0, 50}, 0.8f);
            // Nudges aren't awaited, so the children jump together, and this wait of equal length
            // separates the three jumps.
            co_await Wait(0.8f);
        }
    }
};
LEVEL(Level387);
