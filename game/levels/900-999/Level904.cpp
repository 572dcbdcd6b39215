/*
 * A flat wheel can be changed in two ways: with a ring brought to it, or with the whole cat, who
 * then gives her top ring to the next wheel. Both go through Change, which counts up to four and
 * wins with Drive.
 */
#include "game/levels/framework/Level.h"

// A fat cat wears four spare tyres.
class Level904 : public LevelBase {
    PIECES(Node, rings, 4);
    PIECES(Node, wheels, 4);
    PIECES(Node, flat, 4);
    PIECES(Node, fresh, 4);
    PIECES(Person, guards, 3);
    PIECE(Node, cat, van, mouse, mouseFace);
    int changed = 0;

    void Start() override {
        WhenBrought(rings, wheels, [this](Node& ring, int wheel) { Change(wheel, ring); });
        WhenBrought(cat, wheels, [this] { Change(NextWheel(), TopRing()); });
    }

    // The first wheel without a fresh tyre. One must be left, or the search would run past the
    // end.
    int NextWheel() {
        int next = 0;
        while (fresh[next].IsShown()) next++;
        return next;
    }

    // Rings can be taken in any order, so the hidden ones are skipped: with 3 and 1 gone, it is 2.
    Node& TopRing() {
        int top = rings.size() - 1;
        while (!rings[top].IsShown()) top--;
        return rings[top];
    }

    void Change(int wheel, Node& ring) {
        // A wheel already done takes nothing, so the ring isn't wasted or counted.
        if (fresh[wheel].IsShown()) return;
        Play("snap");
        ring.Hide();
        fresh[wheel].PopIn();
        flat[wheel].JumpTo({-150.f + 100 * wheel, -420}, 160, 0.55f);
        flat[wheel].FadeOut(0.9f);
        if (++changed == wheels.size()) Win(Drive());
    }

    Routine Drive() {
        for (Person& guard : guards) {
            guard.SetPose("cheer");
            guard.SetFace("grinning-face");
        }
        Play("cat");
        cat->JumpTo({190, -390}, 80, 0.6f);
        co_await Wait(1);
        Play("purr");
        co_await van->MoveXTo(1000, 1.6f, Ease::InQuad);
        Say(cat, "Well, well. I can see my feet. And a mouse.");
        co_await Wait(2.2f);
        Play("mouse");
        mouse->ReplaceWith(mouseFace);
        mouseFace->SetMood("scared");
        co_await mouseFace->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level904);
