/*
 * All four aunts lean towards the feather wherever it goes, the robot included, so only tickling
 * tells them apart. Step sets their positions anew from their homes.
 */
#include "game/levels/framework/Level.h"

// Only the aunt that he built isn't ticklish.
class Level326 : public LevelBase {
    PIECES(Person, aunts, 4);
    PIECE(Node, feather);
    PIECE(Person, inventor);
    static constexpr int robot = 0;
    static constexpr float lean = 10;

    void Start() override {
        for (Person& aunt : aunts) {
            aunt.SetHome(aunt.position);
            // The reference points into aunts itself, so comparing addresses is enough to know the
            // robot.
            WhenBrought(feather, aunt, [this, &aunt] { &aunt == &aunts[robot] ? GiveAway() : Giggle(aunt); });
        }
    }

    void Step() override {
        for (Person& aunt : aunts) {
            Vec2 way = feather->position - aunt.Home();
            // Shortens the way to a length of 10: a feather 30 right and 40 up is 50 away, which
            // gives a lean of 6 and 8.
            aunt.position = aunt.Home() + way * (lean / Length(way));
        }
    }

    void Giggle(Person& aunt) {
        Play("laugh");
        aunt.SetFace("rolling-on-the-floor-laughing");
        aunt.Shake(8, 1);
    }

    void GiveAway() {
        Win(2.5f);
        Play("robot");
        aunts[robot].SetFace("pensive-face");
        inventor->SetPose("cheer");
        Say(aunts[robot], "I don't get it.");
    }
};
LEVEL(Level326);
