/*
 * A star jumps off the stage and wins if the goalkeeper is below him. The player drags him,
 * ClimbUp puts him back at stage height, and so only his x decides whether the jump button leads
 * to Fly or to Fall. Tapping the star himself works only above the keeper.
 */
#include "game/levels/framework/Level.h"

// They've all got their hands up, but only the goalkeeper's are empty.
class Level249 : public LevelBase {
    PIECE(Person, star, keeper);
    PIECES(Person, fans, 4);
    PIECE(Node, jump, street);
    static constexpr float reach = 160, jumpSeconds = 2, stageFront = 100;

    void Start() override {
        WhenDropped(star, [this] { ClimbUp(); });
        WhenTapped(jump, [this] { IsAboveKeeper() ? Win(Fly()) : Res(Fall()); });
        WhenTapped(star, [this] { if (IsAboveKeeper()) Win(Fly()); });
    }

    // The border counts: with the keeper at x 0, a star at 160 is caught and one at 161 falls.
    bool IsAboveKeeper() { return std::abs(star->position.x - keeper->position.x) <= reach; }

    void ClimbUp() {
        if (star->position.y < stageFront) Say(star, "No, no, I have to jump!");
        star->MoveYTo(star->Home().y, 0.2f);
    }

    Routine Fly() {
        Play("jump");
        star->TurnTo(-90, jumpSeconds / 2);
        std::vector<Vec2> way = {keeper->position + Vec2{-25, 600}, keeper->position + Vec2{0, 190}};
        co_await star->MoveAlong(way, jumpSeconds / 2);
        Play("clap");
        keeper->Punch(0.15f);
        co_await Wait(0.7f);
        Play("punch");
        star->SetFace("star-struck");
        // He lies at -90 from the flight, and 450 more make 360, so he lands upright after more
        // than a full turn.
        star->TurnBy(450, 1);
        co_await star->JumpTo(star->Home(), 120, 1);
        Play("guitar");
    }

    Routine Fall() {
        Play("fall");
        // Kept before he moves, so that the fans, the path and the last remark all go by the spot
        // he jumped from.
        float x = star->position.x;
        // Fans less than 150 away step 70 aside, away from him. One exactly below goes towards
        // positive x.
        for (Person& fan : fans)
            if (float away = fan.position.x - x; std::abs(away) < 150) fan.MoveBy({away < 0 ? -70.f : 70.f, 0}, 0.5f);
        star->TurnTo(-90, 0.6f);
        std::vector<Vec2> way = {{x + 20, 330}, {x + 30, street->position.y}};
        co_await star->MoveAlong(way, jumpSeconds / 2);
        Play("ouch");
        star->SetFace("face-with-spiral-eyes");
        Say(x < -100 ? fans[1] : fans[2], x < -100 ? "Great footage!" : "Mind my popcorn!");
    }
};
LEVEL(Level249);
