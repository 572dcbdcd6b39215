#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// Nobody climbs over a sleeping dragon, so he lies between the piglets and the wolves.
class Level575 : public LevelBase {
    PIECES(Node, quilt, 9);              // three by three, from the top left
    VALUE(std::vector<int>, kinds);      // 1 is the dragon, 2 a piglet, 3 a wolf
    Slots* bed = nullptr;

    void Start() override {
        Play("thunder");
        bed = &SwapPlaces("quilt", [this] { Check(); });
        bed->whenLetGo = true;
    }

    // On one side of the dragon, who lies from corner to corner, there is only one kind.
    bool Parted(bool falling) const {
        int above = 0, below = 0;
        for (int i = 0; i < quilt.size(); i++) {
            int place = bed->Of(i), column = falling ? place % 3 : 2 - place % 3, side = column - place / 3;
            int kind = kinds[size_t(i)];
            if ((side == 0) != (kind == 1)) return false;
            int& met = side > 0 ? above : below;
            if (side == 0) continue;
            if (met && met != kind) return false;
            met = kind;
        }
        return true;
    }

    // In which he's longer than the bed.
    bool IsStraight() const {
        int head = bed->Of(0), belly = bed->Of(4), tail = bed->Of(7);
        return (head % 3 == belly % 3 && belly % 3 == tail % 3) || (head / 3 == belly / 3 && belly / 3 == tail / 3);
    }

    void Check() {
        if (IsStraight()) Say(quilt[0], "Ow! The bed's too short!");
        if (IsOver() || !(Parted(true) || Parted(false))) return;
        Play("snore");
        Win();
    }
};
LEVEL(Level575);
