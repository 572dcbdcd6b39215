/*
 * The visor goes up, comes down and goes up again, and the dragon's face changes from howling to
 * staring to laughing. Which face is shown is the only record of progress: LookOut needs the
 * howling one, and Peekaboo, which wins, comes after it. Swipes and taps on the helmet lead to the
 * same two steps.
 */
#include "game/levels/framework/Level.h"

// What makes every baby laugh is peekaboo, and his visor plays it without hands.
class Level461 : public LevelBase {
    PIECE(Node, helmet, visor, dragon, howling, staring, laughing, bib, horse);
    PIECES(Node, paws, 2);
    PIECE(Person, knight);
    static constexpr float open = 74;            // so far up goes the visor

    void Start() override {
        Repeat("babyCry", 4);
        WhenSwiped(helmet, "up", [this] { if (howling->IsShown()) LookOut(); });
        WhenSwiped(helmet, "down", [this] { if (staring->IsShown()) Win(Peekaboo()); });
        WhenTapped(Pieces{dragon, bib}, [this] { Babble(); });
        WhenTapped(helmet, [this] {
            if (howling->IsShown()) LookOut();
            else Win(Peekaboo());
        });
    }

    void Babble() {
        bool howls = howling->IsShown();
        Play(howls ? "babyCry" : "hmm");
        Say(dragon, howls ? "WAAAH! Man no face!" : "Man there! Man gone?");
    }

    void LookOut() {
        StopSounds();
        Play("slide");
        // The move is relative, so it has to start from the closed visor. Peekaboo sends the visor
        // home before it opens by the same 74 again.
        visor->MoveBy({0, open}, 0.2f);
        howling->ReplaceWith(staring);
        Say(dragon, "Ooh! Face!");
    }

    Routine Peekaboo() {
        Play("snap");
        visor->GoHome();
        co_await Wait(0.6f);
        Say(dragon, "All gone!");
        co_await bib->ScaleTo(Vec2{1, -0.3f}, 0.4f);
        co_await Wait(0.8f);
        // This isn't awaited, so the bib unfolds while the visor is already going up.
        bib->ScaleTo(Vec2{1, 1}, 0.3f);
        Play("slide");
        co_await visor->MoveBy({0, open}, 0.15f);
        Say(knight, "Boo!");
        co_await Wait(0.4f);
        Play("babyLaugh");
        staring->ReplaceWith(laughing);
        co_await Clap();
    }

    Routine Clap() {
        // Paw 0 goes to -38 and paw 1 to 38, either side of the middle.
        for (int i : {0, 1}) paws[i].MoveTo(Vec2{i ? 38.f : -38.f, -60}, 0.3f);
        co_await Wait(0.3f);
        Play("clap");
        for (int i : {0, 1}) paws[i].StartPlaying("shake", i ? 24.f : -24.f, 0.4f);
        Play("horse");
        co_await horse->MoveXTo(1000, 1.4f, Ease::InQuad);
    }
};
LEVEL(Level461);
