#include "game/levels/framework/Level.h"

// The finished kite takes off, and the boy hasn't let go of it.
class RisingKite : public Script {
    PIECE(Person, boy);

    void Start() override {
        GetScene().root.Get<LevelBase>()->ended.Add([this](bool) { Rise(); });
    }

    void Rise() {
        Play("wind");
        boy->SetFace("face-screaming-in-fear");
        GetNode().ScaleTo(0.6f, 1.4f, Ease::InQuad);
        GetNode().MoveBy({0, 180}, 1.4f, Ease::InQuad);
    }
};
SCRIPT(RisingKite);
