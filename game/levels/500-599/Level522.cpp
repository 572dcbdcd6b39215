/*
 * Fills the wall cell by cell with copies of the chosen stones' signs, and reads it a row of four
 * at a time. Paint colours each sign and keeps two tallies: right for the current row, said for
 * the sentence across rows. Read judges a finished row: four right start Answer, a full wall goes
 * to Stay, and otherwise the next row begins.
 */
#include "game/levels/framework/Level.h"

// Before there were letters one wrote with what sounds alike: sun, bee, back, four.
class Level522 : public LevelBase {
    PIECES(Node, stones, 6);
    PIECES(Node, signs, 6);                      // on them: the four of the sentence, then two others
    PIECES(Node, cells, 16);                     // row by row
    PIECES(Node, colours, 3);                    // right; in the wrong place; not in the sentence
    PIECE(Person, mother, son);
    PIECE(Node, answer);
    static constexpr int length = 4;
    int count = 0, right = 0;
    int said = 0;                                // signs of the sentence, wherever it began

    void Start() override {
        for (int i = 0; i < stones.size(); i++) signs[i].SetParentLocal(stones[i]);
        WhenTapped(stones, [this](int i) { Paint(i); });
        WhenBrought(stones, cells, [this](int i) { Paint(i); });
    }

    void Paint(int stone) {
        SendHome(stones[stone]);
        if (count == cells.size()) return;
        Node& cell = cells[count];
        int column = count++ % length;
        // The sentence is stones 0 to 3 in order, so a stone is right just where its number is the
        // column.
        bool isRight = stone == column;
        right += isRight;
        Node& colour = colours[isRight ? 0 : stone < length ? 1 : 2].Copy("colour");
        Node& symbol = signs[stone].Copy("symbol");
        for (Node* mark : {&colour, &symbol}) {
            mark->SetParentLocal(cell);
            mark->position = {};
            mark->PopIn();
        }
        Play(isRight ? "snap" : "scratch");
        // A sign that doesn't go on with the sentence may still begin it: 0, 1, 0 gives 1, 2, 1.
        // After 5, 0, 1, 2, 3 the sentence is complete but began in the second cell, so the hint
        // about rows is given.
        said = stone == said ? said + 1 : stone == 0;
        if (column == length - 1) Read();
        else if (said == length) Say(mother, "That's it! But he only reads whole rows.");
        said %= length;
    }

    void Read() {
        // Asked first, so a right last row wins although the wall is full.
        if (right == length) Win(Answer());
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
        Say(mother, "The wall's full. I'll just stay at home, then.");
        co_await Wait(1);
    }
};
LEVEL(Level522);
