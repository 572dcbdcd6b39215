/*
 * Two ways to play end here: the pot brought to the chief wins through Meet, while the chief
 * brought to the enemy just as he is gets laughed at and ends in Res. Meet is one chain of awaited
 * steps, so each part of the scene starts when the one before it is done.
 */
#include "game/levels/framework/Level.h"

// The pot, turned over, is a helmet with horns.
class Level959 : public LevelBase {
    PIECE(Node, pot, soup, hat, helmet, blue, meeting);
    PIECE(Person, chief, enemy);

    void Start() override {
        WhenBrought(pot, chief, [this] { Win(Meet()); });
        WhenBrought(chief, enemy, [this] { Show(); });
    }

    void Show() {
        Play("laugh");
        enemy->SetFace("face-with-tears-of-joy");
        Say(enemy, "Hee hee hee! Are those pink?");
        Res();
    }

    Routine Meet() {
        chief->GoHome();
        Play("pour");
        soup->Hide();
        co_await Wait(0.3f);
        co_await pot->SeatOn(hat, 0.5f);
        // From here the pot rides along with the chief, so it has to be seated on the hat before
        // he sets off.
        pot->SetParent(chief);
        chief->SetFace("smirking-face");
        Play("steps");
        co_await chief->MoveTo(meeting, 1);
        co_await Wait(0.6f);
        Play("plop");
        blue->Show();
        // Not awaited: the pot and the helmet rise together by the same 90 in the same 0.4
        // seconds.
        pot->MoveBy({0, 90}, 0.4f);
        co_await helmet->MoveBy({0, 90}, 0.4f);
        enemy->SetFace("flushed-face");
        Say(enemy, "Morning. Oh, you went for pink?");
    }
};
LEVEL(Level959);
