#include "game/levels/framework/Level.h"

// She puts her face on, word for word.
class Level8 : public LevelBase {
    PIECE(Node, nose, eye, ear, middle, leftEye, leftEar, mouth);
    PICTURE(smile);
    int missing = 3;

    void Start() override {
        WhenBrought(nose, middle, [this] { Put(nose, middle); });
        WhenBrought(eye, leftEye, [this] { Put(eye, leftEye); });
        WhenBrought(ear, leftEar, [this] { Put(ear, leftEar); });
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
