/*
 * Everything hangs on how long the leak is pressed. Pressing sends the boy off to the hut, letting
 * go brings him back, and a hold of 1.5 seconds wins through Plug.
 */
#include "game/levels/framework/Level.h"

// All he needs is somebody else's finger on the leak while he is away.
class Level435 : public LevelBase {
    PIECE(Node, leak, hut, jet, finger);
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
        // He may still be on his way home from the last try, and the two walks would pull against
        // each other.
        boy->KillTweens();
        boy->SetPose("run");
        boy->SetFace("grinning-face-with-sweat");
        // At 0.6 seconds he is inside well before the hold is long enough.
        boy->MoveTo(hut, 0.6f);
    }

    void ComeBack() {
        trickle.Stop();
        jet->Appear(0.4f);
        boy->KillTweens();
        boy->SetPose("wave");
        boy->SetFace("persevering-face");
        boy->GoHome();
        Say(boy, "Already? I'd only just got there!");
    }

    void Plug() {
        Win();
        trickle.Stop();
        Play("door");
        boy->Hide();
        finger->Show();
        Say(hut, "Aaaah ...");
    }
};
LEVEL(Level435);
