/*
 * Checks in every step which dogs have no cat on their rump, and lets their tails spin. Whether a
 * tail is playing is the one record of this, used by Step() to notice a change and by Tug() to
 * choose the answer. When both dogs are free and no animal is held, they take off.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The dogs would wag if the cats didn't sleep on their tails.
class Level272 : public LevelBase {
    PIECES(Node, dogs, 2);
    PIECES(Node, rumps, 2);
    PIECES(Node, tails, 2);
    PIECES(Node, cats, 2);
    PIECE(Person, woman);

    void Start() override {
        Repeat("snore", 4);
        WhenDropped(dogs, [this](int i) { Tug(i); });
    }

    // One sees what lies on it.
    void Tug(int dog) {
        Play("dog");
        if (tails[dog].playing.IsLive()) return Say(dogs[dog], "Wheee!");
        tails[dog].Shake(10);
        cats[dog].Nudge({0, 24});
        Say(dogs[dog], "I'm trying!");
    }

    void Step() override {
        // The winning condition can stay true after the win, so without this it would be acted on
        // again.
        if (IsOver()) return;
        int wagging = 0;
        for (int i = 0; i < dogs.size(); i++) {
            // Either cat can lie on either dog, so moving one from dog to dog frees nobody.
            bool free = !cats[0].Meets(rumps[i]) && !cats[1].Meets(rumps[i]);
            wagging += free;
            // Goes on just when something has changed. Otherwise the tail and the turn would be
            // started anew in every step.
            if (free == tails[i].playing.IsLive()) continue;
            if (free) tails[i].StartPlaying("spin", -1, 0.5f);
            else tails[i].StopPlaying();
            dogs[i].TurnTo(free ? 8 : 0, 0.4f);      // it begins to lift him
        }
        auto isHeld = [](Node& animal) { return animal.IsHeld(); };
        // A cat that is merely held up in the air doesn't count yet, it has to be put down.
        if (wagging == dogs.size() && std::ranges::none_of(cats, isHeld) && std::ranges::none_of(dogs, isHeld)) Win(TakeOff());
    }

    Routine TakeOff() {
        StopSounds();
        Play("dog");
        woman->SetFace("star-struck");
        co_await Wait(0.8f);
        Play("plane");
        for (Node& dog : dogs) dog.MoveBy({190, 300}, 2, Ease::InOutQuad);
        co_await Wait(1);
        woman->SetFace("astonished-face");
        Say(woman, "Sit! ... Sit!");
        co_await Wait(1);
        // The first climb takes 2 seconds, and the two waits since then add up to just that, so
        // this one takes over where it ends.
        for (Node& dog : dogs) dog.MoveBy({0, 1200}, 2, Ease::InQuad);
        co_await Wait(1);
    }
};
LEVEL(Level272);
