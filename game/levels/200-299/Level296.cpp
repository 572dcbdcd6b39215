/*
 * A fly on the drumhead makes Grandma take aim, and where it is two seconds later decides the
 * blow. If it is still there, Hit gets it and ends in Res. If it has gone, the slipper lands on
 * the drum: the first miss shows the tear, and the second finds it there and wins through Break.
 */
#include "game/levels/framework/Level.h"

// It was her present, so only Grandma may break it. And flies are faster than slippers.
class Level296 : public LevelBase {
    PIECE(Node, fly, drum, drumhead, slipper, raised, tear, hole, sticks);
    PIECE(Person, grandma, baby);
    PIECES(Person, parents, 2);
    Sound drumming;
    bool isHitting = false;

    void Start() override {
        drumming = Repeat("drum", 1.5f);
        WhenMeet(fly, drumhead, [this] { if (!isHitting) Aim(); });
        WhenBrought(fly, drumhead, [this] { Say(grandma, "Now ... don't ... move!"); });
    }

    Routine Aim() {
        // Keeps WhenMeet from starting a second Aim during this one. It is cleared only after a
        // first miss; the other two ways out leave it set.
        isHitting = true;
        Lock lock(slipper);
        grandma->SetPose("wave");
        slipper->MoveTo(raised, 0.2f);
        co_await Wait(2);
        grandma->SetPose("point");
        if (fly->Meets(drumhead)) co_return Res(Hit());
        co_await slipper->MoveTo(drumhead, 0.1f);
        Play("hit");
        drum->Shake(10);
        if (tear->IsShown()) co_return Win(Break());
        tear->Show();
        Say(grandma, "Missed! Where's it gone?");
        co_await Wait(0.5f);
        grandma->SetPose("stand");
        slipper->GoHome();
        isHitting = false;
        // A fly that came back during the pause met the drumhead while isHitting was set, so no
        // Aim was started then.
        if (fly->Meets(drumhead)) Aim();
    }

    // What sits still she hits gently.
    Routine Hit() {
        // Awaited, so that the fly disappears only when the slipper has reached it.
        co_await slipper->MoveTo(fly, 0.1f);
        Play("punch");
        fly->Hide();
        Say(grandma, "Got it! And not a scratch on his drum.");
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
