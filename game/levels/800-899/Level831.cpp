/*
 * Rubbing the mist or passing the mitten across it leads to Clear, which fades it out and lets
 * Grandpa complain. While it is shown, Step thins it by the share being rubbed. A tap or a swipe
 * on the plug wins with Drain, where water, boat and Grandpa go down together.
 */
#include "game/levels/framework/Level.h"

// Behind the steam Grandpa is floating in a cabin full of water. Somebody has to pull the plug.
class Level831 : public LevelBase {
    PIECE(Node, mist, mitten, plug, snorkel, water, boat, bottom);
    PIECE(Person, grandpa, boy);
    static constexpr float wiping = 1.2f;

    void Start() override {
        WhenRubbed(mist, wiping, [this] { Clear(0.3f); });
        WhenTapped(mist, [this] { Say(mist, "I've only just got in!"); });
        WhenReleased(mist, [this] { if (mist->IsShown() && HeldShare(mist) > 0) Say(boy, "I saw a toe! Keep going!"); });
        WhenPasses(mitten, mist, [this] { Clear(0.8f); });
        WhenTapped(plug, [this] { Win(Drain()); });
        WhenSwiped(plug, [this] { Win(Drain()); });
    }

    // Half the share gives an opacity of 0.7 and the full share 0.4, so the rest is left to the
    // fade in Clear.
    void Step() override { if (mist->IsShown()) mist->opacity = 1 - 0.6f * HeldShare(mist); }

    Routine Clear(float seconds) {
        if (!mist->IsShown()) co_return;
        Play("brush");
        co_await mist->FadeOut(seconds);
        Say(grandpa, "Do you mind? I'm diving!");
    }

    Routine Drain() {
        Play("pop");
        plug->MoveBy({0, 120}, 0.3f);
        co_await Wait(0.4f);
        Loop("water");
        water->MoveBy({0, -560}, 2.4f, Ease::Linear);
        // Same 2.4 seconds and same linear pace as the water, or he would seem to float in the
        // air.
        boat->MoveYTo(bottom->position.y - 40, 2.4f, Ease::Linear);
        co_await grandpa->MoveTo(bottom, 2.4f, Ease::Linear);
        StopSounds();
        Play("whoopee");
        snorkel->Hide();
        grandpa->SetPose("sit");
        Say(grandpa, "Is it seven already?");
    }
};
LEVEL(Level831);
