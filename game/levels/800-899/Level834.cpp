#include "game/levels/framework/Level.h"

// The eagle loses a feather at each touch, and two feathers are what the parachute's holes need.
class Level834 : public LevelBase {
    PIECE(Node, parachute, canopy, eagle, perch);
    PIECE(Person, jumper);
    PIECES(Node, feathers, 2);
    PIECES(Node, holes, 2);
    PIECES(Node, clouds, 7);
    PIECES(Node, turns, 8);              // of the eagle's round
    static constexpr float sky = 1050;   // clouds come and go this far below and above the middle
    float fall = 1000;                   // units per second, for a cloud of full size
    float lane = 0;
    int patches = 0;

    void Start() override {
        Play("scream");
        for (Node& cloud : clouds) Rise(cloud);
        Circle();
        LookAhead(eagle);
        WhenTapped(eagle, [this] { LoseFeather(); });
        WhenPressed(canopy, [this] { Say(jumper, "Fingers? Too heavy!\nSomething lighter!"); });
        WhenTapped(clouds, [this] { Say(jumper, "A cloud? That's only air!"); });
        WhenBrought(feathers, holes, [this](Node& feather, Node& hole) { Patch(hole, feather); });
    }

    // Large clouds are near and pass faster. Steps of the golden ratio spread them over the whole width.
    void Rise(Node& cloud) {
        cloud.MoveTo(Vec2{cloud.position.x, sky}, Speed{fall * cloud.scale.y}).Then([this, &cloud] {
            lane = std::fmod(lane + 0.618f, 1.f);
            cloud.position = {800 * lane - 400, -sky};
            Rise(cloud);
        });
    }

    Routine Circle() {
        std::vector<Vec2> round;
        for (Node& turn : turns) round.push_back(turn.position);
        eagle->position = round.back();
        while (!IsOver()) co_await eagle->MoveAlong(round, 3, Ease::Linear);
    }

    void LoseFeather() {
        for (Node& feather : feathers) {
            if (feather.IsShown()) continue;
            Play("pop");
            feather.position = eagle->position;
            feather.PopIn(0.2f);
            return;
        }
    }

    Routine Patch(Node& hole, Node& feather) {
        hole.Hide();                     // no other feather fits in
        co_await feather.SeatOn(hole, 0.25f);
        Play("snap");
        feather.SetParent(parachute);
        if (++patches == holes.size()) Win(Glide());
    }

    Routine Glide() {
        fall /= 5;
        for (Node& cloud : clouds) {
            cloud.KillTweens();
            Rise(cloud);
        }
        parachute->StopPlaying();
        jumper->SetFace("relieved-face");
        eagle->KillTweens();
        co_await eagle->MoveTo(perch, 0.9f);
        Say(eagle, "And how am I supposed to fly now?");
    }
};
LEVEL(Level834);
