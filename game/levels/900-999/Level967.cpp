/*
 * A ball rolled down the long slope from the pyramid's top grows to the size of a house and wins.
 * The shorter ways, to the pyramid or across the desert with the phone on its side, let it grow
 * only to 1.7 and then send it home. Step does the rolling and growing while the player holds the
 * ball, and the routines do it with tweens.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

#include <utility>

// A dung beetle's ball grows as it rolls, and a pyramid has long slopes.
class Level967 : public LevelBase {
    PIECE(Node, ball, beetle, pyramid, top, house, feet);
    PIECES(Node, slope, 3);
    PIECE(Person, pharaoh, thief);
    static constexpr float leg = 0.5f, grown = 1.7f;
    float was = 0;                       // where the ball has rolled from

    void Start() override {
        WhenBrought(Pieces{ball, beetle}, top, [this] { Win(Roll()); });
        WhenBrought(ball, pyramid, [this] { RollBack(); });
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight}) WhenTurned(side, [this] { Cross(); });
    }

    // In the player's hand, too.
    void Step() override {
        // The last place is kept up to date even when nobody holds the ball. Otherwise the first
        // frame in the hand would count all it has moved since as rolling.
        float way = ball->position.x - std::exchange(was, ball->position.x);
        if (!ball->IsHeld()) return;
        ball->angle -= way;
        // Both directions make it grow, by 1 for every 400 units: from 1 to the limit of 1.7 takes
        // 280.
        ball->scale = Vec2{1, 1} * std::min(grown, ball->scale.x + std::abs(way) / 400);
    }

    Routine RollBack() {
        Lock lock(ball);
        Play("roll");
        ball->ScaleTo(grown, 0.7f);
        co_await ball->GoHome();
        Say(pharaoh, "It's grown! If only it could roll further.");
    }

    Routine Cross() {
        Lock lock(ball);
        // The ball rolls towards the side that is now below, to the thief or to the pharaoh.
        Node& end = Phone().Gravity().x > 0 ? thief : pharaoh;
        Play("roll");
        ball->ScaleTo(grown, 0.7f);
        co_await ball->MoveXTo(end.position.x, 0.7f);
        Say(pharaoh, "It grows as it rolls! But I've run out of desert.");
        co_await Wait(1.5f);
        co_await ball->GoHome();
    }

    Routine Roll() {
        Play("roll");
        ball->ToFront();
        // The beetle may have been brought instead of the ball, so the ball is put on the top
        // first.
        ball->SetPlace(top->Place());
        std::vector<Vec2> way;
        for (Node& bend : slope) way.push_back(bend.position);
        // Turning, growing and moving share 1.5 seconds and one easing, so the ball is as wide as
        // the house just when it reaches the last bend.
        ball->TurnBy(-900, 3 * leg, Ease::InSine);
        ball->ScaleTo(house->size.x / ball->size.x, 3 * leg, Ease::InSine);
        co_await ball->MoveAlong(way, 3 * leg, Ease::InSine);
        Play("splash");
        thief->ReplaceWith(feet);
        ball->Punch(0.1f);
        pharaoh->SetPose("cheer");
        pharaoh->SetFace("grinning-face");
        Say(pharaoh, "Good beetle!");
    }
};
LEVEL(Level967);
