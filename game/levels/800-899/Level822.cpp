/*
 * Biscuits are laid on the cells of a three by three paper, and a tap on the baby sends it to them
 * one by one. Crawl collects the points in way, from which LateStep draws the line, and the cells
 * in the order they were reached. IsSeven judges that order when the last biscuit is eaten.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// The baby crawls from biscuit to biscuit, always to the nearest, and the brush in its nappy writes where it has been.
class Level822 : public LevelBase {
    PIECE(Node, field, baby, head, frame);
    PIECE(Person, brother);
    PIECE(Stroke, line);
    PIECES(Node, biscuits, 3);
    static constexpr float crawl = 0.6f, bite = 0.5f;
    Grid paper{field, 3, 3};
    const Grid::Cell start{0, 2}, corner{2, 2};
    const Vec2 beside{240, -330};
    std::vector<Vec2> way;

    void Start() override {
        LookAhead(baby);
        WhenDropped(biscuits, [&, this](Node& biscuit) { Lay(biscuit); });
        WhenTapped(baby, [this] { Crawl(); });
    }

    void LateStep() override {
        if (way.empty()) return;
        std::vector<Vec2> painted = way;
        // The baby's present position serves as a passing end point, so the line grows as it
        // crawls. The fixed point joins way on arrival.
        painted.push_back(baby->position);
        line->SetPoints(painted);
    }

    Grid::Cell CellOf(const Node& biscuit) const { return paper.At(biscuit.Home()); }

    void Lay(Node& biscuit) {
        Grid::Cell cell = paper.At(biscuit.Place());
        // The biscuit itself is among those asked, so dropping it on the cell it already has
        // changes nothing.
        bool taken = std::ranges::any_of(biscuits, [&](Node& other) { return CellOf(other) == cell; });
        if (!paper.Has(cell) || cell == start || taken) return;
        Play("snap");
        // The home is what counts from here on: CellOf and Crawl read it, not the place where the
        // biscuit was let go.
        biscuit.SetHome(paper.Middle(cell));
        SendHome(biscuit);
        head->Punch(0.2f);
        Say(baby, "Mmm! Mmm!");
    }

    // First along the top to the corner, then only down.
    bool IsSeven(const std::vector<Grid::Cell>& cells) const {
        Grid::Cell at = start;
        bool turned = false;
        for (Grid::Cell cell : cells) {
            // Before the corner a cell must lie in the start row, and after it each must be lower
            // and no further right. As column and row, 1,2 then 2,2 then 1,0 passes, while 2,2
            // then 1,2 fails because the row doesn't drop.
            if (turned ? cell.row >= at.row || cell.column > at.column : cell.row != start.row) return false;
            turned = turned || cell == corner;
            at = cell;
        }
        return turned;
    }

    Routine Crawl() {
        Lock lock(baby, biscuits[0], biscuits[1], biscuits[2]);
        std::vector<Node*> left;
        for (Node& biscuit : biscuits) left.push_back(&biscuit);
        std::vector<Grid::Cell> cells;
        way = {baby->Home()};
        while (!left.empty()) {
            // The distance is taken from the last point reached, and of two equally near biscuits
            // the one earlier in the list is eaten first.
            auto nearest = std::ranges::min_element(left, {}, [this](Node* piece) { return Distance(piece->Home(), way.back()); });
            // The node is taken out before the erase, which makes the iterator invalid.
            Node& biscuit = **nearest;
            left.erase(nearest);
            Play("steps");
            co_await baby->MoveTo(biscuit.Home(), crawl, Ease::Linear);
            way.push_back(biscuit.Home());
            cells.push_back(CellOf(biscuit));
            Play("swallow");
            biscuit.Vanish();
            head->Punch(0.2f);
            co_await Wait(bite);
        }
        if (IsSeven(cells)) Win(Hang());
        else Res(Guess(cells.front() == corner));
    }

    Routine Hang() {
        brother->SetFace("star-struck");
        Say(brother, "A seven! That's me!");
        Play("babyLaugh");
        head->ScaleTo(1.3f, 0.5f);
        // An empty way stops LateStep from redrawing, so the finished seven stays as it is while
        // the baby crawls aside.
        way.clear();
        co_await baby->MoveTo(beside, crawl);
        Play("hammer");
        co_await frame->PopIn();
    }

    Routine Guess(bool begunWell) {
        Say(brother, begunWell ? "Nearly! Or is it a kite?" : "Lovely! A worm?");
        co_await Wait(1);
    }
};
LEVEL(Level822);
