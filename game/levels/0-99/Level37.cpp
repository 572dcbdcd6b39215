/*
 * Pressing the nose starts the heartbeat and a fade of the red that lasts as long as the hold
 * needed to win. Letting go calls Tickle, which puts sound and colour back for the next try, and a
 * full hold wins with Calm.
 */
#include "game/levels/framework/Level.h"

// A finger under the nose stops a sneeze, and the only free one is the player's.
class Level37 : public LevelBase {
    PIECE(Node, nose, red, cake);
    PIECE(Person, waiter, bride);
    static constexpr float seconds = 2;

    void Start() override {
        WhenPressed(nose, [this] {
            Loop("heartbeat");
            red->FadeTo(0, seconds, Ease::Linear);
        });
        WhenReleased(nose, [this] { Tickle(); });
        WhenHeld(nose, seconds, [this] { Win(Calm()); });
        WhenTapped(cake, [this] { Lean(); });
    }

    void Tickle() {
        StopSounds();
        // The fade has to be ended before the opacity is set, or it would go on from there and
        // pull the red down again.
        red->KillTweens();
        red->opacity = 1;
        Say(waiter, "It was working! Don't let ... aaah ...");
    }

    Routine Lean() {
        Lock lock(cake);
        Play("scream");
        co_await cake->TurnTo(-9, 0.4f);
        co_await cake->TurnTo(0, 0.4f);
    }

    Routine Calm() {
        StopSounds();
        waiter->SetFace("relieved-face");
        Say(waiter, "... aah. Oh. Gone.");
        co_await Wait(2);
        bride->SetFace("sneezing-face");
        Say(bride, "Aah ...");
    }
};
LEVEL(Level37);
