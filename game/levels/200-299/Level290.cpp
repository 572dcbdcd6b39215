#include "game/levels/framework/Level.h"

// It's the father who cries, at the football. The baby has the remote control.
class Level290 : public LevelBase {
    PIECE(Node, remote, tv, football, boxing, cartoon);
    PIECE(Person, father);

    void Start() override {
        Play("cry");
        WhenClicked(remote, [this] { Press(); });
        WhenPut(remote, tv, [this] { Press(); });
        WhenPut(remote, father, [this] { Press(); });
    }

    void Press() {
        Play("buttonClick");
        if (football->IsShown()) Fight();
        else Laugh();
    }

    void Fight() {
        football->ReplaceWith(boxing);
        Play("punch");
        father->SetPose("scared");
        father->SetFace("fearful-face");
    }

    Routine Laugh() {
        Win(2);
        boxing->ReplaceWith(cartoon);
        co_await Wait(0.5f);
        Play("babyLaugh");
        father->SetPose("cheer");
        father->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level290);
