/*
 * Dresses the bear in two things and lets him past the door. Wear counts them in worn: the first
 * leads to Knock, the second wins with GoIn. Knock also answers a tap on the door or the bear
 * brought to it.
 */
#include "game/levels/framework/Level.h"

// Everybody knows Bob by his cap and his glasses, so whoever wears them is Bob.
class Level924 : public LevelBase {
    PIECE(Node, bear, cap, glasses, capPlace, glassesPlace, portraitBeard, door, hatch, inside);
    int worn = 0;

    void Start() override {
        WhenBrought(cap, bear, [this] { Wear(cap, capPlace); });
        WhenBrought(glasses, bear, [this] { Wear(glasses, glassesPlace); });
        WhenBrought(bear, door, [this] { Knock(); });
        WhenTapped(door, [this] { Knock(); });
    }

    Routine Knock() {
        Lock lock(door);
        Play("knock");
        hatch->Show();
        // Wear has counted by now, so the first piece already gets the doubtful answer.
        Say(hatch, worn ? "I know you! ... Don't I?" : "Staff only!");
        co_await Wait(1.6f);
        hatch->Hide();
    }

    void Wear(Node& piece, Node& place) {
        // A piece he already has on must not count twice, or the cap alone would win.
        if (bear->Find(piece.name)) return;
        Play("snap");
        piece.SetParent(bear);
        piece.SeatOn(place);
        if (++worn == 2) Win(GoIn());
        else Knock();
    }

    Routine GoIn() {
        co_await Wait(0.8f);
        Play("steps");
        portraitBeard->Vanish();
        co_await bear->MoveTo(inside, 1.4f, Ease::InOutSine);
        Play("door");
        hatch->Show();
        Say(hatch, "Morning, Bob!");
        co_await Wait(1.4f);
        door->FadeOut(0.4f);
        co_await bear->ScaleTo(0.8f, 0.5f);
    }
};
LEVEL(Level924);
