/*
 * Reads five clocks as five steps for the waiter across a carpet of four by four, from {0, 0} to
 * seat. Set turns a clock and keeps its quarter, which is an index into ways. On the bell Fly asks
 * Course how the quarters are to be read and walks them one by one. It ends in Win at the seat,
 * and in Res after a Crash or a Stray.
 */
#include "game/levels/framework/Grid.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// For a pilot twelve o'clock is straight ahead, and three o'clock is on his right.
class Level497 : public LevelBase {
    PIECE(Node, room, bell, soup, table);
    PIECE(Person, waiter, guest);
    PIECES(Node, clocks, 5);
    PIECES(Node, hands, 5);
    using Cell = Grid::Cell;
    Grid tiles{room, 4, 4};
    const std::vector<Cell> ways = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};          // at twelve, three, six and nine
    const std::vector<Cell> cats = {{2, 3}, {0, 1}, {2, 1}, {2, 0}};
    // Three columns and two rows from the start, so all five steps are needed and none may lead
    // away. The cats leave one route: right, up, up, right, right.
    const Cell seat{3, 2};
    std::vector<size_t> quarters = {0, 0, 0, 0, 0};

    void Start() override {
        WhenTapped(clocks, [this](int i) { Set(i); });
        WhenTapped(bell, [this] { Fly(); });
    }

    void Set(int clock) {
        Play("tick");
        size_t& quarter = quarters[clock];
        quarter = (quarter + 1) % ways.size();
        // quarter is unsigned, so it becomes a float before it meets the minus sign. Three o'clock
        // is -90, six is -180.
        hands[clock].TurnTo(-90 * float(quarter), 0.2f);
    }

    bool IsFree(const Cell& cell) { return tiles.Has(cell) && !std::ranges::count(cats, cell); }

    bool Arrives(const std::vector<size_t>& course) {
        Cell at{0, 0};
        // Fails at the first cat or edge, even if the later steps would lead to the seat.
        for (size_t quarter : course)
            if (at = at + ways[quarter]; !IsFree(at)) return false;
        return at == seat;
    }

    // He reads them like a line of text. Twelve is the top of the carpet, or the tip of his nose if that brings him there.
    std::vector<size_t> Course() {
        std::vector<size_t> byNose = quarters;
        // Adds each turn to the heading before it, which is already worked out: 1, 3, 0, 1, 0 by
        // the nose becomes 1, 0, 0, 1, 1 by the carpet.
        for (size_t i = 1; i < byNose.size(); i++) byNose[i] = (byNose[i] + byNose[i - 1]) % ways.size();
        // The nose reading is used if it arrives. Otherwise he flies the clocks as they stand,
        // right or wrong.
        return Arrives(byNose) ? byNose : quarters;
    }

    Routine Fly() {
        Lock lock(GetNode());
        Play("bell");
        Cell at{0, 0};
        std::vector<size_t> course = Course();
        for (size_t quarter : course) {
            at = at + ways[quarter];
            waiter->TurnTo(ways[quarter].column * -14, 0.2f);
            Play("swish");
            co_await waiter->MoveTo(tiles.Middle(at), 0.6f);
            // Checked after the move, so that he's seen running into the cat or off the carpet.
            // With all clocks at twelve that's the very first step, to {0, 1}.
            if (!IsFree(at)) co_return Res(Crash());
        }
        waiter->TurnTo(0, 0.2f);
        at == seat ? Win(Land()) : Res(Stray());
    }

    Routine Crash() {
        Play("cat");
        waiter->SetFace("face-screaming-in-fear");
        soup->JumpTo(soup->position + Vec2{40, -40}, 60, 0.5f);
        soup->TurnBy(170, 0.5f);
        Say(waiter, "Mayday!");
        co_await Wait(0.5f);
    }

    Routine Stray() {
        Say(guest, "What about my soup?");
        co_await Wait(0.5f);
    }

    Routine Land() {
        soup->SetParent(table);
        soup->MoveTo(Vec2{0, 30}, 0.4f);
        waiter->MoveBy({-140, 0}, 0.4f);
        Play("tada");
        Say(waiter, "We've just landed on table seven.");
        guest->SetFace("star-struck");
        co_await Wait(1.5f);
        Play("clap");
        guest->SetPose("cheer");
    }
};
LEVEL(Level497);
