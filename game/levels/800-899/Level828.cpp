/*
 * The first press on a bed's blanket, child or pillow uncovers the culprit, and later presses ask
 * that child to say sorry. The apologies must follow the fixed order, and one out of turn starts a
 * pillow fight and fails. The number of sorries so far is also the index of the next child due.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Everybody shows who hit them, and whoever shows nobody began.
class Level828 : public LevelBase {
    PIECES(Node, blankets, 4);
    PIECES(Node, lumps, 4);
    PIECES(Node, culprits, 4);
    PIECES(Person, children, 4);
    PIECES(Node, pillows, 4);
    PIECE(Node, dark, poff);
    const std::vector<int> order = {2, 0, 3, 1};
    int sorries = 0;

    void Start() override {
        for (int bed = 0; bed < blankets.size(); bed++)
            for (Node& part : Pieces{blankets[bed], children[bed], pillows[bed]})
                WhenPressed(part, [this, bed] { culprits[bed].IsShown() ? Apologise(bed) : void(Uncover(bed)); });
    }

    Routine Uncover(int bed) {
        // These are the three parts whose press leads here, so a bed can't be uncovered a second
        // time while the culprit is still popping in.
        Lock lock(blankets[bed], children[bed], pillows[bed]);
        Play("swish");
        lumps[bed].Hide();
        blankets[bed].ScaleTo(Vec2{1, 0.7f}, 0.3f);
        co_await culprits[bed].PopIn();
    }

    void Apologise(int child) {
        // Everyone before this point has said sorry. With two sorries those are children 2 and 0:
        // pressing 0 gets the reminder, 3 is due, and 1 starts the fight.
        auto done = order.begin() + sorries;
        if (std::find(order.begin(), done, child) != done) return Say(children[child], "I've said sorry!");
        if (*done == child) {
            children[child].SetFace("relieved-face");
            Say(children[child], "Sorry!");
            if (++sorries == children.size()) Win(Sleep());
        } else Res(Fight(children[child]));
    }

    Routine Fight(Person& child) {
        Say(child, "Whoever hit me goes first!");
        co_await Wait(1);
        Play("scream");
        for (Node& pillow : pillows) {
            pillow.ToFront();
            // Each pillow flies two beds on, wrapping round: 0 goes to 2 and 3 goes to 1.
            pillow.JumpTo(pillows[(pillows.IndexOf(pillow) + 2) % pillows.size()].Home(), 250, 0.8f);
        }
        co_await Wait(1);
    }

    Routine Sleep() {
        co_await Wait(1);
        Play("switch");
        dark->FadeIn(0.3f);
        for (Person& child : children) child.SetFace("sleeping-face");
        co_await Wait(1.2f);
        Play("pop");
        co_await poff->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level828);
