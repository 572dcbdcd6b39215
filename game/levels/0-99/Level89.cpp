/*
 * Wins when the cow is brought to the rod or to the astronaut, both of which start the same Bite.
 * The tins just hop when tapped and have no part in the solution. Bite awaits the cow's way to the
 * hook and the saucer's approach before the line snaps.
 */
#include "game/levels/framework/Level.h"

// Flying saucers have always come for cows.
class Level89 : public LevelBase {
    PIECE(Node, cow, rod, hook, astronaut, saucer, above, shore);
    PIECES(Node, tins, 3);
    PIECES(Node, aliens, 2);

    void Start() override {
        WhenBrought(cow, rod, [this] { Win(Bite()); });
        WhenBrought(cow, astronaut, [this] { Win(Bite()); });
        WhenTapped(tins, [](Node& tin) { tin.Nudge({0, 60}, 2); });
    }

    Routine Bite() {
        rod->GoHome();
        co_await Wait(0.3f);
        co_await cow->SeatOn(hook);
        Play("cow");
        saucer->ToFront();
        co_await saucer->MoveTo(above, 0.8f);
        Play("snap");
        saucer->Shake(20);
        Say(astronaut, "I've got a bite! A really big one!");
        co_await Wait(1);
        // Not awaited, so the cow lands while the aliens are already appearing.
        cow->MoveTo(shore, 0.5f);
        Play("talk");
        for (Node& alien : aliens) alien.PopIn();
        Say(aliens[0], "Your Majesty! At last!");
    }
};
LEVEL(Level89);
