#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

// Whoever the stroke passes gets up, so it has to wind its way between those who want to sleep.
class Level947 : public LevelBase {
    PIECE(Stroke, stroke);
    PIECES(Person, greens, 7);
    PIECES(Person, others, 9);
    int up = 0;                          // of the green ones

    void Start() override {
        for (Person& green : greens) WhenDrawn(green, [this, &green] { Wake(green); });
        for (Person& other : others) WhenDrawn(other, [this, &other] {
            GetUp(other, "angry-face");
            Res(0.45f);
        });
        WhenLifted([this] { LieDown(); });
    }

    void Step() override { stroke->SetPoints(Drawn()); }

    void Wake(Person& green) {
        if (green.angle == 0) return;
        GetUp(green, "grinning-face");
        if (++up == greens.size()) Win(1.2f);
    }

    void GetUp(Person& person, const char* face) {
        Play("snap");
        person.angle = 0;
        person.SetFace(face);
        person.Punch(0.12f, 0.25f);
    }

    void LieDown() {
        if (up > 0) Play("swish");
        up = 0;
        for (Person& green : greens) {
            green.angle = 90;
            green.SetFace("relieved-face");
        }
    }
};
LEVEL(Level947);
