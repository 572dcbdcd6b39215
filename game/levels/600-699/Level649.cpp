/*
 * Water turns the raisin into a monster, and the monster has to eat four ships. The jug on the
 * raisin or the plate, or either of those in the sea, leads to Grow. After that a ship is eaten
 * when the monster passes it or when it is brought to the monster, and the last one wins with
 * Burp.
 */
#include "game/levels/framework/Level.h"

// The monster is only dried. Water makes it huge, and hungry.
class Level649 : public LevelBase {
    PIECE(Node, raisin, plate, jug, monster, sea, club, snapped);
    PIECES(Node, ships, 4);
    PIECES(Node, parachutes, 4);
    PIECE(Person, viking);
    int eaten = 0;

    void Start() override {
        for (Node& dry : Pieces{raisin, plate}) {
            WhenBrought(jug, dry, [this] { Grow(); });
            WhenBrought(dry, sea, [this, &dry] {
                // In the sea the monster comes up where the dry thing was dropped. With the jug
                // its place isn't changed.
                monster->SetPlace(dry.Place());
                Grow();
            });
        }
        WhenBrought(club, raisin, [this] { Snap(); });
        WhenBrought(raisin, ships, [this](Node& ship) { Refuse(raisin, ship, "Ha ha ha! Is that a raisin?"); });
        WhenPasses(monster, ships, [this](Node& ship) { Eat(ship); });
        WhenBrought(ships, monster, [this](Node& ship) { Eat(ship); });
    }

    void Grow() {
        // Several pairs lead here, but it can grow only once.
        if (monster->IsShown()) return;
        SendHome(jug);
        Play("pour");
        raisin->Hide();
        plate->SetTouchable(false);
        monster->PopIn(0.6f);
        Play("lion");
        viking->SetFace("star-struck");
        Say(monster, "HUNGRY!");
    }

    void Snap() {
        club->ReplaceWith(snapped);
        Play("crack");
        Say(raisin, "Squeak!");
    }

    void Eat(Node& ship) {
        // Two triggers can name the same ship. One that no longer shows is skipped, or it would be
        // counted twice and the win would come too early.
        if (!ship.IsShown()) return;
        Play("swallow");
        ship.Vanish(0.2f);
        monster->Punch(0.1f);
        if (++eaten == ships.size()) Win(Burp());
        else Say(monster, "Gulp.");
    }

    Routine Burp() {
        co_await Wait(0.5f);
        Play("burp");
        Say(monster, "Burp!");
        for (Node& pirate : parachutes) {
            pirate.Show();
            pirate.MoveBy({0, -260}, 2.4f, Ease::Linear);
        }
        // This ends 0.2 seconds before the parachutes have finished their drift of 2.4.
        co_await Wait(2.2f);
    }
};
LEVEL(Level649);
