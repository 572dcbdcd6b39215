/*
 * Puts the glasses on the referee, who then sees the goal. Taking them off the board turns the
 * colon into wire, and putting them home turns it back. Glasses or board may be brought to the
 * referee, or he to either, and See() finishes all four cases.
 */
#include "game/levels/framework/Level.h"

// The 0:0 on the board is a pair of glasses.
class Level741 : public LevelBase {
    PIECE(Node, glasses, board, colon, wire, lenses, nose, score);
    PIECE(Person, referee, keeper);

    void Start() override {
        WhenTaken(glasses, [this] { colon->ReplaceWith(wire); });
        WhenHome(glasses, [this] { wire->ReplaceWith(colon); });
        WhenBrought(glasses, referee, [this] { Win(See()); });
        WhenBrought(board, referee, [this] { Win(See()); });
        WhenBrought(referee, glasses, [this] { Win(See()); });
        WhenBrought(referee, board, [this] { Win(See()); });
    }

    Routine See() {
        // Needed here too, since the win can come without the glasses having been taken.
        colon->ReplaceWith(wire);
        glasses->SetParent(referee);
        board->GoHome();
        referee->GoHome();
        co_await glasses->SeatOn(nose);
        lenses->PopIn();
        referee->SetFace("astonished-face");
        co_await Wait(0.8f);
        Play("whistle");
        referee->SetPose("point");
        keeper->SetFace("fearful-face");
        score->PopIn();
        Say(referee, "Goal! And that's a ball, not a baby!");
    }
};
LEVEL(Level741);
