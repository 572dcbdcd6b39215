/*
 * Pawn and queen live on the squares of a four by four board, and their nodes merely follow. A
 * swipe sends him one way and her the other, each up to the edge or the castle; the new squares
 * are settled at once, then the tweens catch up. On an empty board the two stay mirror images
 * through the centre, so the castle has to break the symmetry. Winning depends on their nodes
 * touching, which can happen in mid slide.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Both slide until something stops them, she the opposite way: the castle beside him holds him back.
class Level408 : public LevelBase {
    PIECE(Node, pawn, queen, castle, board, king);
    static constexpr int side = 4;
    static constexpr float cell = 150;
    struct Square {
        // Column and row -1 lie off the board, so a castle in the hand blocks nobody.
        int column = -1, row = -1;
        bool operator==(const Square&) const = default;
    };
    int slides = 0;
    Square pawnAt{0, 3}, queenAt{3, 0}, castleAt;

    void Start() override {
        WhenSwiped(pawn, "right", [this] { Push(1, 0); });
        WhenSwiped(pawn, "left", [this] { Push(-1, 0); });
        WhenSwiped(pawn, "up", [this] { Push(0, -1); });
        WhenSwiped(pawn, "down", [this] { Push(0, 1); });
        WhenBrought(castle, board, [this] { Place(); });
        WhenTaken(castle, [this] { castleAt = {}; });
        WhenMeet(pawn, queen, [this] { Meet(); });
    }

    Vec2 PlaceOf(Square at) const {
        constexpr float middle = float(side - 1) / 2;
        // Rows count downwards while y grows upwards: {0, 3} lies 225 left of the centre and 225
        // below it.
        return board->position + Vec2{float(at.column) - middle, middle - float(at.row)} * cell;
    }

    bool IsFree(Square at) const {
        return std::min(at.column, at.row) >= 0 && std::max(at.column, at.row) < side && at != castleAt;
    }

    void Place() {
        float nearest = 1e9f;
        Square best;
        for (int i = 0; i < side * side; i++) {
            Square at{i % side, i / side};
            float away = Distance(PlaceOf(at), castle->position);
            if (at == pawnAt || at == queenAt || away >= nearest) continue;
            nearest = away;
            best = at;
        }
        castleAt = best;
        Play("snap");
        castle->MoveTo(PlaceOf(best), 0.2f);
    }

    Tween Slide(Node& piece, Square& at, int right, int down) {
        int steps = 0;
        // With the castle on {2, 3}, a push to the right takes him from {0, 3} to {1, 3} and her
        // from {3, 0} to {0, 0}: no longer mirrored.
        for (Square next{at.column + right, at.row + down}; IsFree(next); next = {at.column + right, at.row + down}) {
            at = next;
            steps++;
        }
        return piece.MoveTo(PlaceOf(at), float(std::max(steps, 1)) * 0.5f);
    }

    // Nobody has stood in their way yet.
    bool IsMirrored() const { return pawnAt == Square{side - 1 - queenAt.column, side - 1 - queenAt.row}; }

    Routine Push(int right, int down) {
        Lock lock(pawn, castle);
        Play("slide");
        Tween his = Slide(pawn, pawnAt, right, down), hers = Slide(queen, queenAt, -right, -down);
        co_await his;
        // His slide may be the longer one, so hers can be finished by now.
        if (hers.IsLive()) co_await hers;
        if (!IsMirrored() || IsOver()) co_return;
        if (++slides == 1) Say(pawn, "We just can't stop!");
        else Say(castle, "Shall I stop one of you?");
    }

    void Meet() {
        Win(2.5f);
        Play("kiss");
        // Their slides would otherwise go on pulling them to their squares.
        pawn->KillTweens();
        queen->KillTweens();
        pawn->MoveTo(queen->position - Vec2{70, 0}, 0.3f);       // with the rose between them
        pawn->SetMood("in love");
        queen->SetMood("in love");
        Say(king, "Check? ... MATE?");
    }
};
LEVEL(Level408);
