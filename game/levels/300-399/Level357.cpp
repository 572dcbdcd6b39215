/*
 * A dropped bottle goes to LetGo, which picks Fall or Roll by its height over the floor. A fall
 * breaks the glass, and for the ship's bottle that means SetSail and the win. A rock dropped near
 * that bottle after a wide swing gets there too, while the other two bottles just spill and the
 * level goes on.
 */
#include "game/levels/framework/Level.h"

// There's glass all round them: only a fall sets them free.
class Level357 : public LevelBase {
    PIECES(Node, bottles, 3);            // a letter, lemonade, their ship
    PIECES(Node, shards, 3);
    PIECES(Node, rocks, 3);
    PIECE(Node, floor, ship, gull);
    static constexpr float highEnough = 85;      // above the sand
    static constexpr float swung = 60, hits = 120;       // so far from its place and so near the glass, a rock breaks it
    static constexpr int lemonade = 1, theirs = 2;

    void Start() override {
        WhenDropped(bottles, [this](int i) { LetGo(i); });
        WhenDropped(rocks, [this](Node& rock) {
            // Both tests are needed: a rock has to be more than 60 from its home and less than 120
            // from the glass, so a mere nudge beside the bottle breaks nothing.
            bool wasSwung = rock.FromHome() > swung;
            if (wasSwung && Distance(rock.position, bottles[theirs].position) < hits) SetSail();
        });
    }

    void LetGo(int i) {
        float height = bottles[i].position.y - floor->position.y;
        // At 100 the bottle falls, at 50 it rolls, and at 10 it stays where it was put. One let go
        // at -50 is rolled too, which brings it back up to the floor.
        if (height > highEnough) Fall(i);
        else if (std::abs(height) > 20) Roll(i);
    }

    Routine Fall(int i) {
        Lock lock(bottles[i]);
        co_await bottles[i].MoveYTo(floor->position.y, 0.5f, Ease::InQuad);
        if (i == theirs) SetSail();
        else Spill(i);
    }

    Routine Roll(int i) {
        Lock lock(bottles[i]);
        co_await bottles[i].MoveYTo(floor->position.y, 0.25f, Ease::InQuad);
        Play("knock");
        if (i == theirs) Say(bottles[i], "Call that a storm?");
    }

    void Break(int i) {
        Play("glass");
        // SetSail reads this position to place the ship, so it has to call Break first.
        shards[i].position = bottles[i].position;
        bottles[i].ReplaceWith(shards[i]);
    }

    void Spill(int i) {
        Break(i);
        if (i == lemonade) {
            Play("burp");
            Say(gull, "Slurp! ... Burp.");
        } else {
            Say(shards[i], "To the ship next door: you're in a bottle!");
        }
    }

    void SetSail() {
        // These 3 seconds are longer than the ship's voyage of 2.4 below.
        Win(3);
        Break(theirs);
        Play("horn");
        ship->position = shards[theirs].position;
        ship->PopIn(0.8f);
        ship->MoveTo(Vec2{60, 50}, 2.4f);
        Say(ship, "Land ahoy!");
    }
};
LEVEL(Level357);
