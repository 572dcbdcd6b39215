#include "game/levels/framework/Level.h"

// The tortoise needn't jump, if the ground does: the elephant is dropped beside the blanket.
class Level116 : public LevelBase {
    PIECE(Node, tortoise, gap, elephant, hare, chipmunk, camera, flash);
    static constexpr float highEnough = 100, fall = 0.3f;
    bool inPicture = false;

    void Start() override {
        WhenBrought(tortoise, gap, [this] { Seat(); });
        WhenDropped(elephant, [this] { Drop(); });
        WhenTapped(camera, [this] { Snap("Two in the air, one on the ground."); });
    }

    void Seat() {
        inPicture = true;
        Play("plop");
        tortoise->SeatOn(gap);
    }

    Routine Drop() {
        bool high = elephant->position.y - elephant->Home().y > highEnough;
        if (high && inPicture) Win(2.5f);
        elephant->GoHome();
        co_await Wait(fall);
        Play("boom");
        elephant->Punch(0.2f);
        tortoise->Nudge({0, high ? 260.f : 25.f}, high ? 1.2f : 0.3f);
        if (!high) {
            Say(tortoise, "Higher!");
            co_return;
        }
        for (Node& jumper : Pieces{hare, chipmunk}) jumper.Nudge({0, 150}, 1.2f);
        camera->Nudge({0, 90}, 1.2f);
        co_await Wait(0.5f);
        Snap(inPicture ? "" : "Only she isn't in the picture!");
    }

    void Snap(const std::string& comment) {
        Play("camera");
        flash->Show();
        flash->FadeOut(0.4f);
        if (!comment.empty()) Say(hare, comment);
    }
};
LEVEL(Level116);
