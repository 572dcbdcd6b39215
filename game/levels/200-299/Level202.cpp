#include "game/levels/framework/Level.h"

// Nobody can lift the tower, but it stands when the phone lies on its left side.
class Level202 : public LevelBase {
    PIECE(Node, tower, roof, heart);
    PIECES(Node, rings, 5);
    PIECE(Person, prince, princess);
    bool stands = false;
    int climbed = 0;

    void Start() override {
        using enum Device::Pose;
        for (Device::Pose pose : {Portrait, UpsideDown, LandscapeLeft, LandscapeRight}) WhenTurned(pose, [this, pose] { Turn(pose); });
        for (int i = 0; i < rings.size(); i++) WhenTapped(rings[i], [this, i] { Climb(i); });
        WhenSwiped(roof, "up", [this] { Heave(); });
    }

    void Turn(Device::Pose pose) {
        Play("boom");
        stands = pose == Device::Pose::LandscapeLeft;
        for (Person& one : People{prince, princess}) one.TurnTo(Device::TiltOf(pose), 0.5f);
        princess->SetFace(pose == Device::Pose::LandscapeRight ? "face-screaming-in-fear" : "unamused-face");
    }

    void Climb(int ring) {
        if (ring < climbed) return;
        if (ring > climbed) return Fail(rings[ring]);
        Play("buttonClick");
        prince->SetPose(stands ? "hang" : "walk");
        prince->MoveTo(rings[ring].Place() - Vec2{stands ? 80.f : 0.f, 0}, 0.3f);
        if (++climbed == rings.size()) Arrive();
    }

    Routine Arrive() {
        bool climbs = stands;                    // turned later, it's too late
        if (climbs) Win(2);
        co_await Wait(0.4f);
        if (!climbs) {
            Say(princess, "That doesn't count!");
            Fail(princess);
            co_return;
        }
        Play("kiss");
        princess->SetFace("smiling-face-with-heart-eyes");
        prince->SetFace("face-exhaling");
        heart->PopIn();
    }

    void Fail(Node& at) {
        climbed = 0;
        Wrong(at);
        Play("slide");
        prince->SetPose("stand");
        prince->GoHome();
    }

    Routine Heave() {
        Lock lock(tower);
        co_await tower->TurnTo(7, 0.5f);
        co_await tower->TurnTo(0, 0.2f, Ease::InQuad);
        Play("boom");
        princess->Shake(6);
    }
};
LEVEL(Level202);
