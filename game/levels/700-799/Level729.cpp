/*
 * Sends hot tea through the tuba into a cup and wins when the full cup reaches the singer. Pouring
 * and placing the cup may come in either order, and whichever comes second starts Fill. The flag
 * waits remembers the cup, and the shown drained piece remembers the tea. Hot tea brought straight
 * to the singer burns him, and an empty vessel gives him only air.
 */
#include "game/levels/framework/Level.h"

// Tea that has gone through a whole tuba is just right.
class Level729 : public LevelBase {
    PIECE(Node, hot, drained, cup, full, tuba);
    PIECE(Person, singer);
    bool waits = false;                  // the cup, below the mouthpiece

    void Start() override {
        WhenBrought(hot, tuba, [this] { Pour(); });
        WhenBrought(cup, tuba, [this] { PutBelow(); });
        WhenBrought(hot, cup, [this] { Say(singer, "Better! But I've only got forty seconds."); });
        WhenBrought(hot, singer, [this] { Res(Burn()); });
        WhenBrought(Pieces{cup, drained}, singer, [this] {
            Say(singer, "Air? I've got plenty of that!");
            Res();
        });
        WhenBrought(full, singer, [this] { Win(Drink()); });
    }

    void Pour() {
        Play("pour");
        hot->ReplaceWith(drained);
        // With the cup already below, the tea runs into it at once; otherwise PutBelow catches up
        // later.
        if (waits) Fill();
        else Say(singer, "Glug, glug ... and where does it come out?");
    }

    void PutBelow() {
        waits = true;
        // The cup takes the place of the full one, so the swap at the end of Fill happens on the
        // spot.
        cup->SeatOn(full);
        if (drained->IsShown()) Fill();
        else Say(singer, "One cold drop. Is that all?");
    }

    Routine Fill() {
        // The sounds come after 0.5, 1 and 1.5 seconds, and the full cup appears only after the
        // last.
        for (const char* sound : {"pour", "horn", "pour"}) {
            co_await Wait(0.5f);
            Play(sound);
            tuba->Punch(0.06f);
        }
        cup->ReplaceWith(full);
        full->Punch(0.2f);
    }

    Routine Burn() {
        Play("scream");
        singer->SetFace("face-screaming-in-fear");
        Say(singer, "AAAAAAH!");
        co_await Wait(1);
    }

    Routine Drink() {
        full->Vanish();
        Play("drink");
        singer->SetFace("face-savoring-food");
        Say(singer, "Just right!");
        co_await Wait(1.5f);
        Play("clap");
        singer->SetPose("run");
        co_await singer->MoveBy({500, 0}, 1, Ease::InQuad);
    }
};
LEVEL(Level729);
