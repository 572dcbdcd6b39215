#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// The farmer copies his reflection, up and down the other way round. Only a hedge brings them out of step.
class Level255 : public LevelBase {
    PIECE(Node, pond, cells);
    PIECE(Person, man, zombie);
    VALUE(std::vector<std::string>, complaints);
    using Cell = Grid::Cell;
    static constexpr Cell door{3, 4};
    const Grid grid{cells, 4, 5};
    const std::vector<std::pair<Cell, Cell>> walls = {{{0, 1}, {0, 2}}, {{0, 2}, {1, 2}}, {{0, 4}, {1, 4}}};
    Cell manPos{2, 0}, zombiePos{2, 4};
    size_t steps = 0;                                // that he had to copy

    void Start() override {
        const std::map<std::string, Cell> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        for (auto& [name, way] : ways) WhenSwiped(pond, name, [this, way] { Swipe(way); });
    }

    bool CanMove(Cell from, Cell way) const {
        Cell to = from + way;
        std::pair<Cell, Cell> step = std::minmax(from, to);
        return grid.Has(to) && !std::ranges::count(walls, step);
    }

    void Swipe(Cell way) {
        if (!CanMove(manPos, way)) {
            man->Shake(8);
            Play("hit");
            return;
        }
        Play("snap");
        Go(man, manPos = manPos + way);
        Follow({way.column, -way.row});
        if (manPos == zombiePos) Res(Splash());
        else if (manPos == door) Win(Dance());
    }

    void Follow(Cell way) {
        if (!CanMove(zombiePos, way)) {
            zombie->Shake(8);
            return Say(zombie, "Ouch! On my side that's a real one!");
        }
        Go(zombie, zombiePos = zombiePos + way);
        if (zombiePos == door) return Say(man, "Not HIM! I'm the one who can dance.");
        Say(zombie, complaints[steps++ % complaints.size()]);
    }

    void Go(Node& who, Cell to) { who.MoveTo(grid.Middle(to), 0.2f); }

    Routine Splash() {
        co_await Wait(0.2f);
        Play("splash");
        for (Node& wet : Pieces{man, zombie}) wet.Punch(0.3f);
    }

    // Now the farmer stands on his head in the pond, and copies him.
    Routine Dance() {
        Play("splash");
        man->SetFace("star-struck");
        man->ScaleTo(Vec2{1, 1}, 0.4f);
        zombie->SetFace("astonished-face");
        zombie->ScaleTo(Vec2{1, -1}, 0.4f);
        co_await zombie->MoveTo(grid.Middle({door.column, 0}), 0.5f);
        Play("music");
        Say(man, "Keep up, you down there!");
        for (int i = 0; i < 4; i++) {
            zombie->JumpTo(zombie->position, -40, 0.5f);
            co_await man->JumpTo(man->position, 40, 0.5f);
        }
    }
};
LEVEL(Level255);
