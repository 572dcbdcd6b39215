#include "game/levels/framework/Level.h"

// At noon the sun is right above him, and his shadow is a small round spot.
class Level313 : public LevelBase {
    PIECE(Node, spot, ground, longShadow, shadow, catShadow, bicycleShadow, thiefSpot);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(spot, man, [this] { Win(PutOn()); });
        WhenTapped(spot, [this] { Win(PutOn()); });
        for (Node& wrong : Pieces{longShadow, shadow, catShadow, bicycleShadow, thiefSpot})
            WhenTapped(wrong, [&, this] { LetAnswer(wrong.name); });
    }

    Routine PutOn() {
        Play("snap");
        SendHome(man);
        spot->StopPlaying();
        co_await spot->SeatOn(ground);
        man->ToFront();
        man->SetFace("grinning-face");
        Play("steps");
        spot->MoveBy({70, 0}, 1);
        man->MoveBy({70, 0}, 1);
    }
};
LEVEL(Level313);
