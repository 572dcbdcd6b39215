/*
 * The box is a grid of 3 by 3 with a gap in the middle, and a swiped chocolate changes places with
 * its neighbour, be it another chocolate or the gap. However they are pushed, that doesn't win. It
 * takes a ring, brought to the gap or to the woman, and either way Propose seats it in the gap.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// What fits into the gap and makes her forget all about chocolate is a golden ring off the curtain.
class Level195 : public LevelBase {
    PIECES(Node, chocolates, 8);
    PIECES(Node, rings, 4);
    PIECE(Node, gap, curtain);
    PIECE(Person, man, woman);
    static constexpr int side = 3;
    std::vector<Node*> box;              // row by row

    void Start() override {
        for (Node& chocolate : chocolates) {
            box.push_back(&chocolate);
            WhenSwiped(chocolate, "up", [this, &chocolate] { Push(chocolate, 0, -1); });
            WhenSwiped(chocolate, "down", [this, &chocolate] { Push(chocolate, 0, 1); });
            WhenSwiped(chocolate, "left", [this, &chocolate] { Push(chocolate, -1, 0); });
            WhenSwiped(chocolate, "right", [this, &chocolate] { Push(chocolate, 1, 0); });
        }
        // Index 4 is the middle of the 9 places. The gap goes in after the loop, so the last four
        // chocolates move up to 5 to 8.
        box.insert(box.begin() + 4, &gap.Get());
        for (Node& ring : rings) {
            WhenBrought(ring, gap, [this, &ring] { Win(Propose(ring)); });
            WhenBrought(ring, woman, [this, &ring] { if (woman->Holds(ring.Place())) Win(Propose(ring)); });      // not just above her
        }
    }

    void Push(Node& chocolate, int right, int down) {
        int place = int(std::ranges::find(box, &chocolate) - box.begin());
        // Column and row are checked apart, or a push over the right edge would land in the next
        // row. From place 5, which is column 2 and row 1, a push to the right gives column 3 and
        // is ignored.
        int column = place % side + right, row = place / side + down;
        if (std::min(column, row) < 0 || std::max(column, row) == side) return;
        Play("slide");
        // A reference to the place in the box, not a copy of the pointer, so that the swap at the
        // end changes the box itself.
        Node*& other = box[row * side + column];
        // Both homes are read before either is set, otherwise the two would end up with the same
        // one.
        Vec2 from = chocolate.Home(), to = other->Home();
        chocolate.SetHome(to);
        other->SetHome(from);
        chocolate.MoveTo(to, 0.25f);
        other->MoveTo(from, 0.25f);
        std::swap(box[place], other);
    }

    Routine Propose(Node& ring) {
        Play("snap");
        co_await ring.SeatOn(gap);
        woman->SetFace("smiling-face-with-heart-eyes");
        woman->SetPose("cheer");
        Say(woman, "YES!");
        man->SetFace("flushed-face");
        co_await Wait(1);
        Play("fall");
        curtain->MoveBy({0, -500}, 0.5f, Ease::InQuad);
    }
};
LEVEL(Level195);
