#include "game/levels/framework/Level.h"

// Half an 8 is a 3. The other half can be pulled off, or sawn off: her bow goes through everything.
class Level680 : public LevelBase {
    PIECE(Node, bow, left, eight, drum);
    PIECE(Person, man, woman);

    void Start() override {
        WhenBrought(bow, eight, [this] { Win(Saw()); });
        WhenApart(left, eight, [this] { Win(Pack()); });
    }

    // From top to bottom, however she holds it: from side to side it would be a 0.
    Routine Saw() {
        bow->LetGo();
        bow->TurnTo(90, 0.2f);
        co_await bow->MoveTo(eight, 0.2f);
        Play("saw");
        for (float way : {70, -140, 140, -70}) co_await bow->MoveBy({0, way}, 0.25f);
        bow->TurnTo(0, 0.3f);
        bow->GoHome();
        co_await Pack();
    }

    Routine Pack() {
        Play("crack");
        left->TurnBy(40, 0.6f);
        co_await left->MoveYTo(-400, 0.6f, Ease::InQuad);
        man->SetFace("astonished-face");
        Say(man, "Until ... 3?");
        co_await Wait(1.8f);
        Play("zip");
        drum->Vanish();
        woman->SetFace("relieved-face");
        woman->SetPose("cheer");
        Say(woman, "Nothing! How lovely!");
    }
};
LEVEL(Level680);
