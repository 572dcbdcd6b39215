/*
 * Opens the three shutters of a painting until daylight wakes the sleepers. The counter open is
 * also the index of the next closed shutter, shared by Open and Rattle. A swipe opens one, rubbing
 * opens the rest, and the third wins with Wake. Tapping and the torch only give hints.
 */
#include "game/levels/framework/Level.h"

// The picture isn't of the night: it's noon, and they have closed the shutters.
class Level549 : public LevelBase {
    PIECE(Node, painting, dark, torch, glow, dog);
    PIECES(Node, shutters, 3);
    PIECES(Node, light, 3);
    PIECES(Node, gaps, 3);                       // beside the shutters
    PIECES(Person, sleepers, 4);
    PIECE(Person, guard, painter);
    int open = 0;

    void Start() override {
        WhenTapped(painting, [this] { Rattle(); });
        WhenSwiped(painting, [this] { Open(); });
        // Relies on IsOver turning true with the win in Open; otherwise open would run past the
        // last shutter.
        WhenRubbed(painting, 0.8f, [this] { while (!IsOver()) Open(); });
        WhenBrought(torch, painting, [this] { Shine(); });
    }

    // For a moment the sun looks in.
    void Rattle() {
        Play("knock");
        Say(painting, "Shhh! It's night in there.");
        Node& gap = gaps[open];
        // Widens to 7 and shrinks back. The gap is an element of gaps, so the reference still
        // holds when the second part runs later.
        gap.ScaleTo(Vec2{7, 1}, 0.3f).Then([&gap] { gap.ScaleTo(1, 0.2f); });
    }

    void Open() {
        Play("door");
        shutters[open].ScaleTo(Vec2{0.15f, 1}, 0.4f);
        light[open].FadeIn(0.4f);
        dark->FadeTo(dark->opacity - 0.3f, 0.4f);
        if (++open == 2) dog->SetMood("surprised", 1.5f);
        if (open == shutters.size()) Win(Wake());
    }

    // One of them turns over.
    void Shine() {
        SendHome(torch);
        Play("switch");
        glow->Appear(1.2f);
        sleepers[1].Nudge({16, 0}, 0.8f);
        Say(sleepers[1], "Mmm ... five more minutes.");
    }

    Routine Wake() {
        co_await Wait(0.6f);
        Play("yawn");
        for (Person& one : sleepers) one.SetFace("face-with-steam-from-nose");
        guard->SetFace("astonished-face");
        Say(sleepers[2], "Who let the sun in?");
        painter->SetPose("cheer");
    }
};
LEVEL(Level549);
