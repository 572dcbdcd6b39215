/*
 * Both lanes have to be wiped wet before the snails can run. Wetness comes from a drop, either
 * brought straight to a lane or soaked up by the towel in Dab, where the shown damp piece is the
 * only record of it. Wipe changes the label to "10", and that text is what IsClean reads later.
 * The second clean lane starts Run through Win.
 */
#include "game/levels/framework/Level.h"

// A nought wiped away makes 10 metres of 100, and sweat makes the towel wet.
class Level802 : public LevelBase {
    PIECES(Node, snails, 2);
    PIECES(Node, drops, 2);
    PIECES(Label, lanes, 2);
    PIECES(Node, ribbons, 2);
    PIECE(Node, towel, damp, referee);
    int cleaned = 0;

    void Start() override {
        WhenBrought(towel, drops, [this](int i) { Dab(drops[i]); });
        // Snail and drop share an index, so dabbing snail 1 takes drop 1.
        WhenBrought(towel, snails, [this](int i) { Dab(drops[i]); });
        WhenBrought(towel, lanes, [this](int i) {
            // Checked before the towel is used, or a clean lane would cost it its dampness.
            if (IsClean(i)) return;
            Wipe(i, damp->IsShown());
            damp->Hide();
        });
        WhenTapped(lanes, [this](int i) { Wipe(i, false); });
        WhenBrought(drops, lanes, [this](Node& drop, int i) {
            if (IsClean(i)) return;
            drop.Hide();
            Wipe(i, true);
        });
        WhenTapped(towel, [this] {
            if (damp->IsShown()) Play("squirt");
            else Say(referee, "It's bone dry.");
        });
    }

    bool IsClean(int lane) { return lanes[lane].Text() == "10"; }

    void Dab(Node& drop) {
        // A damp towel takes no second drop, so each drop is good for one lane.
        if (damp->IsShown() || !drop.IsShown()) return;
        Play("plop");
        drop.Hide();
        damp->Show();
        towel->Punch(0.12f, 0.2f);
    }

    void Wipe(int lane, bool wet) {
        if (IsClean(lane)) return;
        Play("brush");
        // A dry wipe leaves label and count as they were.
        if (!wet) return Say(referee, "You're just raising dust. Too dry!");
        lanes[lane].SetText("10");
        lanes[lane].Punch(0.18f, 0.25f);
        ribbons[lane].MoveXTo(180, 0.5f);
        if (++cleaned == lanes.size()) Win(Run());
        else Say(snails[1 - lane], "What about me?");
    }

    Routine Run() {
        Play("whistle");
        Say(referee, "A sprint finish!");
        // Not awaited, so both snails run side by side.
        snails[0].MoveXTo(130, 4, Ease::Linear);
        co_await snails[1].MoveXTo(130, 4, Ease::Linear);
        Play("tada");
    }
};
LEVEL(Level802);
