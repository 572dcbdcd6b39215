#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// The chameleon can turn any colour, but only one at a time: no patterns.
class Level412 : public LevelBase {
    PIECE(ArrowPad, pad);
    PIECE(Node, market, ghost, ghostImage, hawk);
    PIECES(Node, guests, 12);
    using Cell = std::pair<int, int>;                // column and row, from the bottom on the left
    static constexpr Cell start{4, 5}, exit{5, 0};
    static constexpr float offset = 118;
    const std::vector<Cell> traps = {{1, 0}, {1, 2}, {1, 4}, {1, 5}, {2, 2}, {3, 1}, {3, 2}, {3, 3}, {3, 4}, {4, 4}};
    Cell ghostPos = start;

    void Start() override {
        pad->pressed.Add([this](Vec2 way) { Go(way); });
        const std::map<std::string, Vec2> ways = {{"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
        for (auto& [name, way] : ways) WhenSwiped(market, name, [this, way] { Go(way); });
    }

    void Go(Vec2 way) {
        Cell next{ghostPos.first + int(way.x), ghostPos.second + int(way.y)};
        ghostImage->Hide();
        bool inside = next.first >= 0 && next.first < 5 && next.second >= 0 && next.second < 6;
        if (!inside && next != exit) return;
        ghostPos = next;
        ghost->MoveBy(way * offset, 0.15f);
        if (std::ranges::count(traps, next)) return void(Hiccup());
        Play("slide");
        if (next == exit) Win(Celebrate());
    }

    // The hawk laughs, and drops him where he began.
    Routine Hiccup() {
        Lock lock(pad->GetNode(), market);
        ghostImage->Show();
        for (const char* colour : {"#ff7a7a", "#ffffff", "#ff7a7a", "#ffffff"}) {
            ghostImage->SetColour(colour);
            co_await Wait(0.12f);
        }
        Play("laugh");
        Vec2 perch = hawk->position;
        co_await hawk->MoveTo(ghost, 0.3f);
        hawk->MoveTo(perch, 0.5f);
        Wrong(ghost, [this] {
            ghostPos = start;
            ghost->GoHome();
        });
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
