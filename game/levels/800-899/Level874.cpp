#include "game/levels/framework/Level.h"

// He only ever turns right. Three times right is left.
class Level874 : public LevelBase {
    PIECE(Person, man, wife);
    PIECE(Node, feet, square, door, inside);
    PIECES(Node, hazards, 4);
    static constexpr float walkSpeed = 94;
    static constexpr int cactuses = 3;
    const std::vector<Vec2> ways = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    int taps = 0;
    bool walking = false, isPricked = false;

    void Start() override {
        WhenPressed(man, [this] { Turn(); });
        WhenTapped(wife, [this] { After(1.2f, [this] { Say(man, "Left is wrong."); }); });
        WhenMeet(feet, door, [this] { Win(ComeHome()); });
        WhenMeet(feet, hazards, [this](int hazard) {
            Stop();
            if (hazard == cactuses && std::exchange(isPricked, true)) Res();
        });
    }

    Vec2 Way() const { return ways[size_t(taps - 1) % ways.size()]; }

    void Turn() {
        if (taps++ == 0) Say(man, "I know the way!");
        walking = true;
        Play("steps");
        Vec2 way = Way();
        man->SetPose("walk");
        man->SetFace(way.y > 0 ? "behind" : "smirking-face");
        man->scale.x = way.x < 0 ? -1 : 1;
    }

    void Step() override {
        if (!walking || IsOver()) return;
        man->position += Way() * (walkSpeed * FrameSeconds());
        if (!square->Holds(man->Place())) Stop();
    }

    // One step before whatever is in his way, until he is sent on.
    void Stop() {
        constexpr float step = 30;
        walking = false;
        man->position += Way() * -step;
        man->SetFace("smirking-face");
        man->SetPose("hips");
        Say(man, "I meant to do that.");
        if (man->scale.x < 0) Say(wife, "Left at last! But one street too late.");
    }

    Routine ComeHome() {
        Play("door");
        man->scale.x = 1;
        man->SetFace("smirking-face");
        man->MoveTo(inside, 0.8f);
        Say(man, "You see? It was on the right!");
        co_await Wait(2);
        wife->SetFace("winking-face");
        Say(wife, "Yes, darling.");
    }
};
LEVEL(Level874);
