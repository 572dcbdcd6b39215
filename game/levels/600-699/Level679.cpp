/*
 * Drawing, the brush and the bucket all end in Blot, the one place that blackens a square, counts
 * it and wins at twelve. Throw only picks the squares and hands them over.
 */
#include "game/levels/framework/Level.h"

// Nobody has to write anything into the black squares of a crossword.
class Level679 : public LevelBase {
    PIECES(Node, squares, 12);
    PIECES(Node, blots, 12);
    PIECE(Node, board, brush, bucket, ant, queen, glasses, inkOnQueen);
    static constexpr int row = 3;                // white squares, and a bucketful
    int blackened = 0;

    void Start() override {
        WhenDrawn(squares, [this](int square) { Blot(square); });
        WhenPasses(brush, squares, [this](int square) { Blot(square); });
        WhenBrought(bucket, board, [this] { Throw(); });
    }

    void Blot(int square) {
        // A finger or brush can cross a square again. Counting it twice would bring the win before
        // all the squares are black.
        if (blots[square].IsShown()) return;
        Play("plop");
        blots[square].PopIn(0.2f);
        if (++blackened == 1) Say(ant, "Oops! ... Well, that one's done.");
        if (blackened == squares.size()) Win(Check());
    }

    void Throw() {
        SendHome(bucket);
        Play("splash");
        inkOnQueen->Appear(2);
        Say(queen, "Right in the royal eye!");
        int square = 0;
        while (blots[square].IsShown()) square++;
        // Fills from the first white square to the end of its row. For square 4 the end is 4 - 1 +
        // 3 = 6, so 4 and 5 go black; for square 3 it's the whole row.
        for (int end = square - square % row + row; square < end; square++) Blot(square);
    }

    Routine Check() {
        co_await Wait(0.5f);
        glasses->PopIn();
        Say(queen, "Hmmm ...");
        co_await Wait(2);
        Play("clap");
        Say(queen, "Not one mistake!");
        ant->SetMood("happy");
    }
};
LEVEL(Level679);
