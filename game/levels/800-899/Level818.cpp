/*
 * Taps and swipes raise or lower the children's hands, and a tap on the dummy takes the head off
 * or puts it back. Each change ends in Check, which wins once all eight hands are up and the head
 * is on, whichever came last.
 */
#include "game/levels/framework/Level.h"

// Everybody puts up a hand but Ben, who is a melon.
class Level818 : public LevelBase {
    PIECES(Person, children, 8);
    PIECE(Person, teacher, ben);
    PIECE(Node, dummy, melon);
    std::vector<bool> raised = std::vector<bool>(8);
    bool headless = false;

    void Start() override {
        WhenTapped(children, [this](int i) { Raise(i); });
        // Raise flips the hand whatever its state, so a swipe must look first: swiping up on a
        // raised hand would otherwise lower it.
        WhenSwiped(children, "up", [this](int i) { if (!raised[i]) Raise(i); });
        WhenSwiped(children, "down", [this](int i) { if (raised[i]) Raise(i); });
        WhenTapped(dummy, [this] { Pull(); });
    }

    void Raise(int child) {
        bool up = raised[child] = !raised[child];
        Play("pop");
        children[child].SetPose(up ? "wave" : "stand");
        if (up) Say(children[child], "Here!");
        Check();
    }

    // His head comes off, and is put back again.
    void Pull() {
        headless = !headless;
        Play(headless ? "bounce" : "pop");
        melon->TurnTo(headless ? 110 : 0, 0.3f);
        // The target is reckoned from home and not from where the head is now, so quick taps in
        // the middle of a move don't add up.
        melon->MoveTo(melon->Home() + (headless ? Vec2{-86, -52} : Vec2{}), 0.3f, Ease::OutBounce);
        if (headless) Say(teacher, "Ben! Heads stay on in class!");
        Check();
    }

    void Check() {
        if (std::ranges::count(raised, false)) return;
        if (headless) Say(teacher, "Head back on, please, Ben!");
        else Win(Count());
    }

    Routine Count() {
        Say(teacher, "All here! Ben's just shy.");
        co_await Wait(1.5f);
        ben->SetPose("wave");
        Say(ben, "Here!");
    }
};
LEVEL(Level818);
