#include "game/levels/framework/Level.h"

#include <algorithm>

// When it snows, everybody's tongue comes out.
class Level225 : public LevelBase {
    PIECE(Node, cloud, snow, nurse, spoon, arm, mouth, overhead);
    PIECE(Person, boy);
    static constexpr int snowAt = 5;
    static constexpr float growth = 0.12f, stretch = 0.7f;
    int taps = 0;
    bool open = false;

    void Start() override {
        WhenTapped(cloud, [this] { Swell(); });
        for (Node& tapped : Pieces{nurse, spoon}) WhenTapped(tapped, [this] { Feed(); });
    }

    void Swell() {
        Play("wind");
        taps = std::min(taps + 1, snowAt);
        cloud->ScaleTo(1 + float(taps) * growth, 0.2f);
        if (taps == snowAt) snow->Show();
    }

    void Step() override {
        if (open || !snow->IsShown() || cloud->position.x < overhead->position.x) return;
        open = true;
        Play("wow");
        boy->SetFace("squinting-face-with-tongue");
    }

    Routine Feed() {
        Lock lock(nurse, spoon);
        bool swallows = open;
        if (swallows) Win(2);
        Play("bounce");
        Vec2 start = spoon->position;
        float reach = Distance(arm->position, mouth->position) / Distance(arm->position, start);
        arm->ScaleTo(Vec2{reach, 1}, stretch);
        co_await spoon->MoveTo(mouth, stretch);
        Play(swallows ? "swallow" : "plop");
        if (swallows) boy->SetFace("nauseated-face");
        else boy->SetFace("confounded-face", 1);
        arm->ScaleTo(Vec2{1, 1}, 0.3f);
        co_await spoon->MoveTo(start, 0.3f);
    }
};
LEVEL(Level225);
