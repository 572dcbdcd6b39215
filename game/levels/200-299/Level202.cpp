/*
 * The pose of the phone decides whether the tower stands, and the prince climbs ring by ring,
 * tapped or carried. climbed is the number of rings he has reached and so the index of the next
 * one. The last ring leads to Arrive(), which wins or fails by whether the tower stands at that
 * moment.
 */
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
        WhenTapped(rings, [this](int i) { Climb(i); });
        WhenBrought(prince, rings, [this](int i) { Climb(i); });
        WhenDropped(prince, [this] { HoldOn(); });
        WhenSwiped(roof, "up", [this] { Heave(); });
    }

    void Turn(Device::Pose pose) {
        Play("boom");
        // Each turn sets this afresh, but climbed stays. The prince takes up the matching pose
        // with the next HoldOn().
        stands = pose == Device::Pose::LandscapeLeft;
        for (Person& one : People{prince, princess}) one.TurnTo(Device::TiltOf(pose), 0.5f);
        princess->SetFace(pose == Device::Pose::LandscapeRight ? "face-screaming-in-fear" : "unamused-face");
    }

    void Climb(int ring) {
        // With climbed at 2, ring 1 is ignored, ring 3 is too far and fails, and ring 2 brings him
        // to 3.
        if (ring < climbed) return;
        if (ring > climbed) {
            Say(prince, "One at a time! My arms are only this long!");
            return Res();
        }
        Play("buttonClick");
        climbed++;
        // Has to follow the count, as HoldOn() goes by climbed.
        HoldOn();
        if (climbed == rings.size()) Arrive();
    }

    // On to the ring that he has reached.
    Tween HoldOn() {
        // Without a ring the index below would be -1.
        if (climbed == 0) return prince->GoHome();
        prince->SetPose(stands ? "hang" : "walk");
        return prince->MoveTo(rings[climbed - 1].Place() - Vec2{stands ? 80.f : 0.f, 0}, 0.3f);
    }

    void Arrive() {
        if (!stands) {
            Say(princess, "That doesn't count!");
            return Res();
        }
        Win(2);
        Play("kiss");
        princess->SetFace("smiling-face-with-heart-eyes");
        prince->SetFace("face-exhaling");
        heart->PopIn();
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
