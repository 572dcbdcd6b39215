/*
 * Slides the box over the grid one cell at a time, from pad presses and swipes, until it lies on
 * the hole. Push breaks the box when a step repeats the one before it or would leave the grid.
 * While a slide runs, further steps wait in ahead, and each finished slide that hasn't won starts
 * the next of them.
 */
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

#include <deque>
#include <map>

// The same way twice running is more than the box can bear.
class Level760 : public LevelBase {
    PIECE(Node, grid, hole, box, brokenBox);
    PIECE(ArrowPad, pad);
    static constexpr float cell = 92;
    Vec2 last;
    bool sliding = false;
    std::deque<Vec2> ahead;              // what a fast player has pressed meanwhile

    void Start() override {
        pad->pressed.Add([this](Vec2 way) { Push(way * cell); });
        const std::map<std::string, Vec2> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        for (const auto& [name, way] : ways) WhenSwiped(box, name, [this, way] { Push(way * cell); });
    }

    Routine Push(Vec2 way) {
        if (sliding) {
            // Compares with the step that will come just before this one. With last right and
            // nothing waiting, right is dropped, up is queued, a second up is dropped, and right
            // is queued again.
            if (way != (ahead.empty() ? last : ahead.back())) ahead.push_back(way);          // a finger may slip into a second tap
            co_return;
        }
        Vec2 next = box->position + way;
        if (way == last || !grid->Holds(next)) {
            Res(Break(way == last ? "Again?!" : "Eyes on the road!"));
            co_return;
        }
        Play("slide");
        last = way;
        sliding = true;
        co_await box->MoveTo(next, 0.2f);
        // Must be cleared before the queued Push below, which would otherwise return without
        // moving.
        sliding = false;
        if (Distance(next, hole->position) < 1) {
            Win(Fall());
        } else if (!ahead.empty()) {
            Vec2 following = ahead.front();
            ahead.pop_front();
            Push(following);
        }
    }

    Routine Fall() {
        Play("fall");
        co_await box->Vanish(0.5f);
        co_await Wait(0.4f);
        Say(hole, "Again!\nAgain!");
    }

    Routine Break(std::string lastWords) {
        Play("crack");
        brokenBox->position = box->position;
        box->ReplaceWith(brokenBox);
        Say(brokenBox, lastWords);
        co_await Wait(0.5f);
    }
};
LEVEL(Level760);
