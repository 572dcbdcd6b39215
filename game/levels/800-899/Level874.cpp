/*
 * Walks a man who turns right at each press and has to reach his door. Turn counts the presses,
 * Way makes a direction of the count, and Step moves him by it on every frame. His feet meeting
 * the door wins; a hazard or the edge of the square ends in Stop.
 */
#include "game/levels/framework/Level.h"

// He only ever turns right. Three times right is left.
class Level874 : public LevelBase {
    PIECE(Person, man, wife);
    PIECE(Node, feet, square, door, inside);
    PIECES(Node, hazards, 4);
    static constexpr float walkSpeed = 94;
    // Clockwise from up: up, right, down, left. The order is what makes every turn a right turn.
    const std::vector<Vec2> ways = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    int taps = 0;
    bool walking = false;

    void Start() override {
        WhenPressed(man, [this] { Turn(); });
        WhenTapped(wife, [this] { After(1.2f, [this] { Say(man, "Left is wrong."); }); });
        WhenMeet(feet, door, [this] { Win(ComeHome()); });
        WhenMeet(feet, hazards, [this] { Res(Stop()); });
        When([this] { return !square->Holds(man->Place()); }, [this] { Res(Stop()); });
    }

    // Needs at least one press, or the index would wrap round from -1; Step waits for walking,
    // which Turn sets after counting. Press 1 gives up, press 4 left, and press 5 up again.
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
        // Multiplied by the frame's length, so he covers 94 a second at any frame rate.
        if (walking && !IsOver()) man->position += Way() * (walkSpeed * FrameSeconds());
    }

    Routine Stop() {
        man->SetFace("smirking-face");
        man->SetPose("hips");
        Say(man, "I meant to do that.");
        co_await Wait(0.5f);
        // The mirrored scale still tells that he was last going left.
        if (man->scale.x < 0) Say(wife, "Left at last! But one street too late.");
    }

    Routine ComeHome() {
        Play("door");
        man->scale.x = 1;
        man->SetFace("smirking-face");
        man->MoveTo(inside, 0.8f);
        Say(man, "See? It was on the right!");
        co_await Wait(2);
        wife->SetFace("winking-face");
        Say(wife, "Yes, darling.");
    }
};
LEVEL(Level874);
