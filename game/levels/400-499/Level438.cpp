/*
 * The lamps are swapped up and down within their column until a row shows one kind in all three.
 * Swap changes columns, Settle moves the lamps to match, and Agree takes out a row that matches.
 * Agree then calls itself again after a pause, so one swap can clear several rows. The level is
 * won when the columns are empty.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// They only have to agree: three of a colour side by side are content, and go out.
class Level438 : public LevelBase {
    PIECES(Node, lamps, 9);                  // three columns, each from the top to the bottom
    PIECES(Node, slots, 9);
    PIECE(Person, girl, boy);
    PIECE(Node, heart);
    const std::vector<int> kinds = {0, 1, 2, 1, 0, 2, 0, 2, 1};
    const std::vector<const char*> words = {"Stop!", "Wait!", "Go!"};
    std::vector<std::vector<int>> columns = {{2, 1, 0}, {5, 4, 3}, {8, 7, 6}};         // from the bottom to the top

    void Start() override {
        WhenSwiped(lamps, "up", [this](int lamp) { Swap(lamp, 1); });
        WhenSwiped(lamps, "down", [this](int lamp) { Swap(lamp, -1); });
        for (const char* way : {"left", "right"}) WhenSwiped(lamps, way, [this](Node& lamp) { Say(lamp, "I live on this pole!"); });
        WhenTapped(lamps, [this](int lamp) { Say(lamps[lamp], words[kinds[lamp]]); });
    }

    void Swap(int lamp, int way) {
        // Lamps never change columns, so the number tells which one it is: 7 / 3 = 2, the last.
        std::vector<int>& column = columns[lamp / 3];
        auto from = std::ranges::find(column, lamp), to = from + way;
        if ((way < 0 && from == column.begin()) || to == column.end()) return Say(lamps[lamp], "That's the end of the pole!");
        std::iter_swap(from, to);
        Play("swish");
        Settle();
        // The slide in Settle takes 0.2 seconds, so the lamps are at rest before any goes out.
        After(0.5f, [this] { Agree(); });
    }

    void Settle() {
        // Rows count from the bottom but slots from the top. Column 1, row 0 gives slot 3 + 2 - 0
        // = 5, the lowest of that column. When a lamp is gone, those above it sink by one.
        for (size_t column = 0; column < 3; column++)
            for (size_t row = 0; row < columns[column].size(); row++) lamps[columns[column][row]].MoveTo(slots[int(3 * column + 2 - row)], 0.2f);
    }

    // The lowest row that says the same, or the number of rows.
    size_t AgreedRow() const {
        // Agree takes one lamp from each column at a time, so all three stay equally long and the
        // first can speak for them.
        size_t row = 0;
        auto kind = [&](size_t column) { return kinds[columns[column][row]]; };
        while (row < columns[0].size() && (kind(0) != kind(1) || kind(1) != kind(2))) row++;
        return row;
    }

    void Agree() {
        if (columns[0].empty()) return Win(Run());
        size_t row = AgreedRow();
        if (row == columns[0].size()) return;
        // The word has to be read before the erasing below, after which the same row means another
        // lamp.
        const char* word = words[kinds[columns[1][row]]];
        Play("bell");
        Say(lamps[columns[1][row]], word);
        for (auto& column : columns) {
            lamps[column[row]].Vanish(0.4f);
            column.erase(column.begin() + long(row));
        }
        After(0.5f, [this, mayGo = word == words.back()] {
            Play("swish");
            // Swapping lamps 7 and 8 at the start clears the lowest row with "Go!", but the rest
            // reads 1, 0, 1 and 0, 1, 0, so she has to wait.
            bool othersDisagree = AgreedRow() == columns[0].size() && !columns[0].empty();
            if (mayGo && othersDisagree) Say(girl, "Go? Not according to the others!");
            Settle();
            Agree();
        });
    }

    Routine Run() {
        girl->SetPose("run");
        girl->SetFace("grinning-face");
        co_await girl->MoveYTo(boy->position.y, 1);
        Play("kiss");
        heart->PopIn();
        girl->SetPose("stand");
    }
};
LEVEL(Level438);
