#include "game/levels/framework/Level.h"

// The flute player has slipped into the tuba. It is emptied like a boot, one bend after the other.
class Level208 : public LevelBase {
    PIECE(Node, tuba, bulgeLow, bulgeInBend, everybody);
    PIECE(Person, player);

    void Start() override {
        WhenTurned(Device::Pose::LandscapeRight, [this] { if (bulgeLow->IsShown()) Slide(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { if (bulgeInBend->IsShown()) Empty(); });
    }

    void Slide() {
        Play("slide");
        bulgeLow->ReplaceWith(bulgeInBend);
        bulgeInBend->Punch(0.3f);
    }

    void Empty() {
        Win(2.5f);
        Play("plop");
        bulgeInBend->Hide();
        everybody->PopIn(0.5f);
        player->SetFace("astonished-face");
    }
};
LEVEL(Level208);
