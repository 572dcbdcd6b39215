#include "game/levels/framework/Level.h"

// The picture goes on beyond its frame; two fingers make it small enough to see all of it.
class Level50 : public LevelBase {
    PIECE(Node, socks);

    void Start() override {
        WhenClicked(socks, [this] {
            Play("wow");
            socks->Punch(0.3f);
            Win(1);
        });
    }
};
LEVEL(Level50);
