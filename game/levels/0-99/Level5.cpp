#include "game/levels/framework/Level.h"

// Only the moon has ever been walked on.
class Level5 : public LevelBase {
    PIECE(Node, moon, astronaut);

    void Start() override {
        WhenTapped(moon, [this] {
            Play("pop");
            astronaut->PopIn(0.5f);
            Win(2);
        });
    }
};
LEVEL(Level5);
