/*
 * Keeps a rover driving to and fro until both moons are brought to rings. Taking a moon pauses the
 * rover's tweens, and dropping it or Return() sets them going again; back counts the moons and
 * ends the loop in Drive().
 */
#include "game/levels/framework/Level.h"

// The rover drives on the planet's moons.
class Level160 : public LevelBase {
    PIECES(Node, moons, 2);
    PIECES(Node, rings, 2);
    PIECE(Node, rover, sad, happy);
    static constexpr float road = 170, seconds = 3;
    int back = 0;

    void Start() override {
        WhenTaken(moons, [this] { rover->PauseTweens(); });
        WhenDropped(moons, [this] { rover->ResumeTweens(); });
        // A hidden ring has its moon already.
        WhenBrought(moons, rings, [this](Node& moon, Node& ring) { if (ring.IsShown()) Return(moon, ring); });
        Repeat("cry", 3);
        Drive();
    }

    Routine Drive() {
        for (float side = road; back < moons.size(); side = -side) co_await rover->MoveXTo(side, seconds, Ease::InOutSine);
    }

    void Return(Node& moon, Node& ring) {
        Play("snap");
        moon.SetParent(GetNode());
        moon.SeatOn(ring);
        ring.Hide();
        rover->ResumeTweens();
        // 14 and then 166 degrees make 180, where TurnTo() below ends up as well.
        rover->TurnBy(++back == 1 ? 14 : 166, 0.5f);
        if (back < moons.size()) return;
        Win(2);
        StopSounds();
        Play("wow");
        rover->KillTweens();
        rover->TurnTo(180, 0.5f);
        sad->ReplaceWith(happy);
    }
};
LEVEL(Level160);
