#include "game/levels/framework/Level.h"

// She compares the picture with her mirror, so that's what has to change.
class Level175_Stone : public LevelBase {
    PIECE(Node, stone, windowNormal, windowBroke);
    PIECE(Person, lady, painter);

    void Start() override {
        WhenBrought(stone, windowNormal, [this] { Win(Break()); });
    }

    Routine Break() {
        Play("glass");
        stone->Vanish();
        windowNormal->ReplaceWith(windowBroke);
        windowBroke->Shake(10);
        lady->SetFace("astonished-face");
        co_await Wait(0.8f);
        Say(lady, "It's me!");
        lady->SetFace("star-struck");
        painter->SetFace("smirking-face");
    }
};
LEVEL(Level175_Stone);
