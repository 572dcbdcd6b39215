#include "game/levels/framework/Level.h"

#include <algorithm>

// The scanner has mixed them up. What is on top of one cabin goes to another that has room.
class Level233 : public LevelBase {
    PIECES(Node, cabins, 4);
    PIECES(Node, parts, 36);             // in each cabin the three pairs of legs, then the bellies, then the heads
    PIECE(Node, eyes);
    PIECE(Person, officer);
    static constexpr size_t full = 3;
    std::vector<int> whose[4] = {{0, 0, 1}, {1, 1, 2}, {2, 2, 0}, {}};           // from the legs up

    void Start() override {
        Show();
        for (int from = 0; from < cabins.size(); from++) {
            WhenTaken(cabins[from], [this, from] { cabins[from].TurnTo(-15, 0.1f); });
            WhenDropped(cabins[from], [this, from] { cabins[from].TurnTo(0, 0.1f); });
            for (int to = 0; to < cabins.size(); to++)
                if (to != from) WhenBrought(cabins[from], cabins[to], [this, from, to] { Move(from, to); });
        }
    }

    void Show() {
        for (int i = 0; i < parts.size(); i++) {
            const std::vector<int>& cabin = whose[i / 9];
            size_t layer = size_t(i / 3 % 3);
            parts[i].SetShown(layer < cabin.size() && cabin[layer] == i % 3);
        }
        eyes->SetShown(!whose[3].empty());
    }

    void Move(int from, int to) {
        if (whose[from].empty()) return;
        if (whose[to].size() == full) return Refuse(cabins[from], cabins[to], "Full up! Try another one!");
        Play("pop");
        whose[to].push_back(whose[from].back());
        whose[from].pop_back();
        Show();
        if (std::ranges::all_of(whose, IsRight)) Stamp();
    }

    static bool IsRight(const std::vector<int>& cabin) {
        return cabin.empty() || (cabin.size() == full && size_t(std::ranges::count(cabin, cabin[0])) == full);
    }

    void Stamp() {
        Win();
        cabins[3].TurnTo(0, 0.1f);
        Play("knock");
        officer->SetFace("grinning-face");
    }
};
LEVEL(Level233);
