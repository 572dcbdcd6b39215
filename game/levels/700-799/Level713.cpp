/*
 * A chain in which each step makes the next one possible. Ring puts dad to bed and sets asleep,
 * with that mum accepts the leg and Eat leaves the bone, and the bone sends brother off in Bury,
 * which wins. The girl gets the remote only there; before that it's refused by its present Owner.
 */
#include "game/levels/framework/Level.h"

// Vampires go to bed when it rings in the morning, and a boy with a tail has to bury his bone.
class Level713 : public LevelBase {
    PIECE(Node, remote, clock, leg, bone, dad, bat, coffin, away);
    PIECE(Person, mum, brother, girl);
    PIECES(Node, nights, 2);
    bool asleep = false;

    void Start() override {
        WhenDropped(clock, [this] { Ring(); });          // tapped, turned or carried to anybody
        WhenBrought(remote, girl, [this] { Refuse(remote, Owner(), "I'm watching this!"); });
        WhenBrought(leg, mum, [this] {
            if (asleep) Eat();
            else Refuse(leg, dad, "Dinner's after the news!");
        });
        WhenBrought(bone, brother, [this] { Win(Bury()); });
    }

    // Dad until the clock has rung, brother from then on.
    Node& Owner() {
        if (asleep) return brother;
        return dad;
    }

    Routine Ring() {
        Play("alarm");
        clock->Shake(16);
        // The clock rings every time, but only the first ring puts dad to bed.
        if (std::exchange(asleep, true)) co_return;
        // asleep is already true while dad is still on his way, so remote and leg are locked until
        // the routine is through.
        Lock lock(remote, leg);
        for (Node& night : nights) night.FadeOut(1);
        Say(dad, "Good morning! And good night!");
        co_await Wait(1.6f);
        Play("fly");
        dad->ReplaceWith(bat);
        co_await bat->MoveTo(coffin, 1);
        bat->Vanish();
        coffin->SetMood("asleep");
        // The home moves before GoHome is called, so the remote flies to brother and not back to
        // its old spot.
        remote->SetHome(brother->PlaceIn(GetNode()) + Vec2{40, -50});
        co_await remote->GoHome();
        brother->SetFace("beaming-face-with-smiling-eyes");
        Say(brother, "Mine! Football!");
    }

    Routine Eat() {
        Lock lock(bone);
        Play("eat");
        mum->SetFace("face-savoring-food");
        // The bone starts where the leg was eaten and then goes to its own home.
        bone->SetPlace(leg->Place());
        leg->ReplaceWith(bone);
        co_await bone->GoHome();
        Say(mum, "Lovely! Who wants the bone?");
    }

    Routine Bury() {
        Play("dog");
        Say(brother, "A bone! Got to bury it! Right now!");
        co_await Wait(1.4f);
        bone->SetParent(brother);
        brother->SetPose("run");
        // Not awaited: it takes as long as brother's run, so both arrive together.
        remote->MoveTo(girl->position + Vec2{0, -40}, 1);
        co_await brother->MoveTo(away, 1, Ease::InQuad);
        Play("tada");
        girl->SetPose("cheer");
        girl->SetFace("star-struck");
        Say(girl, "Ponies!");
    }
};
LEVEL(Level713);
