/*
 * Steering the ship into any of the four edges wins and sends it over; the whirlpool merely spins
 * it and returns it home.
 */
#include "game/levels/framework/Level.h"

// The world ends where the picture ends, on every side.
class Level138 : public LevelBase {
    PIECES(Node, edges, 4);
    PIECES(Node, rims, 4);
    PIECE(Node, ship, whirlpool, finder, globe);

    void Start() override {
        WhenMeet(ship, edges, [this](int i) { Win(GoOver(i)); });
        WhenBrought(ship, whirlpool, [this] { Whirl(); });
    }

    Routine Whirl() {
        Lock lock(ship);
        Play("water");
        ship->TurnBy(360, 0.6f);
        co_await Wait(0.6f);
        co_await ship->GoHome();
        Say(ship, "Round and round. No edge!");
    }

    Routine GoOver(int edge) {
        Play("scream");
        // Stretches the edge's position to a length of 500, keeping its direction: (250, 0)
        // becomes (500, 0). An edge must not lie at the origin.
        Vec2 over = edges[edge].position * (500 / Length(edges[edge].position));
        co_await ship->MoveBy(over, 1, Ease::InQuad);
        Play("tada");
        // Rims are looked up by the edge's index, so both lists need the same order.
        finder->SetPlace(rims[edge].Place());
        finder->angle = rims[edge].angle;
        finder->PopIn();
        globe->MoveYTo(-900, 1, Ease::InQuad);
    }
};
LEVEL(Level138);
