#include "game/levels/framework/Level.h"

// Lightning does a conductor's hair.
class Level726 : public LevelBase {
    PIECE(Node, wig, stand, window, bolt, flash, crown);
    PIECE(Person, man);
    PIECES(Node, orchestra, 6);
    PICTURE(wild);
    static constexpr float pause = 3;

    void Start() override {
        WhenBrought(wig, Pieces{stand, window}, [this] { Hang(); });
        WhenBrought(wig, man, [this] { if (wig->Shows(wild)) Win(Conduct()); else Try(); });
        Storm();
    }

    void Step() override {
        if (bolt->IsShown() && !wig->Shows(wild) && (wig->Meets(stand) || wig->Meets(bolt))) Charge();
    }

    Routine Storm() {
        while (true) {
            co_await Wait(pause);
            if (IsOver()) co_return;
            Play("thunder");
            flash->Appear(0.2f);
            bolt->opacity = 1;
            bolt->Show();
            stand->Shake(6);
            co_await Wait(0.5f);
            co_await bolt->FadeOut(1);
        }
    }

    void Hang() {
        if (wig->Shows(wild)) return;
        Play("snap");
        wig->SetHome(stand->position + Vec2{0, 110});
        SendHome(wig);
        Say(man, "Careful, that thing gets struck all the time!");
    }

    void Charge() {
        Play("electric");
        wig->SetPicture(wild);
        wig->size = {190, 190};
        wig->Punch(0.4f);
        man->SetFace("astonished-face");
    }

    Routine Try() {
        Lock lock(wig, man);
        Play("pop");
        wig->ToFront();
        co_await man->GoHome();
        co_await wig->SeatOn(crown);
        Say(orchestra[2], "Good morning, Grandma!");
        co_await Wait(1.6f);
        SetDraggable(wig, true);
        SendHome(wig);
    }

    Routine Conduct() {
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
