#include "game/levels/framework/Level.h"

// Half an 8 is a 3, and her bow saws through everything.
class Level680 : public LevelBase {
    PIECE(Node, bow, left, eight, drum);
    PIECE(Person, man, woman);
    bool sawn = false;

    void Start() override {
        SetDraggable(left, false);
        WhenPasses(bow, eight, [this] { if (!sawn) Saw(); });
        WhenDropped(left, [this] {
            Play("crack");
            Fall();
        });
        WhenApart(left, eight, [this] { Win(Pack()); });
    }

    // From top to bottom, however she holds it: from side to side it would be a 0.
    Routine Saw() {
        sawn = true;
        Lock lock(bow, left);
        bow->LetGo();
        bow->TurnTo(90, 0.2f);
        co_await bow->MoveTo(eight, 0.2f);
        Play("saw");
        for (float way : {70, -140, 140, -70}) co_await bow->MoveBy({0, way}, 0.25f);
        Play("crack");
        left->MoveBy({-14, 0}, 0.2f);
        left->TurnTo(7, 0.2f);
        Say(man, "Hey! My 8!");
        bow->TurnTo(0, 0.3f);
        co_await bow->GoHome();
        SetDraggable(left, true);
    }

    void Fall() { left->MoveYTo(-400, 0.6f, Ease::InQuad); }

    Routine Pack() {
        Fall();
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
