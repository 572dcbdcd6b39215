#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// The farmer copies his reflection, up and down the other way round. Only a hedge brings them out of step.
class Level255 : public LevelBase {
    PIECE(Node, pond, cells);
    PIECE(Person, man, zombie);
    VALUE(std::vector<std::string>, complaints);
    using Cell = std::pair<int, int>;                // column and row, from the bottom on the left
    static constexpr Cell manStartPos{2, 0}, zombieStartPos{2, 4}, door{3, 4};
    static constexpr float horMoveLength = 191, verMoveLength = 175;
    const std::vector<std::pair<Cell, Cell>> walls = {{{0, 1}, {0, 2}}, {{0, 2}, {1, 2}}, {{0, 4}, {1, 4}}};
    Cell manPos = manStartPos, zombiePos = zombieStartPos;
    size_t steps = 0;                                // that he had to copy

    void Start() override {
        const std::map<std::string, Cell> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        for (auto& [name, way] : ways) WhenSwiped(pond, name, [this, way] { Swipe(way); });
    }

    static Cell Next(Cell from, Cell way) { return {from.first + way.first, from.second + way.second}; }

    bool CanMove(Cell from, Cell way) const {
        Cell to = Next(from, way);
        if (to.first < 0 || to.first > 3 || to.second < 0 || to.second > 4) return false;
        std::pair<Cell, Cell> step = std::minmax(from, to);
        return !std::ranges::count(walls, step);
    }

    void Swipe(Cell way) {
        if (!CanMove(manPos, way)) {
            man->Shake(8);
            Play("hit");
            return;
        }
        Play("snap");
        manPos = Next(manPos, way);
        Cell mirrored{way.first, -way.second};
        Go(man, manPos);
        Follow(mirrored);
        if (manPos == zombiePos) Splash();
        else if (manPos == door) Win(Dance());
    }

    void Follow(Cell way) {
        if (!CanMove(zombiePos, way)) {
            zombie->Shake(8);
            return Say(zombie, "Ouch! On my side that's a real one!");
        }
        Go(zombie, zombiePos = Next(zombiePos, way));
        Say(zombie, complaints[steps++ % complaints.size()]);
    }

    void Go(Node& who, Cell to) {
        who.MoveTo(cells->position + Vec2{horMoveLength * float(to.first), verMoveLength * float(to.second)}, 0.2f);
    }

    void Splash() {
        Play("splash");
        Wrong(man, [this] {
            Go(man, manPos = manStartPos);
            Go(zombie, zombiePos = zombieStartPos);
        });
    }

    Routine Dance() {
        Play("music");
        man->SetFace("star-struck");
        zombie->SetFace("astonished-face");
        zombie->TurnBy(180, 0.4f);
        co_await Wait(0.3f);
        for (int i = 0; i < 4; i++) co_await man->JumpTo(man->position, 40, 0.5f);
    }
};
LEVEL(Level255);
