#include "game/levels/framework/Level.h"

// The lifeguard gets up with the sun, as soon as it shines on his bare eyes.
class Level941 : public LevelBase {
    PIECE(Node, chair, sloth, eyes, leaf, sun, beam, monkey, lily, deep, below);
    static constexpr float rim = 20;             // nearer to its middle a finger shows no way
    bool bare = false;

    void Start() override {
        // A leaf let go while it still touches the eyes slips back.
        WhenDropped(leaf, [this] { leaf->Meets(eyes) ? Keep() : TakeOff(); });
        WhenMeet(beam, eyes, [this] { if (!bare) Say(sloth, "Mmm ... what a green dream ..."); });
        WhenMeet(beam, monkey, [this] { Say(monkey, "Lovely and warm! But I still can't swim!"); });
        // A condition and not a meeting, since the beam may already be on the eyes when the leaf
        // comes off.
        When([this] { return bare && beam->Meets(eyes); }, [this] { Win(Rescue()); });
    }

    void Step() override {
        Vec2 way = sun->IsHeld() ? sun->Finger() - sun->Place() : Vec2{};
        // Close to the middle a tiny movement would swing the beam wildly, so the angle stays.
        if (Length(way) > rim) sun->angle = AngleOf(way) + 90;
        beam->takesTouches = !beam->Meets(chair);        // they are for the leaf there
    }

    void Keep() {
        leaf->GoHome();
        Say(sloth, "Not the blanket ...");
    }

    void TakeOff() {
        Play("snap");
        bare = true;
        leaf->Vanish();
        if (!beam->Meets(eyes)) Say(sloth, "Still dark ...");
    }

    Routine Rescue() {
        Lock lock(sun, chair);
        sloth->SetMood("surprised");
        Say(sloth, "Oh. ... Morning. ... I'm ... coming!");
        co_await Wait(1.8f);
        sloth->SetParent(GetNode());
        sloth->MoveTo(deep, 3, Ease::InOutSine);
        co_await Wait(0.6f);
        monkey->ToFront();
        Play("splash");
        lily->FadeOut(0.5f);
        co_await monkey->MoveTo(below, 1.8f, Ease::InOutSine);
        // 0.6, 1.8 and 0.7 make 3.1 seconds, just enough for the sloth's swim of 3.
        co_await Wait(0.7f);
        monkey->SetMood("happy");
        sloth->SetMood("happy");
        Say(monkey, "Got you! Now kick!");
    }
};
LEVEL(Level941);
