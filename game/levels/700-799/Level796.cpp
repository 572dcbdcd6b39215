/*
 * Raising the girl brings the sun back up, and lowering her again lets it set and wins. She rises
 * when the seat is pressed, when the boy sits down on it, or when she is put on a perch. Each way
 * has its own handler for coming down, and they end in Sink. up keeps a second lift from starting
 * on top of the first.
 */
#include "game/levels/framework/Level.h"

// Whoever is lifted sees over the dune, and whoever comes down again sees the sun set once more.
class Level796 : public LevelBase {
    PIECE(Node, bar, seat, cushion, sun, glow, clock, crest, sand);
    PIECES(Node, perches, 3);            // on the clock, on his shoulders, and on the dune
    PIECE(Person, girl, boy);
    static constexpr float tilt = 13, rise = 0.85f;
    const Vec2 high{0, 130}, day{0, 180};
    bool up = false, boySits = false, girlSits = false, seen = false;
    Vec2 ground;                         // where the boy stood

    void Start() override {
        WhenPressed(seat, [this] { if (!up) Tip(); });
        // Letting go before 2 seconds leads to Lower, later to the win.
        WhenHeld(seat, 2, [this] { seen = true; });
        WhenReleased(seat, [this] { if (!boySits && !girlSits) seen ? Win(Sink()) : Lower(); });
        WhenBrought(boy, seat, [this] { if (!up) Sit(); });
        WhenDropped(boy, [this] { if (boySits && !boy->Meets(seat) && boy->Meets(sand)) Win(Sink()); });
        WhenBrought(girl, Pieces{clock, boy, crest}, [this](int place) { if (!up) Climb(perches[place]); });
        // With the boy seated she hangs at her home plus high; dropped more than 60 from there,
        // she has climbed down.
        WhenDropped(girl, [this] { if (boySits && Distance(girl->position, girl->Home() + high) > 60) Win(Sink()); });
        WhenApart(girl, perches, [this] { if (girlSits) Win(Sink()); });
    }

    void Rise() {
        up = true;
        Play("wow");
        sun->MoveBy(day, rise);
        glow->FadeTo(1, rise);
        girl->SetFace("star-struck");
        Say(girl, "There it is again!");
        // She may be down again by the time the 4 seconds are over.
        After(4, [this] { if (up && !IsOver()) Say(girl, "But now it won't go down!"); });
    }

    void Tip() {
        bar->TurnTo(tilt, rise);
        girl->MoveBy(high, rise);
        Rise();
    }

    Routine Sit() {
        Lock hands(boy, girl, seat);
        // He is still in the player's hand when this starts, and dragging would fight the moves.
        boy->LetGo();
        Tip();
        co_await boy->MoveTo(cushion, 0.2f);
        co_await boy->MoveBy(-high, rise);
        ground = boy->Home();
        // The seat becomes his home while he sits, and Sink needs ground to send him back to the
        // sand.
        boy->SetHome(boy->position);
        // Set last, so the handlers for getting down stay quiet while he is still sitting down.
        boySits = true;
    }

    Routine Climb(Node& perch) {
        Lock hands(boy, girl, seat);
        girl->LetGo();
        Rise();
        co_await girl->MoveTo(perch, rise);
        girlSits = true;
    }

    // Let go too soon, the seat only shows that it helps.
    void Lower() {
        up = false;
        bar->TurnTo(-tilt, rise);
        girl->GoHome();
        sun->GoHome();
        glow->FadeTo(0.2f, rise);
        Say(girl, "Just a little longer!");
    }

    Routine Sink() {
        bar->TurnTo(-tilt, rise);
        girl->GoHome();
        if (boySits) boy->SetHome(ground);
        boy->GoHome();
        Say(girl, "Oooh!");
        Play("magic");
        co_await sun->MoveBy(-day, 2.5f, Ease::InOutSine);
    }
};
LEVEL(Level796);
