#include "game/levels/framework/Level.h"

// The baby really took the first two steps: one to drum with, one as a bed for its teddy.
class Level651 : public LevelBase {
    PIECES(Node, boards, 2);                     // the one it plays with, the teddy's bed
    PIECES(Node, gaps, 2);
    PIECES(Node, hops, 3);
    PIECE(Node, bag, baby, ship);
    PIECE(Person, viking);
    std::vector<bool> filled = {false, false};

    void Start() override {
        WhenTaken(boards, [this] { Cry(); });
        WhenBrought(boards, gaps, [this](Node& board, int gap) { Lay(board, gap); });
        WhenBrought(viking, gaps, [this] { Refuse(viking, viking, "Whoa! Mind the gap!"); });
        WhenBrought(bag, baby, [this] { Refuse(bag, baby, "Sock!"); });
    }

    void Cry() {
        Play("babyCry");
        Say(baby, "WAAAH!");
    }

    void Lay(Node& board, int gap) {
        if (filled[gap]) gap = 1 - gap;
        filled[gap] = true;
        Play("snap");
        board.SeatOn(gaps[gap]);
        if (filled[0] && filled[1]) Win(Board());
    }

    Routine Board() {
        co_await Wait(0.4f);
        viking->SetFace("grinning-face");
        viking->ToFront();
        for (Node& hop : hops) {
            Play("jump");
            co_await viking->JumpTo(hop.position, 60, 0.5f);
            if (&hop == &hops[1]) Say(viking, "Sorry, teddy!");
        }
        Play("horn");
        co_await Wait(0.6f);
    }
};
LEVEL(Level651);
