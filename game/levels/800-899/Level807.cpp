/*
 * Each roller knows one direction only, and a tap or a swipe that way sends it off in Roll. It
 * goes on cell by cell until something blocks it, and all but the cat then push what they hit one
 * cell further. Arrives judges each cell reached: the cat at the door wins, while the cat in the
 * top row or a robot at the door goes to Res.
 */
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <utility>

// The cat won't move, but two robots that never stop for anybody push her into the basket.
class Level807 : public LevelBase {
    PIECES(Node, rollers, 4);               // the cat is the first
    PIECE(Node, carpet, basket, cushion);
    using Cell = Grid::Cell;
    static constexpr int cat = 0;
    static constexpr Cell door{1, 0};
    const Grid grid{carpet, 4, 4};
    const std::vector<std::pair<std::string, Cell>> ways = {{"up", {0, 1}}, {"left", {-1, 0}}, {"down", {0, -1}}, {"right", {1, 0}}};
    // Roller 1, going left from {3, 1}, pushes the cat from {2, 1} to {1, 1}. Roller 2, coming
    // down from {1, 2}, then pushes her to the door at {1, 0}.
    std::vector<Cell> cells = {{2, 1}, {3, 1}, {1, 2}, {3, 0}};

    void Start() override {
        for (int i = 0; i < rollers.size(); i++) {
            WhenTapped(rollers[i], [this, i] { Roll(i, ways[i].second); });
            WhenSwiped(rollers[i], ways[i].first, [this, i] { Roll(i, ways[i].second); });
        }
    }

    bool IsFree(Cell cell) const { return grid.Has(cell) && std::find(cells.begin(), cells.end(), cell) == cells.end(); }

    Routine Roll(int who, Cell way) {
        if (GetNode().IsLocked()) co_return;             // by another finger
        SendHome(basket);                                // out of the hand
        Lock lock(GetNode());
        Play(who == cat ? "cat" : "vacuum");
        // A reference, so each step is entered in cells at once and IsFree sees it.
        Cell& cell = cells[who];
        while (IsFree(cell + way)) {
            cell = cell + way;
            co_await rollers[who].MoveTo(grid.Middle(cell), 0.3f, Ease::Linear);
            // Checked on every cell, so a robot can't just pass over the door.
            if (Arrives(who)) co_return;
        }
        Play("hit");
        rollers[who].Nudge({float(way.column) * 14, float(way.row) * 14});
        if (who == cat) co_return;                       // she pushes nobody
        auto bumped = std::find(cells.begin(), cells.end(), cell + way);
        // No roller is found if the edge stopped it. One with no free cell behind it stays put, so
        // a push never moves two.
        if (bumped != cells.end() && IsFree(*bumped + way)) {
            *bumped = *bumped + way;
            int other = int(bumped - cells.begin());
            co_await Wait(0.08f);
            co_await rollers[other].MoveTo(grid.Middle(*bumped), 0.3f);
            Arrives(other);
        }
    }

    bool Arrives(int who) {
        Cell cell = cells[who];
        // The door comes first, and row 3 matters for the cat alone.
        if (who == cat && cell == door) Win(Shut());
        else if (who == cat && cell.row == 3) Res(Hide());
        else if (cell == door) Res(Eat(rollers[who]));
        return IsOver();
    }

    Routine Shut() {
        Play("slide");
        co_await rollers[cat].ScaleTo(0.75f, 0.4f);
        Play("door");
        Say(rollers[cat], "Miaow? Are we moving house?");
    }

    Routine Hide() {
        Say(rollers[cat], "Hiss! Nobody's in!");
        co_await Wait(1);
    }

    Routine Eat(Node& roller) {
        Play("eat");
        cushion->Vanish();
        co_await Wait(0.5f);
        Say(roller, "Burp. Anybody else coming in?");
    }
};
LEVEL(Level807);
