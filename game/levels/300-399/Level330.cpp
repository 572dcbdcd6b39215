#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Who can sleep standing up? With the phone on its side they lie down, those on their backs at least.
class Level330 : public LevelBase {
    PIECE(Label, question);
    PIECE(Node, baby, top, bottom);
    VALUE(std::string, awake);
    int catchReq = 5;

    void Start() override {
        Ask(question, catchReq);
        Fly();
    }

    Routine Fly() {
        while (!IsOver()) {
            Send(Random(2));
            co_await Wait(Random(0.5f, 1.5f));
        }
    }

    void Send(bool rises) {
        Node& next = baby->Copy(rises ? "rising" : "falling");
        const Node &from = rises ? bottom : top, &to = rises ? top : bottom;
        next.position = {Random(-250.f, 250.f), from.position.y};
        next.scale.x = rises ? -1 : 1;
        next.Show();
        WhenPressed(next, [=, this, &next] { Tap(next, rises); });
        next.MoveYTo(to.position.y, 7, Ease::Linear).Then([&next] { next.Destroy(); });
    }

    void Tap(Node& tapped, bool rises) {
        bool sleeps = rises && GetScene().engine.device.GetPose() == Device::Pose::LandscapeRight;
        catchReq += sleeps ? -1 : 1;
        Play(sleeps ? "snore" : "babyLaugh");
        Node* blanket = tapped.Find("blanket");
        blanket->SetShown(sleeps);
        if (!sleeps) Say(tapped, awake);
        tapped.SetTouchable(false);
        Ask(question, catchReq);
        if (catchReq == 0) Win();
    }
};
LEVEL(Level330);
