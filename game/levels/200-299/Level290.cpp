/*
 * Tapping the remote, or bringing it to the tv or the father, ends up in Press, and the programme
 * on the screen is the only state. The first press finds football and changes it to boxing, which
 * scares him; the next finds football gone and wins with the cartoon. The crying repeats from the
 * start until Laugh stops it.
 */
#include "game/levels/framework/Level.h"

// It's the father who cries, at the football. The baby has the remote control.
class Level290 : public LevelBase {
    PIECE(Node, remote, tv, football, boxing, cartoon);
    PIECE(Person, father);
    Sound crying;

    void Start() override {
        crying = Repeat("cry", 4);
        WhenTapped(remote, [this] { Press(); });
        WhenBrought(remote, tv, [this] { Press(); });
        WhenBrought(remote, father, [this] { Press(); });
    }

    void Press() {
        Play("buttonClick");
        if (football->IsShown()) Fight();
        else Win(Laugh());
    }

    void Fight() {
        football->ReplaceWith(boxing);
        Play("punch");
        father->SetPose("scared");
        father->SetFace("fearful-face");
    }

    Routine Laugh() {
        boxing->ReplaceWith(cartoon);
        co_await Wait(0.5f);
        crying.Stop();
        Play("babyLaugh");
        father->SetPose("cheer");
        father->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level290);
