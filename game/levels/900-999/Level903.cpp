/*
 * The pool must be filled before a thinker can dive in, and all four must be in before a tap
 * counts as the choice. Fill sets full, Dive checks it and counts in swimming, and Choose answers
 * by that count. Tapping the third thinker then wins.
 */
#include "game/levels/framework/Level.h"

// How deep a thinker is shows in deep water.
class Level903 : public LevelBase {
    PIECES(Person, thinkers, 4);
    PIECES(Node, depths, 4);
    PIECE(Node, barrel, pool, water, bubble, inside);
    PIECE(Person, boss);
    static constexpr int deepest = 2;
    int swimming = 0;
    bool full = false;

    void Start() override {
        WhenTapped(barrel, [this] { Fill(); });
        WhenBrought(barrel, pool, [this] { Fill(); });
        WhenBrought(boss, pool, [this] { Refuse(boss, boss, "Me? I've got people to think for me."); });
        WhenBrought(thinkers, pool, [this](int i) { Dive(i); });
        WhenTapped(thinkers, [this](int i) { Choose(i); });
    }

    Routine Fill() {
        if (full) co_return Say(boss, "It's full! Now show me how deep they are.");
        // Set before the water has risen, so a second call while it pours gets the answer above
        // and doesn't pour again.
        full = true;
        Lock lock(barrel, pool);
        Play("pour");
        water->Show();
        co_await water->ScaleTo({1, 1}, 1.5f);
    }

    void Dive(int who) {
        Person& thinker = thinkers[who];
        if (!full) return Refuse(thinker, thinker, "Far too shallow for my thoughts.");
        Play("splash");
        // Whoever is in can't be pulled out again, so swimming counts each of them once.
        SetDraggable(thinker, false);
        thinker.SetParent(inside);
        // Every thinker has a depth of his own under the same index, which is what gives the
        // answer away.
        thinker.MoveTo(depths[who], 0.8f);
        if (++swimming == thinkers.size()) Say(boss, "Aha! So, which one is it?");
    }

    void Choose(int who) {
        static constexpr const char* claims[] = {"I think, therefore I'm in.", "I thought of that first.", "Hmm.", "I'm thinking about thinking."};
        if (swimming == 0) return Say(thinkers[who], claims[who]);
        // With one to three in the water the boss wants to see the rest, even if the right one is
        // tapped.
        if (swimming < thinkers.size()) return Say(boss, "And how deep are the others?");
        if (who == deepest) Win(Hire());
        else Say(thinkers[who], "I'm only waist-deep in thought.");
    }

    Routine Hire() {
        Play("plop");
        bubble->Show();
        co_await bubble->MoveBy({0, 330}, 1.4f, Ease::InOutSine);
        boss->SetFace("star-struck");
        Say(boss, "THAT'S what I call deep!");
    }
};
LEVEL(Level903);
