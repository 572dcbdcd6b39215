/*
 * The farmer and his reflection walk a grid of 4 columns and 5 rows on the same swipe, and he has
 * to reach the door. Swipe asks Next for both new cells before anything moves, then settles on a
 * blocked farmer, a collision or a step. The two stored cells are the state of the game, and the
 * nodes are only moved after them.
 */
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>
#include <set>

// The farmer copies his reflection, up and down the other way round. Only a hedge brings them out of step.
class Level255 : public LevelBase {
    PIECE(Node, pond, cells);
    PIECE(Person, man, zombie);
    VALUE(std::vector<std::string>, complaints);
    using Cell = Grid::Cell;
    static constexpr Cell door{3, 4};
    // Built from cells, so it has to stay declared below it: members are initialised in order of
    // declaration.
    const Grid grid{cells, 4, 5};
    // The smaller cell comes first in each pair, as minmax in Next orders them. That way one entry
    // blocks both directions, while a pair written the other way round would never be found.
    const std::set<std::pair<Cell, Cell>> hedges = {{{0, 1}, {0, 2}}, {{0, 2}, {1, 2}}, {{0, 4}, {1, 4}}};      // between cells
    Cell manPos{2, 0}, zombiePos{2, 4};
    size_t steps = 0;                                // that he had to copy

    void Start() override {
        const std::map<std::string, Cell> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        for (auto& [name, way] : ways) WhenSwiped(pond, name, [this, way] { Swipe(way); });
    }

    // Where he comes to, or where he stays.
    Cell Next(Cell from, Cell way) const {
        Cell to = from + way;
        bool isFree = grid.Has(to) && !hedges.contains(std::minmax(from, to));
        return isFree ? to : from;
    }

    void Swipe(Cell way) {
        // Only the row is flipped: up, {0, 1}, is copied as {0, -1}, while left and right stay the
        // same.
        Cell to = Next(manPos, way), copied = Next(zombiePos, {way.column, -way.row});
        if (to == manPos) {
            man->Shake(8);
            Play("hit");
            // A cell beyond means that a hedge stopped him. At the edge of the grid he says
            // nothing.
            if (grid.Has(manPos + way)) Say(man, "Ouch! A real one. I can only walk through reflections.");
            return;
        }
        // Both want the same cell. Two swipes up from the start do it: they stand at {2, 1} and
        // {2, 3}, and both head for {2, 2}.
        if (to == copied) return Bump(30 * float(way.row));
        Play("snap");
        // Has to be worked out before zombiePos is overwritten below.
        bool isStopped = copied == zombiePos;
        Go(man, manPos = to);
        Go(zombie, zombiePos = copied);
        if (manPos == door) return Win(Dance());
        if (zombiePos == door) return Say(man, "Not HIM! I'm the one who can dance.");
        if (isStopped) zombie->Shake(8);
        // The complaints go round in a circle, so there must be at least one. A stopped step uses
        // none up.
        Say(zombie, isStopped ? "Ouch! There's no way through on my side!" : complaints[steps++ % complaints.size()]);
    }

    void Bump(float height) {
        Play("hit");
        man->Nudge({0, height});
        zombie->Nudge({0, -height});
        Say(man, "After you!");
        Say(zombie, "After YOU! Must you always walk when I do?");
        Res();
    }

    void Go(Node& who, Cell to) { who.MoveTo(grid.Middle(to), 0.2f); }

    // Now the farmer stands on his head in the pond, and copies him.
    Routine Dance() {
        Play("splash");
        man->SetFace("star-struck");
        man->ScaleTo(Vec2{1, 1}, 0.4f);
        zombie->SetFace("astonished-face");
        zombie->ScaleTo(Vec2{1, -1}, 0.4f);
        co_await zombie->MoveTo(grid.Middle({door.column, 0}), 0.5f);
        Play("music");
        Say(man, "Keep up, down there!");
        for (int i = 0; i < 4; i++) {
            // The negative height mirrors the farmer's jump.
            zombie->JumpTo(zombie->position, -40, 0.5f);
            co_await man->JumpTo(man->position, 40, 0.5f);
        }
    }
};
LEVEL(Level255);
