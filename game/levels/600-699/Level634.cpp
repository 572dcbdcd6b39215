/*
 * Lets a joke be told dry or wet, and dipped decides whether Tell leads to FallFlat or Roar.
 * Dipping the joke in the lake or pouring lemonade over it both run Soak, which sets the flag at
 * once but shows the drops only after 2.5 seconds. Roar waits for those drops before the man
 * speaks.
 */
#include "game/levels/framework/Level.h"

// A joke that is too dry has to get wet.
class Level634 : public LevelBase {
    PIECE(Node, joke, lake, lemonade, drops, megaphone, mouth, bush, fish);
    PIECE(Person, man);
    PIECES(Person, listeners, 5);
    static constexpr float soaking = 2.5f;
    bool dipped = false;

    void Start() override {
        WhenBrought(lemonade, joke, [this] {
            Say(listeners[2], "Hee hee!");
            Soak("pour");
        });
        for (Person& dusty : listeners) dusty.SetColour("#d8cdbf");
        WhenBrought(joke, lake, [this] { Dip(); });
        WhenBrought(joke, listeners, [this] { Tell(); });
        WhenBrought(Pieces{megaphone, man}, joke, [this] { Tell(); });
        WhenBrought(man, lake, [this] {
            Play("splash");
            Say(man, "Now I'm wet. My joke isn't.");
        });
    }

    Routine Dip() {
        joke->MoveTo(lake, 0.2f);
        co_await Soak("splash");
        // Soak has been awaited, so the joke stays in the lake for the full soaking time.
        joke->GoHome();
    }

    Routine Soak(const char* sound) {
        Play(sound);
        // Set before the wait, so a joke told while it is still soaking wins and does not fall
        // flat.
        dipped = true;
        co_await Wait(soaking);
        drops->Show();
        Play("plop");
    }

    void Tell() { dipped ? Win(Roar()) : Res(FallFlat()); }

    Routine FallFlat() {
        megaphone->SeatOn(mouth);
        Say(man, "Ha. Ha.");
        co_await Wait(1);
        Say(listeners[2], "We get it. It's just so dry!");
        Play("wind");
        bush->Show();
        bush->TurnBy(900, 3, Ease::Linear);
        // The turn beside it takes the same three seconds at the same even pace, so the bush rolls
        // two and a half times on its way and stops turning when it arrives.
        co_await bush->MoveXTo(-520, 3, Ease::Linear);
    }

    // Who takes the megaphone too early has to wait a moment.
    Routine Roar() {
        megaphone->SeatOn(mouth);
        while (!drops->IsShown()) co_await Wait(0.1f);
        Say(man, "Glub! Glub, glub!");
        co_await Wait(1);
        Play("laugh");
        fish->Show();
        man->SetFace("grinning-face");
        for (Person& listener : listeners) {
            listener.SetFace("face-with-tears-of-joy");
            listener.Shake(6, 2);
        }
        co_await fish->JumpTo(lake->position, 160, 1);
        Play("splash");
    }
};
LEVEL(Level634);
