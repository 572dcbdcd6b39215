/*
 * Tickling turns the guard into a ball, and the ball wins in two ways: given to the statue, which
 * throws it, or rolled straight at the burglars. Both ways end in Strike, which knocks the
 * burglars over one after the other. The guard himself is refused by the statue as long as he
 * hasn't been tickled.
 */
#include "game/levels/framework/Level.h"

// Tickled with a feather the guard curls up into a ball, and the marble man has been ready to throw for ages.
class Level309 : public LevelBase {
    PIECE(Node, feather, guard, ball, statue, arm, hand, target);
    PIECES(Node, burglars, 6);
    static constexpr float jumpHeight = 50, jumpTime = 0.24f, slideDistance = 90, totalJumpRotate = 85, stagger = 0.04f;

    void Start() override {
        WhenBrought(feather, guard, [this] { Tickle(); });
        WhenBrought(ball, statue, [this] { Win(Throw()); });
        WhenBrought(ball, burglars, [this] { Win(Bowl()); });
        WhenBrought(guard, statue, [this] { Refuse(guard, statue, "Too long. He keeps sliding off."); });
    }

    Routine Tickle() {
        SendHome(feather);
        Play("laugh");
        guard->Shake(10, 0.75f);
        co_await Wait(0.75f);
        Play("pop");
        guard->ReplaceWith(ball);
    }

    Routine Throw() {
        Play("snap");
        co_await ball->SeatOn(hand);
        co_await Wait(0.5f);
        Play("swish");
        arm->TurnBy(-170, 0.4f);
        ball->TurnBy(-720, 2, Ease::OutCubic);
        ball->MoveTo(target, 2, Ease::OutCubic);
        // The flight takes 2 seconds but starts fast: with OutCubic an eighth of the time covers
        // about a third of the way. So the burglars begin to fall long before the tween ends.
        co_await Wait(0.25f);
        Strike();
        co_await Wait(1);
        Say(statue, "Yes!");
    }

    Routine Bowl() {
        ball->TurnBy(-720, 1, Ease::OutCubic);
        ball->MoveTo(target, 1, Ease::OutCubic);
        Strike();
        co_await Wait(1);
        Say(statue, "Two thousand years, and now nobody needs me!");
    }

    void Strike() {
        Play("roll");
        Play("hit");
        // The delays run from 0.01 to 0.21 seconds. i is captured by value, because the loop is
        // long over when Knock is called.
        for (int i = 0; i < burglars.size(); i++) After(stagger * float(i) + 0.01f, [this, i] { Knock(i); });
    }

    void Knock(int i) {
        // Even numbers fly right, odd ones left, each a little less far: number 0 slides 90,
        // number 5 only 54. In return the turn grows from 85 to 100 degrees.
        float side = i % 2 ? -1 : 1, slide = (1 - 0.08f * float(i)) * slideDistance;
        burglars[i].TurnBy(-side * (totalJumpRotate + 3 * float(i)), jumpTime);
        burglars[i].JumpTo(burglars[i].position + Vec2{side * slide, 0}, jumpHeight, jumpTime);
    }
};
LEVEL(Level309);
