/*
 * Tapping a crab, or bringing it the big empty shell, moves it into whichever shell is free, and
 * its own becomes the free one. moved keeps the order and is compared with right after the fourth
 * move, which leads to Celebrate or to Reset. A house too small shows at once in the crab's mood,
 * but the order is judged at the end.
 */
#include "game/levels/framework/Level.h"

// Whoever moves out leaves a house behind, so the largest goes first.
class Level369 : public LevelBase {
    PIECES(Node, crabs, 4);
    PIECES(Node, shells, 5);             // theirs, and the big empty one
    PIECE(Node, lodger, bottleCap, ant);
    const std::vector<int> right = {1, 3, 2, 0};
    static constexpr float roomy = 1.6f;
    std::vector<int> moved;
    int empty = 4;

    void Start() override {
        for (int i = 0; i < crabs.size(); i++) {
            WhenTapped(crabs[i], [this, i] { Move(i); });
            WhenBrought(shells[4], crabs[i], [this, i] { Move(i); });        // the house to its tenant
        }
    }

    Routine Move(int crab) {
        Play("pop");
        moved.push_back(crab);
        crabs[crab].SetTouchable(false);
        shells[4].SetTouchable(false);
        // The shell may have been carried to the crab, but the jump below aims at its home.
        shells[4].GoHome();
        // One step hands out the free shell and frees the crab's own: with empty at 4, crab 1 gets
        // shell 4, and shell 1 is next.
        Node& house = shells[std::exchange(empty, crab)];
        crabs[crab].JumpTo(house.Home() - Vec2{0, house.size.y * 0.4f}, 120, 0.5f);
        if (house.size.x < shells[crab].size.x) crabs[crab].SetMood("sad");
        if (house.size.x > shells[crab].size.x * roomy) Say(house, "Is anybody else living in here?");
        // The first three moves end here; the fourth waits for its jump of 0.5 seconds to land
        // before the verdict.
        if (moved.size() < 4) co_return;
        co_await Wait(0.8f);
        if (moved == right) Win(Celebrate());
        else Wrong([this] { Reset(); });
    }

    void Reset() {
        moved.clear();
        // The order and the free shell have to be reset together, or the next try would begin in
        // the wrong house.
        empty = 4;
        shells[4].SetTouchable(true);
        for (Node& crab : crabs) {
            crab.GoHome();
            crab.SetTouchable(true);
            crab.SetMood("");
        }
    }

    // It doesn't end with the crabs.
    Routine Celebrate() {
        Play("tada");
        for (Node& crab : crabs) crab.SetMood("happy");
        co_await lodger->JumpTo(shells[0].position - Vec2{0, 25}, 120, 0.8f);
        co_await ant->MoveTo(bottleCap->position - Vec2{0, 45}, 0.8f);
        Say(bottleCap, "Ooh, high ceilings!");
    }
};
LEVEL(Level369);
