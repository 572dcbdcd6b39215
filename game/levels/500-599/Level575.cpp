#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <cstdlib>

// Nobody climbs over a sleeping dragon, so he lies between the piglets and the wolves: from corner to corner, or straight.
class Level575 : public LevelBase {
    PIECES(Node, quilt, 9);              // three by three, from the top left
    VALUE(std::vector<int>, kinds);      // 1 is the dragon, 2 a piglet, 3 a wolf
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

    bool AreParted() const {
        for (int i = 0; i < quilt.size(); i++)
            for (int j = 0; j < quilt.size(); j++)
                if (kinds[size_t(i)] == 2 && kinds[size_t(j)] == 3 && AreNeighbours(i, j)) return false;
        return true;
    }

    void Check() {
        if (IsOver() || !AreParted()) return;
        Play("snore");
        Win();
    }
};
LEVEL(Level575);
