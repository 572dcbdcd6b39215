/*
 * A dropped book gets a cell in a three-by-three grid that it shares with the sleepers, and then
 * each sleeper's neighbours are compared with his dream. The vector cells is the common record:
 * Drop changes it through Put, IsBeside measures from it and Check judges it. A sleeper beside his
 * food eats it; if nobody can eat and no book is left on the floor, the level is won.
 */
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Books are sorted by appetite: nobody may stand beside somebody who dreams of him.
class Level663 : public LevelBase {
    PIECE(Node, bookcase, night);
    PIECES(Node, sleepers, 4);
    PIECES(Node, books, 5);              // Grandma, a gingerbread man, a mouse, and two about maths
    const Grid grid{bookcase, 3, 3};
    static constexpr Grid::Cell floor{-1, -1};
    static constexpr int maths = 3;
    std::vector<Grid::Cell> cells = std::vector(5, floor);       // in which the books stand

    struct Dream {
        std::vector<int> food;
        std::string says;
    };
    const std::vector<Dream> dreams = {
        {{1}, "Run, run ... yum ..."},
        {{2}, "Squeak ... mmm ..."},
        {{0}, "What a big bookcase you have!"},
        {{0, 1}, "Fee, fi, fo ... food!"}};

    void Start() override {
        WhenDropped(books, [this](int i) { Drop(i); });
    }

    void Drop(int book) {
        // The book's own cell is cleared first, so the search for an occupant below can't find the
        // book itself. The old cell is kept for a swap.
        Grid::Cell cell = grid.At(books[book].Place()), before = std::exchange(cells[book], floor);
        if (!grid.Has(cell)) return;
        for (Node& sleeper : sleepers)
            if (grid.At(sleeper.Place()) == cell) return Refuse(books[book], sleeper, "Zzz ... taken ... zzz ...");
        auto other = std::ranges::find(cells, cell);
        // The occupant moves to where the new book came from. If book 0 goes from (0, 0) to book
        // 3's cell, book 3 goes to (0, 0); if book 0 came from the floor, book 3 is sent home.
        if (other != cells.end()) Put(int(other - cells.begin()), before);
        Put(book, cell);
        if (book >= maths) Shun(book);
        Check();
    }

    void Put(int book, Grid::Cell cell) {
        cells[book] = cell;
        if (cell == floor) return SendHome(books[book]);
        Play("knock");
        books[book].MoveTo(grid.Middle(cell), 0.15f);
    }

    bool IsBeside(Node& sleeper, int book) {
        Grid::Cell bed = grid.At(sleeper.Place()), cell = cells[book];
        // Only a shared edge counts: (1, 1) and (1, 2) give 0 + 1 = 1, but the diagonal (1, 1) and
        // (2, 2) gives 2.
        return cell != floor && std::abs(bed.column - cell.column) + std::abs(bed.row - cell.row) == 1;
    }

    // As far as the box allows.
    void Shun(int book) {
        for (Node& sleeper : sleepers)
            if (IsBeside(sleeper, book)) sleeper.Nudge((sleeper.Place() - grid.Middle(cells[book])) * 0.07f, 1.5f);
    }

    void Check() {
        // The first match returns, so only one sleeper eats and the win below isn't considered.
        for (int i = 0; i < sleepers.size(); i++)
            for (int book : dreams[i].food)
                if (IsBeside(sleepers[i], book)) return Res(Eat(i, book));
        if (!std::ranges::count(cells, floor)) Win(Sleep());
    }

    Routine Eat(int sleeper, int book) {
        Say(sleepers[sleeper], dreams[sleeper].says);
        co_await Wait(1.2f);
        co_await sleepers[sleeper].MoveTo(books[book], 0.2f);
        Play("swallow");
        books[book].Hide();
    }

    Routine Sleep() {
        co_await Wait(0.5f);
        night->ToFront();
        night->FadeIn(0.8f);
        Play("snore");
        for (Node& book : books) book.SetMood("asleep");
        for (Node& sleeper : sleepers) sleeper.Shake(8, 1);
        co_await Wait(0.6f);
        Say(sleepers[2], "Grrrumble ... zzz ...");
    }
};
LEVEL(Level663);
