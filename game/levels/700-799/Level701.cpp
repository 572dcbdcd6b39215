/*
 * Bringing the lead to the shark wins, and the rest is one long scene: it gets a collar, is
 * whistled out, and the children jump in.
 */
#include "game/levels/framework/Level.h"

// Whoever is on a lead is a dog.
class Level701 : public LevelBase {
    PIECE(Node, lead, shark, collar, dog, fence);
    PIECE(Person, attendant);
    PIECES(Person, children, 3);
    PIECES(Node, splashes, 3);

    void Start() override {
        WhenBrought(lead, shark, [this] { Win(Whistle()); });
    }

    Routine Whistle() {
        shark->LetGo();
        lead->Hide();
        collar->Show();
        Play("zip");
        co_await Wait(0.6f);
        Play("whistle");
        attendant->SetPose("point");
        attendant->SetFace("angry-face");
        Say(attendant, "Peep! No dogs!");
        co_await Wait(1.2f);
        shark->MoveTo(fence, 1.2f);
        // Shorter than the shark's 1.2 seconds, so the first child sets off just before it reaches
        // the fence.
        co_await Wait(1);
        dog->SetMood("happy");
        for (int i = 0; i < children.size(); i++) {
            children[i].SetPose("jump");
            children[i].SetFace("grinning-face");
            // Each jump is awaited, so they go in one by one, child i at splash i.
            co_await children[i].JumpTo(splashes[i].position, 120, 0.5f);
            Play("splash");
        }
    }
};
LEVEL(Level701);
