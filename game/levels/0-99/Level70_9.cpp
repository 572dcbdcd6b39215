#include "game/levels/framework/Level.h"

// She can't move in above him. But the house can be turned.
class Level70_9 : public LevelBase {
    PIECE(Node, house, drums, drumOnHead, clogs, clogsOn);
    PIECE(Person, lady, drummer);
    static constexpr float push = 60;
    float before = 0, lies = 0;          // on which side, when the finger came and now
    Vec2 begin;

    void Start() override {
        WhenPressed(house, [this] {
            begin = house->Finger();
            before = lies;
        });
        WhenReleased(house, [this] { if (lies != 0) Say(lady, "Now we're next-door neighbours!"); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Win(Dance(0)); });
        Repeat("drum", 3);
    }

    void Step() override {
        if (!IsOver() && house->IsHeld() && Distance(begin, house->Finger()) > push) Push(house->Finger() - begin);
    }

    // Up and down lay it on its side. To the left or right, or on from its side, it goes right over.
    void Push(Vec2 way) {
        bool isLevel = std::abs(way.x) > std::abs(way.y);
        float side = before + (way.y > 0 ? 90.f : -90.f);
        if (isLevel || std::abs(side) == 180) return Win(Dance(way.x > 0 ? -180.f : 180.f));
        if (side == lies) return;
        Play("slide");
        house->TurnTo(side, 0.3f);
        lies = side;
    }

    Routine Dance(float turn) {
        StopSounds();
        Play("thunder");
        co_await house->TurnTo(turn, 0.8f);
        Play("crack");
        for (Node& piece : Pieces{lady, drummer, drums}) piece.TurnTo(180, 0.4f);
        for (Node& piece : Pieces{lady, drummer}) piece.MoveBy({0, 40}, 0.4f);
        drums->MoveBy({0, 130}, 0.4f);
        co_await Wait(0.5f);
        drumOnHead->PopIn();
        drummer->SetFace("face-with-spiral-eyes");
        clogs->Vanish();
        clogsOn->Show();
        lady->SetPose("cheer");
        lady->SetFace("grinning-squinting-face");
        Say(lady, "Clonk, clonk, clonk!");
        for (int step = 0; step < 5; step++) {
            Play("knock");
            co_await lady->Nudge({0, -26}, 0.35f);
        }
    }
};
LEVEL(Level70_9);
