#include "game/levels/framework/Level.h"

// It needs a light to walk towards, so the torch by the door goes out first and the one by the bed last.
class Level388 : public LevelBase {
    PIECES(Node, torches, 6);            // from the door to the bed
    PIECES(Node, flames, 6);
    PIECES(Node, shades, 6);
    PIECES(Node, way, 12);               // through the corridor
    PIECE(Node, mummy, lid);
    VALUE(std::string, dark);
    static constexpr int spots[] = {1, 2, 5, 6, 9, 10};      // where on the way the torches hang
    int at = 11, count = 0;

    void Start() override {
        for (int i = 0; i < torches.size(); i++) WhenTapped(torches[i], [this, i] { PutOut(i); });
    }

    void PutOut(int torch) {
        if (!flames[torch].IsShown()) return;
        Play("wind");
        flames[torch].Hide();
        Tween run = Run(spots[torch]);
        if (torch != count) {
            Say(mummy, dark);
            return Wrong(torches[torch], [this] { Relight(); });
        }
        shades[torch].FadeIn(0.3f);
        if (++count == torches.size()) Win(GoToBed(run));
    }

    Tween Run(int to) {
        std::vector<Vec2> corners;
        int step = to < at ? -1 : 1, steps = std::abs(to - at);
        while (at != to) corners.push_back(way[at += step].position);
        Play("steps");
        if (corners.empty()) corners.push_back(mummy->position);
        return mummy->MoveAlong(corners, 0.1f + 0.1f * float(steps), Ease::Linear);
    }

    void Relight() {
        count = 0;
        for (Node& flame : flames) flame.Show();
        for (Node& shade : shades) shade.Hide();
    }

    Routine GoToBed(Tween run) {
        co_await run;
        co_await mummy->JumpTo(lid->position, 120, 0.5f);
        mummy->Hide();
        lid->Show();
        Play("door");
    }
};
LEVEL(Level388);
