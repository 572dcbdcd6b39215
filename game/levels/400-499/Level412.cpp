/*
 * Arrow pad and swipes feed the same one-cell step, which is judged on the grid and not by where
 * the ghost is drawn. Off the grid it knocks, on a trap the ghost gets caught, and on the exit it
 * wins.
 */
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// The chameleon can turn any colour, but only one at a time: no patterns.
class Level412 : public LevelBase {
    PIECE(ArrowPad, pad);
    PIECE(Node, market, ghost, ghostImage, hawk);
    PIECES(Node, guests, 12);
    Grid grid{market, 5, 6};
    // Columns run from 0 to 4, so the exit in column 5 lies just outside and needs its own
    // exception in Go.
    static constexpr Grid::Cell start{4, 5}, exit{5, 0};
    const std::vector<Grid::Cell> traps = {{1, 0}, {1, 2}, {1, 4}, {1, 5}, {2, 2}, {3, 1}, {3, 2}, {3, 3}, {3, 4}, {4, 4}};
    Grid::Cell ghostPos = start;

    void Start() override {
        pad->pressed.Add([this](Vec2 way) { Go({int(way.x), int(way.y)}); });
        const std::map<std::string, Grid::Cell> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        // way is copied, because the map is gone when Start returns.
        for (auto& [name, way] : ways) WhenSwiped(market, name, [this, way] { Go(way); });
    }

    void Go(Grid::Cell way) {
        Grid::Cell next = ghostPos + way;
        // Clears away the image that a catch has left showing.
        ghostImage->Hide();
        if (!grid.Has(next) && next != exit) return void(Play("knock"));
        ghost->MoveTo(grid.Middle(next), 0.15f);
        // ghostPos keeps the cell before the trap, so the next step counts from there: down from
        // {4, 5} is caught on {4, 4}, and left then leads to {3, 5}.
        if (std::ranges::count(traps, next)) return Res(GetCaught());
        ghostPos = next;
        Play("slide");
        if (next == exit) Win(Celebrate());
    }

    Routine GetCaught() {
        ghostImage->Show();
        for (const char* colour : {"#ff7a7a", "#ffffff", "#ff7a7a", "#ffffff"}) {
            ghostImage->SetColour(colour);
            co_await Wait(0.12f);
        }
        Play("laugh");
        Say(ghost, "I only come in plain!");
        co_await hawk->MoveTo(ghost, 0.3f);
    }

    Routine Celebrate() {
        co_await Wait(0.6f);
        Play("tada");
        ghostImage->Show();
        Say(ghost, "!!!");
        for (Node& guest : guests) guest.PopIn();
    }
};
LEVEL(Level412);
