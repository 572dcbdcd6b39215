/*
 * Makes the phone fall out of the conductor's coat-tails and wins when it is tapped or brought to
 * him. Drop brings it out, from a tap or swipe on the tails or a later tap on his chest. Answer
 * ends the ringing and shows the caller.
 */
#include "game/levels/framework/Level.h"

// It rings in the conductor's own coat-tails.
class Level731 : public LevelBase {
    PIECE(Node, him, tails, chest, phone, floor, ring, call, mother, granny);
    PIECE(Person, conductor);
    bool hasPaced = false;

    void Start() override {
        Repeat("phone", 3);
        // The whole || is the condition. The first tap sets the flag and makes him pace if the
        // phone is still hidden; after that each tap drops.
        WhenTapped(chest, [this] { std::exchange(hasPaced, true) || phone->IsShown() ? Drop() : Pace(); });
        WhenTapped(tails, [this] { Drop(); });
        WhenSwiped(tails, [this] { Drop(); });
        WhenTapped(phone, [this] { Win(Answer()); });
        WhenBrought(phone, conductor, [this] { Win(Answer()); });
    }

    Routine Pace() {
        Lock lock(him);
        Play("steps");
        Say(conductor, "That ringing's following me!");
        co_await him->MoveXTo(-110, 0.9f, Ease::InOutSine);
        co_await him->MoveXTo(him->Home().x, 0.9f, Ease::InOutSine);
    }

    Routine Drop() {
        Play("jump");
        tails->Punch(0.2f);
        // With the phone already out, just the sound and the twitch of the tails remain.
        if (phone->IsShown()) co_return;
        Lock lock(phone);
        phone->Show();
        co_await phone->JumpTo(floor->position, 120, 0.6f);
        // From now on its home is the floor where it landed, not the coat.
        phone->SetHome(floor->position);
        conductor->SetFace("flushed-face");
        Say(conductor, "How did that get in there?");
    }

    Routine Answer() {
        // Silence comes first, or it would swallow the click as well.
        StopSounds();
        Play("buttonClick");
        ring->Hide();
        phone->Vanish();
        granny->SetMood("in love");
        conductor->SetFace("flushed-face");
        co_await call->PopIn();
        Say(mother, "It's Mum! Up here, darling! Your shirt's hanging out.");
    }
};
LEVEL(Level731);
