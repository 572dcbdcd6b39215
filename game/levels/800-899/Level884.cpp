/*
 * Four waiters disturb a proposal, and each has his own gesture that ends in Stop. Whether a
 * waiter's noise is shown is the one record of whether he is still at it, and Stop wins when none
 * is left. Ask can be tried at any time and makes the remaining ones lean in, as a hint.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// They all mean well, and each of the four has to be stopped in his own way.
class Level884 : public LevelBase {
    // These values index both waiters and noises, so the three orders must agree.
    enum { violinist, singer, grinder, pourer };
    PIECES(Person, waiters, 4);
    PIECES(Node, noises, 4);             // one for each
    PIECE(Person, man, woman, fifth);
    PIECE(Node, violin, roll, mouth, mill, cork, bottle, neck, box, room);

    void Start() override {
        WhenBrought(roll, waiters[singer], [this] { Plug(roll, mouth, singer); });
        WhenBrought(cork, waiters[pourer], [this] { Plug(cork, neck, pourer); });
        WhenBrought(cork, bottle, [this] { Plug(cork, neck, pourer); });
        WhenTapped(mill, [this] { Stop(grinder); });
        WhenTapped(man, [this] { Ask(); });
        // Fires on the middle of the violin leaving the room, not on a drop.
        When([this] { return !room->Holds(violin->Middle()); }, [this] { Follow(); });
        WhenBrought(box, woman, [this] { Ask(); });
    }

    // Where the violin goes, the violinist follows.
    void Follow() {
        waiters[violinist].LetGo();
        violin->LetGo();
        Play("steps");
        // Takes the sign of the violin's x: carried out at -500, it sends him to -800. Leaving by
        // the top or bottom goes by that sign too.
        waiters[violinist].MoveXTo(std::copysign(800.f, violin->Middle().x), 0.8f);
        Stop(violinist);
    }

    void Plug(Node& piece, Node& hole, int who) {
        // Gives the piece the hole's own parent, so that it belongs to the same figure as the
        // hole.
        piece.SetParent(*hole.Parent());
        piece.SeatOn(hole);
        Stop(who);
    }

    void Stop(int who) {
        // A second gesture on a quiet waiter does nothing, such as the cork brought again to the
        // bottle.
        if (!noises[who].IsShown()) return;
        Play("snap");
        noises[who].Hide();
        waiters[who].ForEach([](Node& part) { part.takesTouches = false; });
        if (std::ranges::none_of(noises, &Node::IsShown)) Win(Propose());
    }

    Routine Ask() {
        Say(man, "Will you m ...");
        co_await Wait(0.8f);
        // The last noise may have stopped during the wait. Then the loop would find nobody, and
        // loudest would stay at 0, the violinist.
        if (IsOver()) co_return;
        int loudest = 0;
        // The last noisy one in this order speaks: with pourer and grinder left, it is the
        // grinder.
        for (int who : {pourer, violinist, grinder, singer}) {
            if (!noises[who].IsShown()) continue;
            waiters[who].Nudge({0, 24});
            loudest = who;
        }
        Say(waiters[loudest], "Is everything all right?");
    }

    Routine Propose() {
        co_await Wait(1);
        Say(man, "Will you marry me?");
        co_await Wait(1.8f);
        Play("pop");
        fifth->PopIn();
        Say(fifth, "Is everything all right?");
        co_await Wait(1.8f);
        Play("tada");
        woman->SetFace("smiling-face-with-heart-eyes");
        Say(woman, "Yes!");
    }
};
LEVEL(Level884);
