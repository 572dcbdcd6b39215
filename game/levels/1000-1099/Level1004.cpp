/*
 * Lets three tongues be pulled out to the left and reads the answer from how far each is from its
 * home, in steps of 60. Step keeps them in range and stretches the roots and grooves to match.
 * Settle snaps a dropped tongue to a whole step, then starts Climb if all three are right, or else
 * Try, which sends the girl up as far as the stairs hold.
 */
#include "game/levels/framework/Level.h"

// Three tongues make a staircase: a long one, a middle one, and a short one at the top.
class Level1004 : public LevelBase {
    PIECE(Node, bowl);
    PIECE(Person, girl);
    PIECES(Node, heads, 3);              // from the top down
    PIECES(Node, tongues, 3);
    PIECES(Node, roots, 3);
    PIECES(Node, grooves, 3);
    static constexpr int steps = 5;
    static constexpr float stepLength = 60, hopSeconds = 0.62f;
    // In the order of the tongues, from the top down: 60, 180 and 300 units out.
    static constexpr int wanted[] = {1, 3, 5};

    void Start() override {
        WhenDropped(tongues, [this](int i) { Settle(i); });
        WhenTaken(bowl, [this] { Lean(); });
    }

    void Step() override {
        for (int i = 0; i < tongues.size(); i++) {
            float& x = tongues[i].position.x, closed = tongues[i].Home().x;
            // Closed is the right end of the range and five steps, 300 units, further left is the
            // other.
            x = std::clamp(x, closed - steps * stepLength, closed);
            roots[i].size.x = grooves[i].size.x = closed - x + 60;
        }
    }

    // Rounds to the nearest step: 130 units out is 2, 150 is 3. PullTo moves towards that same
    // step, so Settle can ask again at once, while the tongue is still sliding.
    int StepOf(int i) { return int(std::round((tongues[i].Home().x - tongues[i].position.x) / stepLength)); }

    void PullTo(int i, int step) { tongues[i].MoveXTo(tongues[i].Home().x - float(step) * stepLength, 0.15f); }

    void Settle(int i) {
        Play("snap");
        PullTo(i, StepOf(i));
        Say(heads[i], "Bleeeh!");
        if (StepOf(0) == wanted[0] && StepOf(1) == wanted[1] && StepOf(2) == wanted[2]) Win(Climb());
        else if (!girl->IsLocked()) Try();
    }

    Vec2 Top(int i) { return tongues[i].Place() + Vec2{20, 110}; }

    // As far up as the steps are right.
    Routine Try() {
        Lock lock(girl);
        for (int i : {2, 1, 0}) {
            Play("jump");
            co_await girl->JumpTo(Top(i), 80, hopSeconds);
            // Another tongue may have won the level during the jump; then Climb moves the girl,
            // and she mustn't be sent home here.
            if (IsOver()) co_return;
            // Read after the landing, so a tongue moved during the jump counts as it is now.
            if (StepOf(i) == wanted[i]) continue;
            Say(girl, StepOf(i) < wanted[i] ? "There's only room for my toe!" : "Ow! My head!");
            break;
        }
        Play("slide");
        co_await girl->GoHome();
    }

    void Lean() {
        for (Node& head : heads) head.Nudge({-30, 0}, 1);
    }

    Routine Climb() {
        for (int i : {0, 1, 2}) PullTo(i, wanted[i]);
        // Longer than the 0.15 seconds of PullTo, so Top finds the tongues at rest.
        co_await Wait(0.3f);
        girl->SetPose("jump");
        for (int i : {2, 1, 0}) {
            Play("jump");
            co_await girl->JumpTo(Top(i), 90, hopSeconds);
            Say(heads[i], "Bleeeh!");
            co_await Wait(0.16f);
        }
        bowl->ToFront();
        girl->SetFace("star-struck");
        co_await girl->JumpTo(bowl->position + Vec2{0, 80}, 60, hopSeconds);
        Say(girl, "Thank you! You're so kind!");
        co_await Wait(1);
    }
};
LEVEL(Level1004);
