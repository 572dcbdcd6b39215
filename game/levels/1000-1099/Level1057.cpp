/*
 * The way to win is a chain: join the sticks, jam the plant open with the whole one, let the dog
 * bite the boot, then bring the cat. The shown prop and `biting` record how far the player has
 * got, and Jam, Bite and Wake test them. A stick that is too short makes the jaws snap, a dog
 * without the prop leads to Swallow, and a cat without a biting dog is refused.
 */
#include "game/levels/framework/Level.h"

// The dog never lets go of a postman, nor lets a cat go by. But first the jaws have to stay open.
class Level1057 : public LevelBase {
    PIECE(Node, plant, boot, prop, dog, cat, runner, bite, away);
    PIECE(Person, postman, lady);
    PIECES(Node, jaws, 2);
    PIECES(Node, sticks, 3);             // what is left of the broomstick
    static constexpr float open = 28, shut = 2;          // degrees
    // How many of the original pieces each stick is made of.
    std::vector<int> parts = {1, 1, 1};
    bool biting = false;

    void Start() override {
        for (int i = 0; i < sticks.size(); i++) {
            // Both directions are registered for each pair, so it doesn't matter which stick is
            // dragged onto which.
            for (int j = 0; j < sticks.size(); j++)
                if (i != j) WhenBrought(sticks[i], sticks[j], [this, i, j] { Join(i, j); });
            WhenBrought(sticks[i], plant, [this, i] { Jam(i); });
        }
        WhenTapped(plant, [this] {
            Play("burp");
            Say(boot, prop->IsShown() ? "That's holding! Who's got strong teeth?" : "Yes, keep it open! Just not with your fingers!");
        });
        WhenBrought(dog, boot, [this] { Bite(); });
        WhenBrought(dog, plant, [this] { Bite(); });
        WhenBrought(cat, Pieces{dog, plant}, [this] { Wake(); });
        After(reading, [this] { if (!prop->IsShown()) Snap(); });
    }

    void Join(int from, int to) {
        Play("snap");
        sticks[from].Vanish(0.1f);
        // Stick 0 onto 1 gives {1, 2, 1}, then 1 onto 2 gives {1, 2, 3}, and Jam accepts stick 2.
        // The vanished sticks keep their old counts.
        parts[size_t(to)] += parts[size_t(from)];
        sticks[to].size.x += sticks[from].size.x;
        sticks[to].Punch(0.15f);
    }

    Routine Jam(int stick) {
        if (parts[size_t(stick)] == sticks.size()) {
            Play("crack");
            sticks[stick].Hide();
            prop->PopIn();
            Teach(boot, "tap", "That's holding! Who's got strong teeth?");
            co_return Say(boot, "It can't shut now! Go on, pull!");
        }
        SendHome(sticks[stick]);
        Lock lock(sticks[stick]);
        co_await Snap();
        Say(lady, "Snapped like a breadstick! Too short.");
    }

    Routine Snap() {
        Play("snap");
        // The jaws mirror each other, hence the opposite signs. Only the second is awaited, so
        // both turn together.
        jaws[0].TurnTo(-shut, 0.15f);
        co_await jaws[1].TurnTo(shut, 0.15f);
        co_await Wait(0.3f);
        jaws[0].TurnTo(open, 0.4f);
        co_await jaws[1].TurnTo(-open, 0.4f);
    }

    void Bite() {
        if (!prop->IsShown()) return Res(Swallow());
        // Sets the flag and returns its old value, so a dog that already has the boot doesn't bite
        // again.
        if (std::exchange(biting, true)) return;
        dog->SeatOn(bite);
        Play("dog");
        Say(boot, "He's got me! He'll never let go. Now make him run!");
    }

    Routine Swallow() {
        SendHome(dog);
        co_await Snap();
        Play("burp");
        Say(lady, "Snap! It nearly got him, too. Prop it open first!");
    }

    void Wake() {
        if (biting) Win(Run());
        else Refuse(cat, cat, "Purrr. Nobody's chasing me.");
    }

    Routine Run() {
        Play("cat");
        // The runner must take over the cat's place before replacing it, so that it sets off from
        // where the cat was dropped.
        runner->SetPlace(cat->Place());
        cat->ReplaceWith(runner);
        runner->MoveTo(away, 1, Ease::InQuad);
        // The cat isn't awaited and gets a head start of 0.4 s before the dog follows.
        co_await Wait(0.4f);
        Play("dog");
        boot->Hide();
        dog->MoveTo(away, 1, Ease::InQuad);
        Play("plop");
        postman->PopIn();
        co_await Wait(1);
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(postman, "Parcel for you! Sign here, please.");
    }
};
LEVEL(Level1057);
