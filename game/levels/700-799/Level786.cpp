/*
 * The camel's middle is really luggage: tapping the buckle or swiping the middle swaps the two.
 * After that, a tap or swipe on the luggage takes out one thing at a time, and the third hands
 * Meet to Win. Humps and shaking just give a wobble or a complaint.
 */
#include "game/levels/framework/Level.h"

// Two humps have grown there. The third one is luggage.
class Level786 : public LevelBase {
    PIECE(Node, middle, buckle, luggage);
    PIECES(Node, humps, 2);
    PIECES(Node, things, 3);
    PIECES(Node, places, 3);
    PIECE(Person, woman, brother);
    // Index of the next thing and of its place, and so also the number already unpacked.
    int out = 0;

    void Start() override {
        buckle->StartPlaying("blink", 1, 3);
        WhenTapped(buckle, [this] { Open(); });
        WhenTapped(middle, [this] { Complain("Ouch!"); });
        WhenSwiped(middle, [this] { Open(); });
        WhenTapped(luggage, [this] { TakeOut(); });
        WhenSwiped(luggage, [this] { TakeOut(); });
        WhenTapped(humps, [this](Node& hump) { Wobble(hump); });
        WhenShaken([this] { Shake(); });
    }

    void Wobble(Node& hump) {
        Play("bounce");
        hump.Shake(10);
    }

    void Shake() {
        for (Node& hump : humps) Wobble(hump);
        // After Open the luggage stands there instead, and it has nothing to complain about.
        if (middle->IsShown()) Complain("Stop it!");
    }

    // Once it has spoken, the buckle stays in sight.
    void Complain(const std::string& text) {
        buckle->StopPlaying();
        Play("ouch");
        Say(middle, text);
    }

    void Open() {
        Play("zip");
        middle->ReplaceWith(luggage);
    }

    Routine TakeOut() {
        // out rises after the landing. Without the lock, a second tap during the flight would
        // fetch the same thing again.
        Lock lock(luggage);
        Node& thing = things[out];
        Play("swish");
        thing.PopIn(0.2f);
        co_await thing.JumpTo(places[out].position, 200, 0.6f);
        if (++out == things.size()) Win(Meet());
    }

    Routine Meet() {
        Play("pop");
        co_await brother->PopIn();
        woman->SetFace("astonished-face");
        Say(brother, "Shut the door, there's a draught!");
    }
};
LEVEL(Level786);
