/*
 * Taps and swipes on the explorer and taps on the stones run Hop, which takes him one stone
 * further, from index 0 up to 9, and then on to the goal for the win. At index 5 the way is broken
 * until Bridge has seated the tortoise there, and a hop without her goes to Sink. The choice rests
 * on at and bridged, which Hop and Bridge share.
 */
#include "game/levels/framework/Level.h"

// The sixth stone has legs. She comes up when he's at five, and not before.
class Level944 : public LevelBase {
    PIECES(Node, stones, 10);
    PIECES(Node, leaves, 3);
    PIECE(Node, tortoise, goal);
    PIECE(Person, explorer);
    static constexpr Vec2 feet{0, 95};
    static constexpr int gap = 5;
    int at = 0;
    bool bridged = false;

    void Start() override {
        WhenTapped(explorer, [this] { Hop(); });
        WhenSwiped(explorer, [this] { Hop(); });
        WhenTapped(stones, [this] { Hop(); });
        WhenBrought(tortoise, stones[gap], [this] { Bridge(); });
        WhenBrought(leaves, stones[gap], [&, this](Node& leaf) { Sink(leaf); });
    }

    void Sink(Node& leaf) {
        Play("plop");
        leaf.Vanish(0.6f);
        Say(explorer, "Now THAT sinks like a stone.");
    }

    void Bridge() {
        // Stones count from 0, so his fifth is index 4, right before the gap. Any earlier she is
        // refused and bridged stays false.
        if (at != gap - 1) return Refuse(tortoise, tortoise, "Right place! Call me when he gets to five.");
        Play("splash");
        tortoise->SeatOn(stones[gap]);
        tortoise->takesTouches = false;          // whoever taps her means the stone
        bridged = true;
    }

    Routine Hop() {
        Lock lock(GetNode());
        // Looks ahead before at is raised, so a plunge leaves at on 4.
        if (at + 1 == gap && !bridged) co_return Res(Sink());
        co_await Leap(stones[++at].position);
        if (at == gap) Say(explorer, "Thank you, madam!");
        if (at == gap + 1) Say(tortoise, "Not at all.");
        if (at == stones.size() - 1) Win(Land());
    }

    Tween Leap(Vec2 place) {
        Play("jump");
        return explorer->JumpTo(place + feet, 60, 0.35f);
    }

    Routine Sink() {
        // Leap adds feet to whatever it gets. Taking it off first brings him down on the very
        // midpoint of stones 5 and 6.
        co_await Leap((stones[gap].position + stones[gap + 1].position) * 0.5f - feet);
        Play("splash");
        explorer->SetFace("face-screaming-in-fear", 3);
        Say(explorer, "Glug! Seven's too far.");
        co_await Wait(1.5f);
        explorer->MoveBy({0, -60}, 0.6f);
        co_await explorer->FadeOut(0.6f);
    }

    Routine Land() {
        co_await Leap(goal->position - feet);
        explorer->SetPose("cheer");
        Say(explorer, "Ten stones, and not one wet toe!");
    }
};
LEVEL(Level944);
