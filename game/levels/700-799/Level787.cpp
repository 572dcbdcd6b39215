/*
 * The cat's picture is the state of this level: awake she chases her tail, and as a sphinx she can
 * be posed on the block. Drink makes the change, either directly or through Lure, which fetches
 * her to the block first. Bringing her there awake leads to Slip, bringing her there asleep wins
 * through Pose. The camel and the sign are side jokes.
 */
#include "game/levels/framework/Level.h"

// Every sleeping cat is a Sphinx.
class Level787 : public LevelBase {
    PIECE(Node, cat, milk, camel, block, top, scarf, tourists, crowd, flash);
    PIECE(Person, guide);
    PIECE(Label, sign);
    PICTURE(awake, sphinx);
    static constexpr float incubation = 2;
    bool soon = false;

    void Start() override {
        WhenBrought(cat, Pieces{block, top}, [this] { if (cat->Shows(sphinx)) Win(Pose()); else Slip(); });
        WhenBrought(camel, Pieces{block, top}, [this] { Stand(); });
        WhenBrought(milk, Pieces{block, top}, [this] { Lure(); });
        WhenBrought(milk, cat, [this] { Drink(); });
        WhenTapped(cat, [this] {
            if (cat->Shows(awake)) Say(cat, "That tail's following me!");
            else Play("purr");
        });
        WhenTapped(sign, [this] { Turn(); });
        Chase();
    }

    Routine Chase() {
        // Drink ends this loop by changing the picture. It is noticed after the current round, at
        // most half a second later.
        while (cat->Shows(awake)) {
            co_await cat->ScaleTo(Vec2{-cat->scale.x, 1}, 0.25f);
            co_await Wait(0.25f);
        }
        // The loop may stop while she is mirrored at -1, and the sleeping cat should face the
        // usual way.
        cat->scale = {1, 1};
    }

    Routine Turn() {
        Play("knock");
        co_await sign->ScaleTo(Vec2{0, 1}, 0.15f);
        // The text changes while the sign has no width, so the swap itself isn't seen.
        soon = !soon;
        sign->SetText(soon ? "BACK SOON" : "BACK AT TWO");
        co_await sign->ScaleTo(Vec2{1, 1}, 0.15f);
    }

    Routine Stand() {
        Lock lock(camel);
        Play("steps");
        co_await camel->MoveTo(top->position + Vec2{0, 20}, 0.4f);
        Say(guide, "Since when has she had a hump?");
        co_await Wait(2.2f);
        camel->GoHome();
    }

    Routine Slip() {
        Lock lock(cat, milk);
        Play("spin");
        co_await cat->MoveTo(top, 0.3f);
        // Four half turns make 720 degrees, two full spins, so she ends at the angle she started
        // with.
        for (float turn : {180.f, 180.f, 180.f, 180.f}) co_await cat->TurnBy(turn, 0.15f, Ease::Linear);
        Play("cat");
        Say(cat, "Hisss! Nearly had it!");
        co_await cat->JumpTo(cat->Home(), 60, 0.5f);
        co_await Wait(1);
        Say(guide, "Nearly! But a Sphinx doesn't dance.");
    }

    Routine Drink() {
        // One drink is enough; a second would play the whole scene on a cat already asleep.
        if (cat->Shows(sphinx)) co_return;
        Lock lock(cat, milk);
        Play("drink");
        milk->MoveTo(cat->position + Vec2{-90, -40}, 0.3f);
        co_await Wait(0.8f);
        milk->Vanish();
        Play("purr");
        cat->SetPicture(sphinx);
        cat->Punch(0.1f);
        cat->SetMood("asleep", 3);
        // This also takes her off the block after Lure, so the player still has to carry her
        // there.
        co_await cat->GoHome();
    }

    Routine Lure() {
        Lock lock(cat, milk);
        Play("jump");
        milk->MoveTo(top->position + Vec2{-100, -50}, 0.3f);
        co_await cat->JumpTo(top->position, 100, 0.6f);
        // Drink takes its own lock on the same two pieces while this one is still held.
        co_await Drink();
        Say(guide, "So close! She slid off in her sleep.");
    }

    Routine Pose() {
        Play("snap");
        co_await cat->MoveTo(top, 0.3f, Ease::OutBack);
        scarf->SetParent(GetNode());
        co_await scarf->JumpTo(cat->position + Vec2{-32, 46}, 80, 0.5f);
        guide->SetFace("relieved-face");
        guide->SetPose("hips");
        tourists->Hide();
        crowd->PopIn();
        Say(crowd, "Ooh! The Sphinx!");
        for (int photo = 0; photo < 3; photo++) {
            // Three photos share the incubation of 2 seconds, one about every 0.67.
            co_await Wait(incubation / 3);
            Play("camera");
            flash->Appear(0.12f);
        }
        co_await Wait(1);
        Play("yawn");
        // Chase has long since ended by now, so waking her doesn't start the tail hunt again.
        cat->SetPicture(awake);
        scarf->Hide();
        Say(cat, "Yaaawn. Right, dinner.");
        co_await cat->JumpTo({150, -250}, 60, 0.7f);
    }
};
LEVEL(Level787);
