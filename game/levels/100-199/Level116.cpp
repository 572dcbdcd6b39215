/*
 * Everybody is thrown into the air by a jolt of the ground, and the camera takes the picture. A
 * high drop of the elephant, a swipe up on the blanket and a shake all lead to Hop. It wins if the
 * tortoise is on the blanket with no finger on it; otherwise the same jump runs with a complaint.
 * The tortoise therefore has to be in place first.
 */
#include "game/levels/framework/Level.h"

// The tortoise needn't jump, if the ground does: the elephant is dropped beside the blanket.
class Level116 : public LevelBase {
    PIECE(Node, tortoise, gap, blanket, elephant, hare, chipmunk, camera, flash);
    static constexpr float highEnough = 100, fall = 0.3f, horizon = -100;

    void Start() override {
        WhenBrought(tortoise, blanket, [this] {
            Play("snap");
            tortoise->MoveTo(gap, 0.15f);
            Teach(blanket, "tap", "Hop! What about her?");
        });
        // Let go in the air, away from the blanket, it falls back to its home height. Below the
        // horizon it's on the ground already and stays.
        WhenDropped(tortoise, [this] { if (tortoise->position.y > horizon && !tortoise->Meets(blanket)) ComeDown(); });
        WhenSwiped(blanket, "up", [this] { Hop(); });
        WhenDropped(elephant, [this] { Drop(); });
        WhenShaken([this] { Hop(); });
        WhenTapped(camera, [this] { Snap(tortoise->IsHeld() ? "And whose finger is that?" : "Two in the air, one on the ground."); });
    }

    Routine ComeDown() {
        Play("fall");
        co_await tortoise->MoveYTo(tortoise->Home().y, 0.4f, Ease::InQuad);
        Play("boom");
        Say(tortoise, "Flying is easy. Staying up isn't.");
    }

    Routine Drop() {
        // Measured before GoHome moves the elephant and spoils the height. 150 above home is high,
        // exactly 100 isn't.
        bool high = elephant->position.y - elephant->Home().y > highEnough;
        elephant->GoHome();
        co_await Wait(fall);
        if (high) co_return Hop();
        Play("boom");
        elephant->Punch(0.2f);
        tortoise->Nudge({0, 25}, 0.3f);
        Say(tortoise, "Higher!");
    }

    void Hop() {
        if (!tortoise->IsHeld() && tortoise->Meets(blanket)) Win(Jump(""));
        else Jump("But she's not in the picture!");
    }

    // The text is taken by value because the routine sleeps before using it. The callers pass
    // temporary strings, and a reference would point to one that is gone after the wait.
    Routine Jump(std::string comment) {
        Play("boom");
        elephant->Punch(0.2f);
        tortoise->Nudge({0, 260}, 1.2f);
        for (Node& jumper : Pieces{hare, chipmunk}) jumper.Nudge({0, 150}, 1.2f);
        camera->Nudge({0, 90}, 1.2f);
        // The jumps last 1.2 seconds, so the picture at 0.5 is taken while they are all still up.
        co_await Wait(0.5f);
        Snap(comment);
    }

    void Snap(const std::string& comment) {
        Play("camera");
        flash->Show();
        flash->FadeOut(0.4f);
        // An empty comment marks the winning jump, where the hare has nothing to complain about.
        if (!comment.empty()) Say(hare, comment);
    }
};
LEVEL(Level116);
