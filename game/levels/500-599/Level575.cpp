#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <cstdlib>

// Nobody climbs over a sleeping dragon, so he lies between the piglets and the wolves: from corner to corner, or straight.
class Level575 : public LevelBase {
    PIECES(Node, quilt, 9);              // three by three, from the top left
    VALUE(std::vector<int>, kinds);
    enum { piglet = 2, wolf };           // 1 is the dragon
    std::vector<int> safe;               // the piglets without a wolf beside them
    Slots* bed = nullptr;

    void Start() override {
        Play("thunder");
        bed = &SwapPlaces("quilt", [this] { Check(); });
        bed->whenLetGo = true;
    }

    bool AreNeighbours(int one, int other) const {
        int place = bed->Of(one), next = bed->Of(other);
        return std::abs(place % 3 - next % 3) + std::abs(place / 3 - next / 3) == 1;
    }

    bool IsSafe(int one) const {
        for (int i = 0; i < quilt.size(); i++)
            if (kinds[size_t(i)] == wolf && AreNeighbours(one, i)) return false;
        return true;
    }

    void Check() {
        if (IsOver()) return;
        std::vector<int> now;
        for (int i = 0; i < quilt.size(); i++)
            if (kinds[size_t(i)] == piglet && IsSafe(i)) now.push_back(i);
        if (now.size() == 3) {
            Play("snore");
            return Win();
        }
        if (now.size() > safe.size()) Say(quilt[now.back()], "Phew! No teeth beside me. And my brothers?");
        safe = now;
    }
};
LEVEL(Level575);
