/*
 * Knocks push a worm out of a head bit by bit, and once it is out it can be carried to the cage to
 * be fed. Taps, swipes, shaking, turning the phone and visits of the cage all go through Knock, so
 * the one counter tells how far the worm has come. The knock that fills the last bar starts
 * ComeOut, and Feed is the winning end of both ways.
 */
#include "game/levels/framework/Level.h"

// It's an earworm: out with it, like water out of an ear, and to somebody who likes worms.
class Level960 : public LevelBase {
    PIECE(Person, head);
    PIECE(Node, worm, free, cage, canary, beak, encore);
    PIECES(Node, bars, 4);               // of the song, one for each knock
    static constexpr float step = 26;
    int knocks = 0;

    void Start() override {
        SetDraggable(worm, false);
        for (Node& piece : Pieces{head, worm}) {
            WhenTapped(piece, [this] { Knock(); });
            WhenSwiped(piece, [this] { Knock(); });
        }
        WhenShaken([this] { Knock(); });
        // Either side position does all the knocks that are left at once. The loop ends because
        // each Knock adds one until IsOut.
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight})
            WhenTurned(side, [this] { while (!IsOut()) Knock(); });
        WhenBrought(worm, cage, [this] { if (IsOut()) Win(Feed()); });
        WhenBrought(cage, Pieces{head, worm}, [this] {
            // The cage's visit counts as the last knock: with three of four bars shown it wins
            // right away, with two it only pecks and makes them three.
            if (knocks + 1 >= bars.size()) Win(Feed());
            else Peck();
        });
    }

    // The counter is also the index of the next bar, so it must not go past the number of bars;
    // Knock returns early for that.
    bool IsOut() const { return knocks == bars.size(); }

    void Knock() {
        if (IsOut()) return;
        Play("knock");
        head->Shake(10);
        bars[knocks++].PopIn();
        worm->MoveBy({step, 4}, 0.2f);
        if (knocks == 1) Say(head, "Ouch! Something's moving in there!");
        if (IsOut()) ComeOut();
    }

    Routine ComeOut() {
        // Nobody can take the worm during its jump, and it becomes draggable when it has landed.
        Lock lock(worm);
        Play("pop");
        Say(head, "Ugh! Who's that?");
        worm->ToFront();
        co_await worm->JumpTo(free->position, 80, 0.4f);
        SetDraggable(worm, true);
    }

    // Each visit pulls it out as far as a knock.
    void Peck() {
        Knock();
        Say(head, "Nearly! It's holding on tight in there!");
    }

    Routine Feed() {
        co_await worm->MoveTo(beak, 0.25f);
        Play("swallow");
        worm->Vanish();
        for (Node& bar : bars) bar.Vanish();
        head->SetFace("sleeping-face");
        Say(head, "Ahhh. Peace and quiet!");
        co_await Wait(1.2f);
        Play("bird");
        encore->PopIn();
        Say(canary, "Hm, hm, hm-hm ...");
    }
};
LEVEL(Level960);
