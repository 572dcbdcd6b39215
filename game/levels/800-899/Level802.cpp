#include "game/levels/framework/Level.h"

// The 100 is only chalk: a nought wiped away makes 10 metres of it.
class Level802 : public LevelBase {
    PIECES(Node, snails, 2);
    PIECES(Label, lanes, 2);
    PIECES(Node, ribbons, 2);
    PIECE(Node, towel, referee);
    int cleaned = 0;

    void Start() override {
        for (int i = 0; i < lanes.size(); i++) {
            WhenBrought(towel, lanes[i], [this, i] { Wipe(i); });
            WhenRubbed(lanes[i], 0.6f, [this, i] { Wipe(i); });
        }
    }

    void Wipe(int lane) {
        if (lanes[lane].Text() == "10") return;
        Play("brush");
        lanes[lane].SetText("10");
        lanes[lane].Punch(0.18f, 0.25f);
        ribbons[lane].MoveXTo(180, 0.5f);
        if (++cleaned == lanes.size()) Win(Run());
        else Say(snails[1 - lane], "And me?");
    }

    Routine Run() {
        Play("whistle");
        Say(referee, "The final spurt!");
        snails[0].MoveXTo(130, 4, Ease::Linear);
        co_await snails[1].MoveXTo(130, 4, Ease::Linear);
        Play("tada");
    }
};
LEVEL(Level802);
