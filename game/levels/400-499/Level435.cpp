#include "game/levels/framework/Level.h"

// All he needs is somebody else's finger on the leak while he is away.
class Level435 : public LevelBase {
    PIECE(Node, patch, leak, hut, jet, plunger);
    PIECE(Person, boy);
    static constexpr float longEnough = 1.5f;
    Sound trickle;

    void Start() override {
        WhenPressed(leak, [this] { Run(); });
        WhenReleased(leak, [this] { ComeBack(); });
        WhenHeld(leak, longEnough, [this] { Plug(); });
    }

    void Run() {
        trickle = Loop("water");
        boy->KillTweens();
        boy->SetPose("run");
        boy->SetFace("grinning-face-with-sweat");
        boy->MoveTo(hut, 0.6f);
    }

    void ComeBack() {
        trickle.Stop();
        jet->Appear(0.4f);
        boy->KillTweens();
        boy->SetPose("wave");
        boy->SetFace("persevering-face");
        boy->GoHome();
        Say(boy, "So soon? I'd only just got there!");
    }

    void Plug() {
        Win();
        trickle.Stop();
        Play("plop");
        patch->Hide();
        plunger->PopIn();
        boy->SetPose("cheer");
        boy->SetFace("relieved-face");
        boy->GoHome();
    }
};
LEVEL(Level435);
