/*
 * Bringing the hole to any of the ones wins. Putting the ball, by hand or by the club, only shows
 * that the hole where it is won't do: the ball runs round it or hops out again.
 */
#include "game/levels/framework/Level.h"

// He wants a hole in one, so the hole goes into a 1.
class Level29 : public LevelBase {
    PIECE(Node, hole, ball, club);
    PIECES(Node, ones, 3);
    PIECE(Person, man);

    void Start() override {
        WhenBrought(hole, ones, [this](Node& one) { Punch(one); });
        WhenTapped(man, [this] { Putt(); });
        WhenTapped(ball, [this] { Putt(); });
        WhenBrought(ball, hole, [this] { HopOut(); });
    }

    Routine Putt() {
        // Lives until the routine ends, because the way below is worked out once from where hole
        // and ball are now.
        Lock lock(ball, hole, man);
        Play("hit");
        club->Nudge({20, 10});
        Vec2 rim = hole->position, start = ball->position;
        // Left, above or below, right and across, 80 and 45 units from the middle, and then back
        // to where it started.
        std::vector<Vec2> way = {rim + Vec2{-80, 0}, rim + Vec2{0, 45}, rim + Vec2{80, 0}, rim + Vec2{0, -45}, start};
        co_await ball->MoveAlong(way, 2.5f);
        man->SetFace("weary-face", 2);
    }

    Routine HopOut() {
        Lock lock(ball, hole);
        SendHome(hole);
        Play("plop");
        co_await ball->ScaleTo(0, 0.2f);
        Say(man, "Without a single stroke?\nThat's a hole in none!");
        co_await Wait(0.6f);
        Play("pop");
        ball->ScaleTo(1, 0.2f);
        ball->JumpTo(ball->Home(), 120, 0.6f);
    }

    void Punch(Node& one) {
        Win(1.8f);
        Play("pop");
        SendHome(one);
        hole->ToFront();
        hole->SeatOn(one);
        // Fitted to the size of the one: a width of 100 gives 0.35 by 0.7, and 200 gives twice
        // that.
        hole->ScaleTo(Vec2{0.35f, 0.7f} * (one.size.x / 100), 0.25f);
        After(0.4f, [this] { Play("tada"); });
        man->SetFace("star-struck");
        man->SetPose("cheer");
        club->TurnBy(700, 1.4f);
        club->MoveBy({60, 420}, 1.4f);
    }
};
LEVEL(Level29);
