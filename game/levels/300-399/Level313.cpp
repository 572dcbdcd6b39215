#include "game/levels/framework/Level.h"

// At noon the sun is right above him, and his shadow is a small round spot.
class Level313 : public LevelBase {
    PIECE(Node, spot, ground);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(spot, ground, [this] { Win(PutOn()); });
        WhenBrought(man, spot, [this] { Win(PutOn()); });
    }

    Routine PutOn() {
        Play("snap");
        SendHome(man);
        spot->StopPlaying();
        co_await spot->SeatOn(ground);
        man->SetFace("grinning-face");
        Play("steps");
        spot->MoveBy({70, 0}, 1);
        man->MoveBy({70, 0}, 1);
    }
};
LEVEL(Level313);
