#include "game/levels/framework/Level.h"

// She puts her face on, word for word.
class Level8 : public LevelBase {
    PIECE(Node, nose, eye, ear, nosePlace, eyePlace, earPlace, mouth);
    PICTURE(smile);
    int missing = 3;

    void Start() override {
        WhenBrought(nose, nosePlace, [this] { Put(nose, nosePlace); });
        WhenBrought(eye, eyePlace, [this] { Put(eye, eyePlace); });
        WhenBrought(ear, earPlace, [this] { Put(ear, earPlace); });
    }

    void Put(Node& part, Node& place) {
        Play("snap");
        part.SeatOn(place);
        if (--missing > 0) return;
        mouth->SetPicture(smile);
        Win(0.5f);
    }
};
LEVEL(Level8);
