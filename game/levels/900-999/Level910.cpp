/*
 * Runs a tram across the screen again and again until a touch halts it, then lets the men in
 * through its open door. Drive, Stop and Open change the state, and Knock answers when the closed
 * door stands at a man. The third man aboard wins and starts the last ride.
 */
#include "game/levels/framework/Level.h"

// A tram without a driver stops wherever it is told to. And nobody gets in through a closed door.
class Level910 : public LevelBase {
    PIECE(Node, entry, exit, tram, door, doorway, seat);
    PIECES(Node, men, 3);
    PIECES(Node, snores, 3);
    bool moving = false, boarding = false;
    bool stopped = false;                // by the finger that is on it
    int aboard = 0;

    void Start() override {
        WhenTaken(tram, [this] {
            doorway->ReplaceWith(door);
            // Remembers whether this touch halted the tram, so that the tap from the same finger
            // doesn't drive it off again.
            stopped = moving;
            if (moving) Stop();
        });
        WhenDropped(tram, [this] { Knock(); });
        WhenTapped(tram, [this] { if (!boarding && !stopped) Drive(); });
        WhenTapped(door, [this] {
            // On a moving tram the first tap halts it, and a second one opens the door.
            if (!moving) return Open();
            Stop();
            Knock();
        });
        WhenMeet(doorway, men, [this](Node& man) { Board(man); });
    }

    Routine Drive() {
        Play("swish");
        doorway->ReplaceWith(door);
        moving = true;
        while (true) {
            co_await tram->MoveTo(exit, Speed{192});
            // With three aboard the tram stays at the exit instead of coming round again.
            if (!moving || aboard == men.size()) co_return;
            tram->position = entry->position;
        }
    }

    void Stop() {
        Play("snap");
        moving = false;
        tram->KillTweens();
    }

    // It stands in the right place, but shut.
    void Knock() {
        for (Node& man : men) {
            if (!door->Meets(man)) continue;
            Play("knock");
            Say(man, "Can you get the door?\nI'm holding my teddy.");
        }
    }

    void Open() {
        Play("snap");
        door->ReplaceWith(doorway);
    }

    Routine Board(Node& man) {
        Play("swish");
        // Keeps a tap from driving off while he is climbing in.
        boarding = true;
        man.Need<Collider>().SetOn(false);
        co_await man.MoveTo(seat, 0.4f, Ease::InOutSine);
        man.Hide();
        snores[aboard].PopIn();
        boarding = false;
        if (++aboard < men.size()) co_return;
        Win(1.6f);
        Say(tram, "Zzz ... does this one stop at my bed? ... zzz");
        doorway->ReplaceWith(door);
        co_await Wait(0.35f);
        Drive();
    }
};
LEVEL(Level910);
