#include "game/levels/framework/Level.h"

#include <algorithm>

// Before there were letters one wrote with what sounds alike: sun, bee, back, four.
class Level522 : public LevelBase {
    PIECES(Node, stones, 6);
    PIECES(Node, cells, 16);                     // row by row
    PIECES(Node, colours, 3);                    // right; in the wrong place; not in the sentence
    PIECE(Person, mother, son);
    PIECE(Node, answer);
    const std::vector<int> rightIndexes = {0, 5, 1, 4};
    int count = 0, right = 0;
    size_t said = 0;                             // signs of the sentence, wherever it began

    void Start() override {
        for (int i = 0; i < stones.size(); i++) {
            WhenTapped(stones[i], [this, i] { Paint(i); });
            WhenBrought(stones[i], cells, [this, i] { Paint(i); });
        }
    }

    void Paint(int stone) {
        SendHome(stones[stone]);
        if (count == cells.size() || IsOver()) return;
        Node& cell = cells[count];
        int column = count++ % 4;
        bool isRight = rightIndexes[size_t(column)] == stone;
        right += isRight;
        Node& colour = colours[isRight ? 0 : std::ranges::count(rightIndexes, stone) ? 1 : 2].Copy("colour");
        Node& symbol = stones[stone].Children().front()->Copy("symbol");
        for (Node* mark : {&colour, &symbol}) {
            mark->SetParentLocal(cell);
            mark->position = {};
            mark->PopIn();
        }
        Play(isRight ? "snap" : "scratch");
        said = stone == rightIndexes[said] ? said + 1 : stone == rightIndexes[0];
        if (column == 3) Read();
        else if (said == rightIndexes.size()) Say(mother, "That's it! But he only reads whole rows.");
        said %= rightIndexes.size();
    }

    void Read() {
        if (right == 4) Win(Answer());
        else if (count == cells.size()) Res(Stay());
        else Say(mother, "I can't read that out!");
        right = 0;
    }

    Routine Answer() {
        mother->SetFace("smiling-face-with-smiling-eyes");
        Play("steps");
        co_await mother->MoveBy({300, 0}, 1.2f);
        son->PopIn();
        Say(son, "Sun. Bee. Back. Four ... Four bees?");
        co_await Wait(3);
        son->SetFace("face-with-open-mouth");
        Say(son, "Ah!");
        answer->PopIn();
    }

    Routine Stay() {
        mother->SetFace("weary-face");
        Say(mother, "The wall is full. Then I'll stay at home.");
        co_await Wait(1);
    }
};
LEVEL(Level522);
