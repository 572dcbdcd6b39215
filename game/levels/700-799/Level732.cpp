/*
 * Wins when either whisker is brought to the conductor, who then uses it as his baton. Tapping the
 * cat gives the hint, as Purr makes the mice sit up for a moment. Tapping the whisker on her cheek
 * makes her sneeze it off. The baton merely rolls and never wins.
 */
#include "game/levels/framework/Level.h"

// Mice sit still for a cat, and for whoever has a hair of hers in his paw.
class Level732 : public LevelBase {
    PIECE(Node, conductor, paw, baton, cat);
    PIECES(Node, whiskers, 2);           // one on the floor, one still on her cheek
    PIECES(Node, orchestra, 5);
    static constexpr float wobble = 0.25f;

    void Start() override {
        WhenBrought(whiskers, conductor, [this](Node& whisker) { Win(Conduct(whisker)); });
        WhenTapped(baton, [this] { Roll(); });
        WhenTapped(cat, [this] { Purr(); });
        WhenTapped(whiskers[1], [this] { Sneeze(); });
    }

    Routine Roll() {
        Lock lock(baton);
        Play("roll");
        Say(conductor, "Ow! My foot!");
        co_await baton->Punch(0.1f, wobble);
    }

    // Shared by hint and ending: Purr passes 1 second and Conduct passes 0.
    void SitUp(float seconds) {
        for (Node& mouse : orchestra) {
            mouse.StopPlaying();
            mouse.SetMood("scared", seconds);
        }
    }

    void Purr() {
        Play("purr");
        SitUp(1);
        Say(conductor, "How does she do that?");
    }

    void Sneeze() {
        Play("sneeze");
        cat->Punch(0.1f);
        whiskers[1].JumpTo({40, -470}, 120, 0.6f);
    }

    Routine Conduct(Node& whisker) {
        whisker.SeatOn(paw);
        cat->Nudge({0, 8}, 1);
        SitUp(0);
        // The mice sit still for a second before the music begins.
        co_await Wait(1);
        Play("music");
        Say(conductor, "And now, very softly ...");
        // Each beat turns 30 degrees there and back, so the whisker ends at the angle it began
        // with. Awaiting both halves makes three beats last about 2.1 seconds.
        for (int beat = 0; beat < 3; beat++) {
            co_await whisker.TurnBy(-30, 0.35f);
            co_await whisker.TurnBy(30, 0.35f);
        }
    }
};
LEVEL(Level732);
