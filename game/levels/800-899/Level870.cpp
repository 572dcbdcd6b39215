/*
 * Leads a jumper along four spots, the third of which has no stool until the player moves the
 * first one there. Jump goes one spot further each time and judges the landing: Dress at the end,
 * Shrink in an unfilled gap. Both stool rules in Start depend on at, the spot that the jumper is
 * on.
 */
#include "game/levels/framework/Level.h"

// A jumper jumps. It needs a stool in the gap, and no longer the one that it has left.
class Level870 : public LevelBase {
    PIECE(Node, jumper);
    PIECES(Node, spots, 4);              // one has no stool
    PIECES(Node, stools, 3);
    PIECE(Person, boy);
    static constexpr Vec2 seat{0, 115};
    static constexpr int gap = 2;
    int at = 0;
    bool filled = false;

    void Start() override {
        WhenTapped(jumper, [this] { Jump(); });
        WhenSwiped(jumper, [this] { Jump(); });
        // A shake isn't aimed at the jumper, so its lock is asked for here. Otherwise a shake in
        // mid-leap would raise at a second time.
        WhenShaken([this] { if (!jumper->IsLocked()) Jump(); });
        WhenBrought(stools[0], spots[gap], [this] { at == 0 ? Stay(stools[0]) : Fill(); });
        // Goes by the stool's home, since the stool itself is already in the player's hand.
        WhenTaken(stools, [this](Node& stool) { if (spots[at].Holds(stool.Home())) Stay(stool); });
    }

    void Stay(Node& stool) {
        SendHome(stool);
        Say(boy, "My jumper's still on that one!");
    }

    void Fill() {
        Play("snap");
        stools[0].SeatOn(spots[gap]);
        filled = true;
    }

    Routine Jump() {
        // The first stool is locked as well, so that the gap isn't filled while the jumper is in
        // the air.
        Lock lock(jumper, stools[0]);
        co_await Leap(at + 1);
        if (at == spots.size() - 1) Win(Dress());
        if (at == gap && !filled) Res(Shrink());
    }

    Tween Leap(int next) {
        Play("jump");
        // Changes at take-off, not on landing; the tests in Jump wait for the tween and then see
        // the new spot.
        at = next;
        return jumper->JumpTo(spots[at].position + seat, 95, 0.55f);
    }

    Routine Shrink() {
        Play("splash");
        co_await jumper->ScaleTo(0.35f, 0.6f);
        Say(boy, "Now it'll fit my hamster.");
    }

    Routine Dress() {
        co_await Wait(0.3f);
        Play("jump");
        co_await jumper->JumpTo(boy->position - Vec2{0, 22}, 120, 0.6f);
        boy->SetFace("relieved-face");
        boy->SetPose("stand");
        Say(boy, "It really is our best jumper!");
    }
};
LEVEL(Level870);
