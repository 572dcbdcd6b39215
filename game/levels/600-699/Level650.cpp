/*
 * Each new hole in the four by four ice makes the viking step one cell away from it. Pressing the
 * ice and dropping the saw both go through Press, which turns down his own cell and finished holes
 * and gives the others to BackAway. That saws first and then moves him: off the ice he warms up in
 * a hut, on an older hole he falls in and the level is won, and otherwise play goes on from his
 * new cell.
 */
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <set>

// He backs away from every new hole, and never looks behind him.
class Level650 : public LevelBase {
    PIECE(Node, ice, hole, saw, cocoa, body, wetHelmet);
    PIECE(Person, viking, bather);
    PIECES(Node, huts, 4);                       // to the left, below, to the right, above
    using Cell = Grid::Cell;
    static constexpr Vec2 feet{0, -60};
    const Grid lake{ice, 4, 4};
    std::set<Cell> holes;
    Cell at{1, 2};

    void Start() override {
        WhenPressed(ice, [this] { Press(lake.At(ice->Finger())); });
        WhenBrought(saw, ice, [this] {
            Cell cell = lake.At(saw->Middle());
            // The saw's middle can lie beyond the edge, so it counts for the nearest cell: column
            // 4 becomes 3, and row -1 becomes 0.
            Press({std::clamp(cell.column, 0, 3), std::clamp(cell.row, 0, 3)});
        });
        WhenSwiped(body, [this] { Say(viking, "Wait! My toes are still talking it over."); });
    }

    void Press(Cell cell) {
        if (cell == at) Say(viking, "Not here!");
        else if (holes.contains(cell)) Play("water");
        else BackAway(cell);
    }

    Routine BackAway(Cell cell) {
        // Held until the whole step is over, so that no second cut starts while his cell and the
        // holes are changing.
        Lock lock(ice, saw);
        co_await Saw(cell);
        Play("scream");
        viking->SetFace("face-screaming-in-fear", 0.8f);
        Cell way{at.column - cell.column, at.row - cell.row};
        // Columns go first, so he steps up or down only if the hole is in his own column. From {1,
        // 2}, a hole at {3, 0} gives {-2, 2} and a step of {-1, 0}, while one at {1, 0} gives {0,
        // 2} and a step of {0, 1}. Both can't be 0, because Press turns down his own cell.
        way = way.column ? Cell{way.column > 0 ? 1 : -1, 0} : Cell{0, way.row > 0 ? 1 : -1};
        at = at + way;
        if (!lake.Has(at)) {
            // Steps of -1 and 1 in the column give huts 0 and 2, and in the row huts 1 and 3,
            // which is the order in which the huts are listed.
            Node& hut = huts[way.column ? way.column + 1 : way.row + 2];
            co_return Res(WarmUp(hut));
        }
        // Taking away feet puts him 60 higher, so that he stands on the cell's middle with his
        // feet and not with his waist.
        co_await viking->MoveTo(lake.Middle(at) - feet, 0.3f);
        if (holes.contains(at)) Win(FallIn());
        else Say(viking, "One more step back and I'll jump!");
    }

    Routine Saw(Cell cell) {
        co_await saw->MoveTo(lake.Middle(cell), 0.25f);
        Play("saw");
        co_await saw->TurnBy(360, 0.5f, Ease::Linear);
        saw->GoHome();
        holes.insert(cell);
        Node& fresh = hole->Copy("fresh");
        fresh.SetPlace(lake.Middle(cell));
        fresh.PopIn(0.2f);
    }

    Routine WarmUp(Node& hut) {
        co_await viking->MoveTo(hut.position, 0.4f);
        Play("door");
        viking->Hide();
        co_await Wait(1);
        viking->Show();
        cocoa->Show();
        Say(viking, "Any moment now!");
    }

    Routine FallIn() {
        Play("splash");
        viking->Hide();
        bather->SetPlace(lake.Middle(at));
        bather->PopIn(0.2f);
        wetHelmet->ColourTo("#5fb4ff", 1);
        Play("scream");
        co_await Wait(1.6f);
        bather->SetFace("beaming-face-with-smiling-eyes");
        Say(bather, "It's lovely once you're in!");
    }
};
LEVEL(Level650);
