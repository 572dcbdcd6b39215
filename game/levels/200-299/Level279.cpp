#include "game/levels/framework/Level.h"

// The ninja holds his sword the way the next cut has to go.
class Level279 : public LevelBase {
    PIECE(Node, ninja, sword, item, slices);
    PIECES(Node, cuts, 3);
    int count = 0;

    void Start() override {
        const std::vector<std::string> ways[] = {{"left", "right"}, {"up", "down"}, {"up-right", "down-left"}};
        for (int cut = 0; cut < 3; cut++)
            for (auto& way : ways[cut]) WhenSwiped(item, way, [this, cut] { if (cut == count) Cut(); });
    }

    void Cut() {
        Play("swish");
        cuts[count].PopIn(0.15f);
        if (++count < cuts.size()) return Show();
        item->Hide();
        slices->PopIn();
        ninja->Punch(0.1f);
        Win(0.5f);
    }

    void Show() {
        ninja->Punch(0.05f);
        sword->TurnTo(cuts[count].angle, 0.2f);
    }
};
LEVEL(Level279);
