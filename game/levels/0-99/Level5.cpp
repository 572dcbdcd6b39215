/*
 * A tap on the moon wins with Land, which brings in the astronaut and then the six prints one by
 * one, 0.2 seconds each, before he speaks.
 */
#include "game/levels/framework/Level.h"

// Only the moon has ever been walked on.
class Level5 : public LevelBase {
    PIECE(Node, moon, astronaut);
    PIECES(Node, prints, 6);

    void Start() override {
        WhenTapped(moon, [this] { Win(Land()); });
    }

    Routine Land() {
        Play("pop");
        co_await astronaut->PopIn(0.5f);
        for (Node& print : prints) {
            Play("steps");
            co_await print.PopIn(0.2f);
        }
        Say(astronaut, "Oops. Have you just mopped?");
    }
};
LEVEL(Level5);
