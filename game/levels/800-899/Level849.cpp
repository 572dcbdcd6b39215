/*
 * Bringing the sun down to the roofs or the bakery turns day into night, and night brings out the
 * moon. The moon is what wins, once it is brought to the breakfast things or the lady. Whether the
 * night piece is shown serves as the level's one state: SetSun and Call both ask it.
 */
#include "game/levels/framework/Level.h"

// The bakery works at night, and what rises over it then is thin, curved and golden.
class Level849 : public LevelBase {
    PIECE(Node, sun, moon, night, roofs, bakery, shutters, plate, jam, coffee, camera);
    PIECE(Person, lady);
    PIECES(Node, stars, 4);

    void Start() override {
        WhenTapped(sun, [this] { Say(lady, "Good morning! It's much too early."); });
        WhenBrought(sun, Pieces{roofs, bakery}, [this] { SetSun(); });
        WhenTapped(Pieces{shutters, bakery}, [this] { Call(); });
        WhenSwiped(shutters, [this] { Call(); });
        WhenBrought(plate, bakery, [this] { Call(); });
        WhenBrought(moon, Pieces{plate, jam, coffee, lady}, [this] { Win(Eat()); });
    }

    void Call() {
        Play("knock");
        shutters->Nudge({0, 20});
        Say(bakery, night->IsShown() ? "It's just coming out!" : "We only bake at night!");
    }

    Routine SetSun() {
        // Once night is shown, another drop of the sun changes nothing.
        if (night->IsShown()) co_return;
        Play("slide");
        sun->Vanish(0.6f);
        night->FadeIn(1);
        co_await Wait(0.6f);
        for (Node& star : stars) star.PopIn();
        Play("sparkle");
        moon->Show();
        // The home has to be set first, since GoHome on the next line travels to it.
        moon->SetHome({200, 220});
        co_await moon->GoHome();
    }

    Routine Eat() {
        co_await moon->MoveTo(plate, 0.3f);
        lady->SetFace("face-savoring-food");
        // Two bites: the moon shrinks to 0.7, then to 0.4 of full scale.
        for (float left : {0.7f, 0.4f}) {
            co_await Wait(0.5f);
            Play("eat");
            moon->ScaleTo(left, 0.2f);
        }
        Say(lady, "Crunch! Still warm.");
        co_await Wait(2);
        Say(camera, "And now the weather: dark.");
    }
};
LEVEL(Level849);
