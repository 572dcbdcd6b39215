/*
 * Shows the levels in pages of one reused grid: Open sets the page, and NumberAt turns a cell into
 * its level number. Start has to make the dots and the interval buttons before its first Open,
 * which indexes both. Taps ask NumberAt when they happen, so the handlers set once serve whichever
 * page is open.
 */
#include "game/GameManager.h"
#include "game/core/LevelOrder.h"
#include "game/screens/Screen.h"

// Any level that was ever reached can be played again. There are a thousand: pages of twenty, and a way to each hundred.
class Levels : public Screen {
    PIECE(Node, close, previous, next, dot, indicator);
    PIECE(Label, interval);
    PIECES(Label, level, 20);
    PIECES(Node, mark, 20);
    PICTURE(solved, skipped, locked);
    static constexpr int hundred = 100;
    std::vector<Node*> dots, intervals;
    int last = 0, page = 0;                      // level; from 0

    void Start() override {
        App& app = GetApp();
        // Numbers start at 1, so the first and the final entry of the order are not offered: 1002
        // entries give levels 1 to 1000.
        last = int(app.order.Levels().size()) - 2;
        for (int i = 0; i < level.size(); i++) WhenTapped(level[i], [this, &app, i] { app.game.OpenLevel(NumberAt(i)); });
        WhenTapped(close, [&app] { app.game.ResumeLevel(); });
        WhenTapped(previous, [this] { Open(page - 1); });
        WhenTapped(next, [this] { Open(page + 1); });
        MakeDots();
        MakeIntervals();
        Open(PageOf(app.game.LastUnlockedLevel()));
    }

    int NumberAt(int i) const { return page * level.size() + i + 1; }
    // Levels 1 to 20 are on page 0, and 21 is on page 1. The clamp keeps a player who is past the
    // last level on the last page.
    int PageOf(int number) const { return (std::min(number, last) - 1) / level.size(); }

    void MakeDots() {
        int pages = PageOf(last) + 1;
        // Dots stand 30 apart until they would grow too wide: 50 pages get 560 / 50 = 11.2.
        float gap = std::min(30.f, 560.f / float(pages));
        for (int i = 0; i < pages; i++) {
            dots.push_back(&dot->Copy("page"));
            dots.back()->position.x = (float(i) - float(pages - 1) / 2) * gap;
        }
        dot->Hide();
    }

    void MakeIntervals() {
        constexpr int columns = 6;
        // Rounds up: 1000 levels make 10 buttons, 1001 make 11.
        int count = (last - 1) / hundred + 1;
        for (int first = 0; first < last; first += hundred) {
            int i = int(intervals.size());
            Label& button = interval->Copy("hundred");
            // Rows of six, centred by the width of the first row. Button 7 is in column 1 of row
            // 1, at x = (1 - 2.5) * 126 = -189 and y = -566.
            button.position = {(float(i % columns) - float(std::min(columns, count) - 1) / 2) * 126, -470 - float(i / columns) * 96};
            button.SetText(fmt::format("{}-{}", first + 1, std::min(first + hundred, last)));
            WhenTapped(button, [this, first] { Open(PageOf(first + 1)); });
            intervals.push_back(&button);
        }
        interval->Hide();
    }

    void Open(int wanted) {
        // Shrinks the dot of the page being left, so it must come before page changes.
        dots[size_t(page)]->ScaleTo(0.5f, 0.2f);
        page = wanted;
        dots[size_t(page)]->ScaleTo(1, 0.2f);
        previous->SetShown(page > 0);
        next->SetShown(page < int(dots.size()) - 1);
        // Page 5 starts at level 101, which gives interval 1. A page never spans two intervals,
        // because 100 is a multiple of the 20 cells.
        indicator->position = intervals[size_t((NumberAt(0) - 1) / hundred)]->position;
        for (int i = 0; i < level.size(); i++) {
            bool exists = NumberAt(i) <= last;
            level[i].SetShown(exists);
            if (!exists) continue;
            Fill(level[i], mark[i], NumberAt(i));
            level[i].PopIn(0.25f).After(0.012f * float(i));
        }
    }

    void Fill(Label& button, Node& sign, int number) {
        GameManager& game = GetApp().game;
        int reached = game.LastUnlockedLevel();
        bool wasSkipped = game.IsLevelSkipped(number);
        button.SetText(std::to_string(number));
        SetUsable(button, number <= reached);
        // The order of the tests matters: locked comes first, then the level reached, and only
        // levels before it show whether they were skipped.
        button.SetColour(number > reached ? "#a9c3d1" : number == reached ? "#ffb020" : wasSkipped ? "#5fb4ee" : "#43b581");
        sign.SetPicture(number > reached ? locked : wasSkipped ? skipped : solved);
        // The level reached is neither locked nor behind the player, so it carries no mark.
        sign.SetShown(number != reached);
    }
};
SCRIPT(Levels);
