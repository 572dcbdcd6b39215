/*
 * Babies drift up or down, and the player has to put five to sleep. Fly keeps sending copies
 * through Send, which gives each a direction and a tap handler; Tap compares that direction with
 * the way the phone is held. Turning the phone changes moods through Yawn, but not the count.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Who can sleep standing up? With the phone on its side they lie down, those on their backs at least.
class Level330 : public LevelBase {
    PIECE(Label, question);
    PIECE(Node, baby, moon);
    VALUE(std::string, awake, prone);
    static constexpr float edge = 860, speed = 245;
    int catchReq = 5;

    void Start() override {
        Ask(question, catchReq);
        WhenTurned(Device::Pose::LandscapeRight, [this] { Yawn("rising"); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Yawn("falling"); });
        Fly();
    }

    void Yawn(const std::string& lying) {
        Play("yawn");
        for (Node* one : Named(lying)) one->SetMood("asleep", 1);
        Say(moon, "That's better! Now tuck them in.");
    }

    Routine Fly() {
        // The first three start between the edges, so there is something to tap at once.
        for (float height : {-300.f, 0.f, 300.f}) Send(Random(2), height);
        while (!IsOver()) {
            bool rises = Random(2);
            Send(rises, rises ? -edge : edge);
            co_await Wait(Random(0.5f, 1.5f));
        }
    }

    void Send(bool rises, float height) {
        Node& next = baby->Copy(rises ? "rising" : "falling");
        next.position = {Random(-250.f, 250.f), height};
        next.scale.x = rises ? -1 : 1;
        next.Show();
        WhenTapped(next, [=, this, &next] { Tap(next, rises); });
        next.MoveTo({next.position.x, rises ? edge : -edge}, Speed{speed}).Then([&next] { next.Destroy(); });
    }

    void Tap(Node& tapped, bool rises) {
        auto lying = rises ? Device::Pose::LandscapeRight : Device::Pose::LandscapeLeft;
        Device::Pose held = Phone().GetPose();
        bool sleeps = held == lying, stands = held == Device::Pose::Portrait;
        // A tap in the wrong pose makes the task longer, from 5 to 6 for instance. Steps of one
        // can't skip the 0 tested below.
        catchReq += sleeps ? -1 : 1;
        Play(sleeps ? "snore" : "babyLaugh");
        Node* blanket = tapped.Find("blanket");
        blanket->SetShown(sleeps);
        if (sleeps) tapped.SetMood("asleep");
        else Say(tapped, stands ? awake : prone);
        // One baby counts once. It drifts on to the far edge, where the tween from Send destroys
        // it.
        tapped.SetTouchable(false);
        Ask(question, catchReq);
        if (catchReq == 0) Win(0);
    }
};
LEVEL(Level330);
