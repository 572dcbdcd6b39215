#include "game/levels/framework/Level.h"

// It was her present, so only Grandma may break it. And flies are faster than slippers.
class Level296 : public LevelBase {
    PIECE(Node, fly, drum, drumhead, slipper, raised, tear, hole, sticks);
    PIECE(Person, grandma, baby);
    PIECES(Person, parents, 2);
    Sound drumming;
    bool isHitting = false;
    int count = 0;

    void Start() override {
        drumming = Repeat("drum", 1.5f);
        WhenMeet(fly, drumhead, [this] { if (!isHitting) Aim(); });
    }

    Routine Aim() {
        isHitting = true;
        grandma->SetPose("wave");
        slipper->MoveTo(raised, 0.2f);
        co_await Wait(2);
        grandma->SetPose("point");
        co_await slipper->MoveTo(drumhead, 0.1f);
        Play("hit");
        drum->Shake(10);
        if (fly->Meets(drumhead)) co_return Splat();
        if (++count == 2) {
            Win(Break());
            co_return;
        }
        tear->Show();
        co_await Wait(0.5f);
        Rest();
    }

    void Rest() {
        isHitting = false;
        grandma->SetPose("stand");
        slipper->MoveTo(slipper->Home(), 0.2f);
    }

    void Splat() {
        Say(grandma, "Got it!");
        fly->ScaleTo({1.3f, 0.3f}, 0.1f);
        Wrong(drum, [this] {
            fly->ScaleTo(1, 0.2f);
            SendHome(fly);
            tear->Hide();
            count = 0;
            Rest();
        });
    }

    Routine Break() {
        Play("crack");
        drumming.Stop();
        tear->Hide();
        hole->Show();
        sticks->StopPlaying();
        grandma->SetFace("flushed-face");
        baby->SetFace("face-with-open-mouth");
        co_await Wait(0.8f);
        Say(parents[0], "Oh. What a pity.");
        for (Person& parent : parents) parent.SetFace("face-with-hand-over-mouth");
    }
};
LEVEL(Level296);
