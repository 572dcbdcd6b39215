#include "game/levels/framework/Level.h"

// Lightning does a conductor's hair.
class Level726 : public LevelBase {
    PIECE(Node, wig, cloud, flash, crown);
    PIECE(Person, man);
    PIECES(Node, orchestra, 6);
    PICTURE(wild);
    bool isWorn = false;

    void Start() override {
        WhenBrought(wig, man, [this] { PutOn(); });
        WhenBrought(cloud, Pieces{wig, man}, [&, this](Node& below) { Strike(below); });
    }

    Routine PutOn() {
        if (wig->Shows(wild)) co_return Win(Conduct());
        isWorn = true;
        Lock lock(man, cloud);
        Play("pop");
        co_await man->GoHome();
        co_await wig->SeatOn(crown);
        wig->SetParent(man);
        Say(orchestra[2], "Good morning, Grandma!");
    }

    Routine Strike(Node& below) {
        Lock lock(wig, man, cloud);
        Play("wind");
        man->GoHome();
        co_await cloud->MoveTo(below.Place() + Vec2{0, 260}, 0.3f);
        Play("thunder");
        flash->Appear(0.2f);
        cloud->Nudge({0, -70});
        if (isWorn || &below == &wig.Get()) {
            Play("electric");
            wig->SetPicture(wild);
            wig->size = {190, 190};
            wig->Punch(0.4f);
            man->SetFace("astonished-face");
        } else {
            Say(man, "Ouch! And there's nothing to stand on end.");
        }
        co_await Wait(0.8f);
        cloud->GoHome();
        if (isWorn && wig->Shows(wild)) Win(Conduct());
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
