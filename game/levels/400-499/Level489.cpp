#include "game/levels/framework/Level.h"

// A toy propeller looks just like a bow tie, once it's large enough.
class Level489 : public LevelBase {
    PIECE(Node, propeller, collar);
    PIECE(Person, man, steward);
    bool grows = false, large = false;

    void Start() override {
        WhenBrought(propeller, Pieces{collar, man}, [this] { large ? Win(TakeOff()) : Squint(); });
    }

    void Step() override {
        if (!grows && propeller->scale.x > 1.1f) {
            grows = true;
            Play("slide");
        }
        if (!large && propeller->scale.x > 2.8f) {
            large = true;
            Play("pop");
            propeller->Punch(0.2f);
        }
        if (large && !IsOver()) propeller->scale = {3, 3};
    }

    void Squint() {
        Refuse(propeller, steward, grows ? "Is that a butterfly?" : "Is that a fly? Pfff!");
        steward->SetFace("face-with-monocle", 2);
    }

    Routine TakeOff() {
        Play("snap");
        co_await propeller->SeatOn(collar);
        propeller->SetParent(man);
        steward->SetFace("smiling-face-with-smiling-eyes");
        Say(steward, "What a beautiful tie, sir!");
        co_await Wait(1.8f);
        Loop("plane");
        propeller->StartPlaying("spin", 1, 0.25f);
        man->SetFace("astonished-face");
        man->SetPose("hug");
        steward->SetFace("face-with-open-mouth");
        co_await man->MoveBy({0, 190}, 0.9f, Ease::InOutQuad);
        co_await man->MoveBy({1000, 60}, 2, Ease::InQuad);
    }
};
LEVEL(Level489);
