/*
 * The girl wins when she is brought to the bump while the father is off it. isFatherAway follows
 * him as he meets and leaves the bump, and also decides who answers a tap on the rug. Guess() runs
 * alongside until the level is over.
 */
#include "game/levels/framework/Level.h"

// No present is safe from a child, and Dad is standing on it.
class Level218 : public LevelBase {
    PIECE(Person, girl, father);
    PIECE(Node, rug, bump, hole, tricycle);
    // Starts as false, since he begins on top of the bump.
    bool isFatherAway = false;

    void Start() override {
        WhenMeet(father, bump, [this] { isFatherAway = false; });
        WhenApart(father, bump, [this] { isFatherAway = true; });
        WhenBrought(girl, bump, [this] { if (isFatherAway) Win(Find()); });
        WhenTapped(Pieces{rug, bump}, [this] { isFatherAway ? Say(girl, "Let me!") : Say(father, "I'm standing on it!"); });
        Guess();
    }

    Routine Guess() {
        while (!IsOver()) {
            co_await Wait(Random(0.5f, 2.5f));
            // She asks only while she is being carried.
            if (girl->IsHeld()) Say(girl, "Here?");
        }
    }

    Routine Find() {
        Play("wow");
        Say(girl, "HERE!");
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
        girl->MoveTo(bump->position + Vec2{-190, 110}, 0.3f);
        bump->ReplaceWith(hole);
        co_await tricycle->PopIn(0.5f);
        Play("bell");
        tricycle->Shake(8);
        father->SetFace("smiling-face-with-tear");
    }
};
LEVEL(Level218);
