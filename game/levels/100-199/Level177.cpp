/*
 * Wins once two of the three ones sit in gaps. Place() seats each of them, and count tells the
 * first, which moves the flipper, from the second, which starts Smile().
 */
#include "game/levels/framework/Level.h"

// Two long white teeth stand side by side on the board.
class Level177 : public LevelBase {
    PIECES(Node, ones, 3);               // with the I
    PIECES(Node, gaps, 2);
    PIECE(Node, walrus, flipper, flash);
    PIECES(Person, children, 2);
    int count = 0;

    void Start() override {
        WhenBrought(ones, gaps, [&](Node& one, Node& gap) { Place(one, gap); });
    }

    void Place(Node& one, Node& gap) {
        Play("snap");
        gap.Hide();
        one.ScaleTo(1.5f, 0.25f);
        one.SeatOn(gap);
        // The old value is compared: 0 for the first, 1 for the second.
        if (count++ == 0) flipper->MoveBy({110, -130}, 0.3f);
        else Win(Smile());
    }

    Routine Smile() {
        walrus->Punch(0.06f);
        co_await Wait(0.6f);
        Play("camera");
        flash->Appear(0.3f);
        for (Person& child : children) child.SetFace("grinning-face-with-smiling-eyes");
    }
};
LEVEL(Level177);
