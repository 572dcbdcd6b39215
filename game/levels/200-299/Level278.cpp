#include "game/levels/framework/Level.h"

// They're all asleep in the drawers. Turned on its side, the cabinet opens by itself.
class Level278 : public LevelBase {
    PIECES(Node, drawers, 5);
    PIECE(Node, cabinet);
    PIECE(Person, boss);
    static constexpr float speed = 600, delay = 0.1f;

    void Start() override {
        WhenTurned(Device::Pose::LandscapeRight, [this] { Open(); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Bump(); });
    }

    void Bump() {
        Play("boom");
        cabinet->Shake(12);
        Say(cabinet, "Ow!");
    }

    Routine Open() {
        Win(3);
        Play("slide");
        boss->SetFace("astonished-face");
        for (Node& drawer : drawers) {
            Play("snore");
            drawer.MoveXTo(5000, 5000 / speed, Ease::Linear);
            co_await Wait(delay);
        }
    }
};
LEVEL(Level278);
