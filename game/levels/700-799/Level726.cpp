/*
 * Flashes a bolt at intervals and wins when the wig, frizzed by it, is brought to the man. The
 * wig's picture is the only memory of the strike: Frizz sets it, and bringing the wig to him
 * checks it. An unstruck wig earns a joke instead.
 */
#include "game/levels/framework/Level.h"

// Lightning does a conductor's hair.
class Level726 : public LevelBase {
    PIECE(Node, wig, bolt, flash, crown);
    PIECE(Person, man);
    PIECES(Node, orchestra, 6);
    PICTURE(wild);

    void Start() override {
        Storm();
        WhenMeet(bolt, wig, [this] { Frizz(); });
        WhenMeet(bolt, man, [this] { Say(man, "Ouch! And I've got no hair to stand on end."); });
        WhenBrought(wig, man, [this] {
            if (wig->Shows(wild)) Win(Conduct());
            else Say(orchestra[2], "Good morning, Grandma!");
        });
    }

    Routine Storm() {
        while (true) {
            co_await Wait(3);
            // Asked after the wait, so a win during the pause brings no further thunder.
            if (IsOver()) co_return;
            Play("thunder");
            // The fade-in isn't awaited and runs inside the half second, so a round takes about 3
            // + 0.5 + 1 = 4.5 seconds.
            bolt->FadeIn(0.05f);
            co_await Wait(0.5f);
            co_await bolt->FadeOut(1);
        }
    }

    void Frizz() {
        Play("electric");
        flash->Appear(0.2f);
        wig->SetPicture(wild);
        wig->size = {190, 190};
        wig->Punch(0.4f);
        man->SetFace("astonished-face");
    }

    Routine Conduct() {
        // The wig becomes his child before he goes home, and is then seated on the crown.
        wig->SetParent(man);
        man->GoHome();
        wig->SeatOn(crown);
        man->SetFace("smiling-face-with-sunglasses");
        man->SetPose("cheer");
        co_await Wait(0.8f);
        Play("music");
        for (Node& player : orchestra) player.MoveBy({0, 45}, 0.25f, Ease::OutBack);
        Say(orchestra[2], "Good morning, Maestro!");
    }
};
LEVEL(Level726);
