/*
 * Has five rings moved about until the animal in each crosses as many others as it wants. Step
 * recounts the crossings, updates moods where a count has changed, and wins with Party when all
 * five are content. Settle runs after a drop: it helps a near miss to cross, or lets the animal
 * say how it feels.
 */
#include "game/levels/framework/Level.h"

#include <array>
#include <utility>

// Where two circles cross, two are friends. The shy ones want one friend, the others two.
class Level1025 : public LevelBase {
    PIECES(Node, rings, 5);
    PIECES(Node, animals, 5);
    PIECES(Node, thoughts, 5);
    // Can be met by a chain with the two shy ones at its ends, or by a pair of them beside a ring
    // of three.
    static constexpr std::array wanted = {1, 1, 2, 2, 2};
    static constexpr float radius = 115, nearly = 30, sameSpot = 6;
    std::array<int, 5> known = {};

    void Start() override {
        WhenDropped(rings, [this](int i) { Settle(i); });
    }

    float Apart(int one, int other) { return Distance(rings[one].position, rings[other].position); }
    // Circles of radius 115 cross when their middles are less than 230 apart. The lower limit
    // leaves out rings on one spot, and also a ring compared with itself, so CountFriends needn't
    // skip it.
    bool Cross(int one, int other) { return Apart(one, other) < 2 * radius && Apart(one, other) > sameSpot; }

    int CountFriends(int one) {
        int count = 0;
        for (int other = 0; other < rings.size(); other++) count += Cross(one, other);
        return count;
    }

    void Step() override {
        if (IsOver()) return;
        int content = 0;
        for (int i = 0; i < rings.size(); i++) {
            int friends = CountFriends(i), wish = wanted[size_t(i)];
            content += friends == wish;
            // Stores the new count and compares the old one, so mood and sound come only with a
            // change. All start at 0, so a lonely animal keeps its first look.
            if (std::exchange(known[size_t(i)], friends) == friends) continue;
            animals[i].SetMood(friends == wish ? "happy" : friends > wish ? "scared" : friends ? "puzzled" : "sad");
            if (friends == wish) Play("pop");
        }
        if (content == rings.size()) Win(Party());
    }

    // Who misses a friend slides into a ring that it almost touches. Two on one spot move apart until they cross.
    void Settle(int one) {
        int friends = CountFriends(one), wish = wanted[size_t(one)];
        for (int other = 0; other < rings.size() && friends < wish; other++) {
            float apart = Apart(one, other);
            // Passes over itself, friends it already has and rings more than 260 away.
            if (other == one || Cross(one, other) || apart > 2 * radius + nearly) continue;
            Vec2 way = rings[other].position - rings[one].position;
            // Moves 60 towards the other: from 250 apart to 190, which crosses. On one spot there
            // is no direction to follow, so it goes up by 30.
            rings[one].MoveBy(apart > sameSpot ? way * (2 * nearly / apart) : Vec2{0, nearly}, 0.2f);
            return;
        }
        if (friends > wish) Say(animals[one], wish == 1 ? "Too many! I can't look!" : "One at a time! I can't hear a word!");
        else if (friends) Say(animals[one], friends < wish ? "Lovely! Who else is coming?" : "This is nice.");
        else Say(animals[one], wish == 1 ? "Just one friend, please. A quiet one." : "Hello? Anybody?");
    }

    Routine Party() {
        for (Node& thought : thoughts) {
            Play("pop");
            thought.Vanish();
            co_await Wait(0.2f);
        }
        Say(animals[2], "What do you call a goat on a mountain? Cliff!");
        co_await Wait(2.5f);
        Play("laugh");
        Say(animals[1], "Ha ha! Mind my prickles!");
        animals[1].Shake(10, 1);
        co_await Wait(1);
    }
};
LEVEL(Level1025);
