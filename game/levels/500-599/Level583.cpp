/*
 * Finds a police car under a tablecloth. The flag covered decides what the key and the policeman
 * do: before Uncover they get a hint, afterwards bringing either of them to the car wins with
 * Drive.
 */
#include "game/levels/framework/Level.h"

// The car is under a cover, and two ladies are having tea on it.
class Level583 : public LevelBase {
    PIECE(Node, taxi, mini, car, body, cloth, teapot, cake, roof, boot, driver, key, burglar);
    PIECE(Person, policeman);
    PIECES(Node, ladies, 2);
    bool covered = true;

    void Start() override {
        WhenTapped(key, [this] { Beep(); });
        WhenSwiped(cloth, [this] { Uncover(); });
        WhenBrought(policeman, taxi, [this] { Refuse(policeman, taxi, "To your car? Where's that, then?"); });
        WhenBrought(policeman, mini, [this] { Refuse(policeman, mini, "Woof! (This one's taken.)"); });
        WhenTapped(Pieces{policeman, body}, [this] { covered ? Say(policeman, "It was here this morning!") : Beep(); });
        WhenBrought(Pieces{policeman, key}, body, [this] { Enter(); });
    }

    void Beep() {
        Play("horn");
        if (!covered) return Say(body, "Nee-naw!");
        // The horn gives the car away: what hops is the teapot on top of it.
        teapot->Nudge({0, 50});
        Say(teapot, "Beep-beep!");
    }

    void Enter() {
        if (covered) Say(ladies[0], "Cup of tea, officer?");
        else Win(Drive());
    }

    void Uncover() {
        // Cleared first, so that from now on a tap or a drop meets the car and not the tea table.
        covered = false;
        Play("swish");
        cloth->MoveBy({0, 500}, 0.6f);
        cloth->FadeOut(0.6f);
        // With the cloth gone, teapot and cake drop onto the roof and the boot.
        teapot->MoveTo(roof, 0.3f, Ease::InQuad);
        cake->MoveTo(boot, 0.3f, Ease::InQuad);
        // A policeman who is already standing there needn't be brought again.
        if (policeman->Meets(body)) Win(Drive());
        else Say(ladies[1], "Our table's got a siren!");
    }

    Routine Drive() {
        // He is swapped for the driver, who is part of the picture when the car leaves.
        policeman->Hide();
        driver->PopIn();
        Play("siren");
        Say(body, "Nee-naw!");
        co_await Wait(1);
        // The burglar appears when the car has gone, so this has to be waited for.
        co_await car->MoveXTo(-800, 1.2f, Ease::InQuad);
        burglar->PopIn();
        Say(burglar, "Just milk, please.");
        co_await Wait(1);
    }
};
LEVEL(Level583);
