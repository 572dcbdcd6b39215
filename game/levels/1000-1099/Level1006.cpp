/*
 * Shows the cobs when the sack is tapped and roasts whichever are dropped into the flue, several
 * at once if need be. Roast takes a pit, waits and pops, and Rise lifts the heap and Santa; the
 * fifth pop starts Erupt. The set thrown holds the cobs that have gone in, popped counts those
 * that are done.
 */
#include "game/levels/framework/Level.h"

#include <set>

// It's hot in the chimney, and hot corn needs more room.
class Level1006 : public LevelBase {
    PIECES(Node, cobs, 5);
    PIECES(Node, pits, 5);               // on the stove, around his boots
    PIECES(Node, rain, 13);
    PIECE(Node, sack, flue, heap, reindeer, bell);
    PIECE(Person, santa, boy);
    static constexpr float roasting = 3, step = 95;
    std::set<Node*> thrown;
    int popped = 0;

    void Start() override {
        WhenTapped(sack, [this] { Open(); });
        WhenBrought(cobs, flue, [&, this](Node& cob) { Roast(cob); });
        WhenTapped(reindeer, [this] { DropBell(); });
    }

    void Open() {
        // The first cob vanishes after roasting, so its being hidden doesn't prove the sack
        // unopened; the set of thrown cobs settles that.
        if (cobs[0].IsShown() || !thrown.empty()) return;
        Play("pop");
        for (Node& cob : cobs) cob.PopIn();
    }

    Routine DropBell() {
        Lock lock(reindeer);
        // Santa's place is read at the moment of the tap, so the bell finds him however far he has
        // risen.
        co_await bell->MoveTo(santa->Place() + Vec2{0, 150}, 0.6f, Ease::InQuad);
        Play("bell");
        Say(santa, "Ho, ho, ouch!");
        co_await Wait(0.5f);
        co_await bell->GoHome();
    }

    Routine Roast(Node& cob) {
        // A cob that is already in the set is turned away, so none is roasted or counted twice.
        if (!thrown.insert(&cob).second) co_return;
        Play("fall");
        // The set has just grown, so the first cob gets pit 0 and the fifth pit 4.
        co_await cob.SeatOn(pits[int(thrown.size()) - 1], 0.6f);
        Play("sizzle");
        cob.ColourTo("#a8643a", roasting);
        co_await Wait(roasting);
        Play("pop");
        cob.Vanish();
        Rise();
    }

    void Rise() {
        for (Node& piece : Pieces{heap, santa}) {
            // The home is raised first and the move aims at it, so two pops close together still
            // add up to 190 units.
            piece.SetHome(piece.Home() + Vec2{0, step});
            piece.MoveTo(piece.Home(), 0.5f);
        }
        if (++popped == cobs.size()) Win(Erupt());
        else Say(santa, popped == 1 ? "Ho, ho ... oh?" : "Ho, ho, up!");
    }

    Routine Erupt() {
        co_await Wait(0.5f);
        Play("boom");
        santa->SetPose("cheer");
        santa->SetFace("star-struck");
        co_await santa->JumpTo({230, 230}, 200, 0.8f);
        for (Node& puff : rain) {
            puff.Show();
            puff.MoveBy({0, -1250}, 2.5f, Ease::Linear);
        }
        Say(boy, "It's snowing supper!");
        co_await Wait(1.5f);
    }
};
LEVEL(Level1006);
