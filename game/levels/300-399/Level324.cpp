#include "game/levels/framework/Level.h"

// They are in love with a brush, a money box and a bun. Somebody real has been waiting behind each.
class Level324 : public LevelBase {
    PIECE(Node, brush, piggyBank, bun, bin);
    PIECES(Node, hearts, 3);
    PIECES(Node, brides, 3);
    int thrown = 0;

    void Start() override {
        int couple = 0;
        for (Node& gift : Pieces{brush, piggyBank, bun}) {
            WhenBrought(gift, bin, [this, &gift, couple] { Throw(gift, couple); });
            couple++;
        }
    }

    Routine Throw(Node& gift, int couple) {
        if (gift.IsLocked()) co_return;          // it counts once
        Lock lock(gift);
        Play("swish");
        gift.MoveTo(bin, 1);
        co_await gift.ScaleTo(0, 1);
        gift.Hide();
        Play("crack");
        hearts[couple].Vanish();
        if (++thrown == 3) Win();
        co_await brides[couple].PopIn();
        Play("kiss");
        hearts[couple].PopIn();
    }
};
LEVEL(Level324);
