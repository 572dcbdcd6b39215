/*
 * Joins red and blue into a pair that can kick the ball. Dropping either on the other runs Join(),
 * and then bringing the pair to the ball or tapping the ball wins with Kick(). Singly, a boy
 * brought to the ball runs a loop in Circle(), and a ball brought to a boy makes him trip in
 * Stumble().
 */
#include "game/levels/framework/Level.h"

// Alone each of them runs in circles. Together they have two left feet and two right ones.
class Level745 : public LevelBase {
    PIECE(Node, red, blue, pair, ball, goal, file);
    PIECE(Person, keeper);
    static constexpr float radius = 90;

    void Start() override {
        WhenBrought(red, blue, [this] { Join(blue); });
        WhenBrought(blue, red, [this] { Join(red); });
        WhenBrought(pair, ball, [this] { Win(Kick()); });
        WhenTapped(ball, [this] { if (pair->IsShown()) Win(Kick()); });
        WhenBrought(Pieces{red, blue}, ball, [this](Node& boy) { Circle(boy); });
        WhenBrought(ball, Pieces{red, blue}, [this](Node& boy) { Stumble(boy); });
    }

    void Join(Node& place) {
        Play("snap");
        pair->SetPlace(place.Place());
        // Home must follow the new place, or the pair would return to its old one when sent home.
        pair->SetHome(pair->position);
        red->Hide();
        blue->Hide();
        pair->PopIn();
        Say(pair, "Two left, two right!");
    }

    Routine Circle(Node& boy) {
        Lock lock(boy, ball);
        // The drag and any running tween have to end first, or they would fight MoveAlong() over
        // the position.
        boy.LetGo();
        boy.KillTweens();
        Play("steps");
        // The choice hangs on the piece's name, so renaming red would change his path and his
        // line.
        bool goesLeft = boy.name == "red";
        float side = goesLeft ? radius : -radius;
        Vec2 from = boy.position;
        std::vector<Vec2> way = {from + Vec2{-side, side}, from + Vec2{-2 * side, 0}, from + Vec2{-side, -side}, from};
        co_await boy.MoveAlong(way, 1.4f);
        Say(boy, goesLeft ? "I keep going left!" : "I keep going right!");
        co_await boy.GoHome();
    }

    Routine Stumble(Node& boy) {
        SendHome(ball);
        Play("ouch");
        co_await boy.TurnTo(80, 0.3f);
        Say(boy, "Wrong foot!");
        co_await Wait(0.5f);
        boy.TurnTo(0, 0.3f);
    }

    Routine Kick() {
        Play("horse");
        co_await pair->MoveTo(ball->position + Vec2{-120, 60}, 0.5f);
        co_await pair->TurnTo(-16, 0.2f);
        Play("hit");
        pair->TurnTo(0, 0.3f);
        ball->TurnBy(-720, 0.7f);
        keeper->SetFace("astonished-face");
        file->JumpTo(file->position + Vec2{-30, 60}, 60, 0.7f);
        // The ball's turn, the file's jump and this move all take 0.7 seconds, so awaiting the
        // move holds back the keeper's line until they are done.
        co_await ball->MoveTo(goal, 0.7f);
        Play("wow");
        Say(keeper, "Saved! My nail file, I mean.");
    }
};
LEVEL(Level745);
