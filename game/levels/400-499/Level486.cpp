#include "game/levels/framework/Level.h"

// Below each hat shines a bald head, and a gentleman takes his hat off to a lady.
class Level486 : public LevelBase {
    PIECES(Person, men, 3);
    PIECES(Node, hats, 3);
    PIECES(Node, lights, 3);
    PIECES(Node, glints, 3);
    PIECES(Person, ladies, 3);
    PIECE(Node, moon, cloud, rain, plane, runway, grandmasHat);
    bool isBare[3] = {};

    void Start() override {
        for (int i = 0; i < men.size(); i++) {
            WhenTapped(ladies[i], [this, i] { Greet(ladies[i], i); });
            WhenTaken(hats[i], [this, i] { lights[i].Show(); });
            WhenHome(hats[i], [this, i] { lights[i].SetShown(isBare[i]); });
            WhenBrought(ladies, men[i], [&, this, i](Node& lady) { if (!isBare[i]) Greet(lady, i); });
        }
        WhenTapped(cloud, [this] { Rain(); });
        WhenTaken(moon, [this] { for (Node& glint : glints) glint.Appear(1); });
    }

    void Greet(Node& lady, int man) {
        Say(lady, isBare[man] ? "Good night!" : "Good evening!");
        Uncover(man, !isBare[man]);
        if (isBare[0] && isBare[1] && isBare[2]) Win(Land());
    }

    void Uncover(int man, bool bare) {
        isBare[man] = bare;
        Play(bare ? "sparkle" : "plop");
        lights[man].SetShown(bare);
        SetDraggable(hats[man], !bare);
        hats[man].MoveTo(hats[man].Home() + (bare ? Vec2{70, -70} : Vec2{}), 0.3f);
    }

    void Rain() {
        Play("rain");
        rain->Appear(1.5f);
        for (int i = 0; i < men.size(); i++) if (isBare[i]) Uncover(i, false);
    }

    Routine Land() {
        co_await Wait(1);
        Play("plane");
        plane->TurnTo(0, 1.6f);
        co_await plane->MoveTo(runway, 1.8f, Ease::InOutSine);
        Play("bounce");
        co_await plane->Nudge({0, 20}, 0.3f);
        grandmasHat->MoveBy({30, 50}, 0.3f);
        Say(plane, "Good evening, gentlemen!");
    }
};
LEVEL(Level486);
