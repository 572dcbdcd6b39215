/*
 * A swipe or a tilt of the phone goes through Steer, which shifts the skier by one lane and tips
 * grandma along with him. Step runs the slope: it reads the tilt, moves the skier down and starts
 * him at the top again if he gets to the bottom. Touching a tree leads to Crash, touching the goal
 * to Cheer.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Whoever leans over on the sofa steers the skier on television.
class Level854 : public LevelBase {
    PIECE(Node, room, view, skier, goal, seat, cat, popcorn, medal);
    PIECE(Person, grandma);
    PIECES(Node, lanes, 3);
    PIECES(Node, trees, 3);
    static constexpr float laneSeconds = 0.25f, speed = 42, bottom = -260, lean = 16, tilted = 15, again = 0.7f;
    int lane = 1, leans = 0;
    float held = 0;                      // for how long the phone has leant that way
    bool races = false;

    void Start() override {
        After(reading, [this] { races = true; });
        for (Node& place : Pieces(room, view)) {
            WhenSwiped(place, "left", [this] { Steer(-1); });
            WhenSwiped(place, "right", [this] { Steer(1); });
        }
        WhenMeet(skier, trees, [this] { Res(Crash()); });
        WhenMeet(skier, goal, [this] { Win(Cheer()); });
    }

    // Whoever holds the phone may lean, too.
    void Step() override {
        if (IsOver()) return;
        float tilt = Phone().Tilt();
        // The two comparisons give 1, 0 or -1: a tilt of 20 is 1 - 0 = 1, and one of 10 is 0. The
        // exchange keeps the former direction for comparison.
        int leant = std::exchange(leans, (tilt > tilted) - (tilt < -tilted));
        held = leans == leant ? held + FrameSeconds() : 0;
        // Leaning on repeats the step after 0.7 seconds, but not once the outermost lane is
        // reached: leaning right that is 1 + 1 = 2, left 1 - 1 = 0.
        bool goesOn = races && held > again && lane != 1 + leans;
        if (leans && (leans != leant || goesOn)) {
            held = 0;
            Steer(leans);
        }
        if (!races) return;
        // Just the height is changed here, so the sideways tween from Steer can run at the same
        // time.
        skier->position.y -= speed * FrameSeconds();
        if (skier->position.y < bottom) skier->position.y = skier->Home().y;
    }

    void Steer(int way) {
        Play("swish");
        // Steering starts the race at once, even before the reading time is over.
        races = true;
        lane = std::clamp(lane + way, 0, lanes.size() - 1);
        skier->MoveXTo(lanes[lane].position.x, laneSeconds);
        Lean(float(way));
    }

    Routine Lean(float way) {
        cat->MoveXTo(way * 250, 0.6f);
        popcorn->MoveXTo(way * 160, 0.6f);
        co_await grandma->TurnTo(-way * lean, laneSeconds);
        co_await Wait(0.3f);
        co_await grandma->TurnTo(0, laneSeconds);
    }

    Routine Crash() {
        Play("hit");
        skier->TurnTo(-90, 0.3f);
        Say(grandma, "And I was sitting up so straight!");
        co_await Wait(0.5f);
    }

    Routine Cheer() {
        Play("tada");
        medal->PopIn();
        grandma->SetPose("cheer");
        Say(grandma, "Gold!");
        co_await Wait(1);
        Play("fall");
        co_await seat->TurnTo(lane == 0 ? 24 : -24, 0.6f, Ease::InQuad);
        Play("hit");
    }
};
LEVEL(Level854);
