#include "game/levels/framework/Level.h"

// The mirror shows the other half of the shop, and more of it where it's pushed along.
class Level214 : public LevelBase {
    PIECE(Node, mirror, reflection, cat);
    PIECE(Person, lady);
    static constexpr float roll = 240;

    void Start() override {
        WhenTapped(cat, [this] { Find(); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { mirror->MoveXTo(-roll, 1); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { mirror->MoveXTo(roll, 1); });
    }

    void LateStep() override { reflection->SetPlace({}); }               // only the mirror moves

    void Find() {
        Win();
        Play("cat");
        lady->SetFace("smiling-face-with-hearts");
        lady->SetPose("wave");
    }
};
LEVEL(Level214);
