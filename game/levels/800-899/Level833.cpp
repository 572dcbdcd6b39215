#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// One finger goes from dot to dot and never gets the third side. It appears when fingers are on several dots at once.
class Level833 : public LevelBase {
    PIECES(Node, dots, 3);
    PIECES(Node, sides, 3);          // each opposite the dot of its number
    std::vector<int> touched;

    void Start() override {
        for (int dot : {0, 1, 2}) dots[dot].Need<Button>().entered.Add([this, dot] { Touch(dot); });
    }

    void Touch(int dot) {
        if (std::ranges::count(touched, dot)) return;
        Play("snap");
        dots[dot].SetColour("#43b581");
        if (!touched.empty()) Draw(touched.back(), dot);
        touched.push_back(dot);
        if (int(touched.size()) < dots.size()) return;
        auto hasFinger = [this](int one) { return GetScene().engine.pointers.CountOver(dots[one]) > 0; };
        if (std::ranges::count_if(touched, hasFinger) > 1) {
            Draw(touched.front(), dot);
            Win(0.5f);
        } else {
            Reset();
        }
    }

    void Draw(int from, int to) { sides[3 - from - to].PopIn(0.25f); }

    Routine Reset() {
        co_await Wait(0.4f);
        Play("wrongAnswer");
        for (Node& side : sides) side.FadeOut(0.5f);
        co_await Wait(0.5f);
        for (Node& dot : dots) dot.SetColour("#8d7f9b");
        touched.clear();
    }
};
LEVEL(Level833);
