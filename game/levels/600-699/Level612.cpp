/*
 * Taking the boy to the basket wins with LieDown. The rest can be repeated: Add sends the apple
 * home again after another has rolled off the heap, and Fetch has the boy bring the ball back.
 * Those two hold a Lock on their pieces until they're through.
 */
#include "game/levels/framework/Level.h"

// A pet doesn't bring apples. It lives in a basket.
class Level612 : public LevelBase {
    PIECE(Person, boy, teacher);
    PIECE(Node, basket, front, apple, loose, ball, biscuit);

    void Start() override {
        WhenBrought(boy, basket, [this] { Win(LieDown()); });
        WhenBrought(apple, teacher, [this] { Add(); });
        WhenDropped(ball, [this] { Fetch(); });
        WhenBrought(boy, ball, [this] { Fetch(); });
    }

    // One more on top of the heap, and one rolls down on the other side.
    Routine Add() {
        Lock lock(apple);
        Play("pop");
        Say(teacher, "Thank you. Put it with the others.");
        loose->Show();
        loose->TurnBy(-500, 0.9f);
        co_await loose->JumpTo({-40, -500}, 60, 0.9f);
        loose->Hide();
        // Back to the start while hidden, so the next apple brought sets off the same roll.
        loose->position = loose->Home();
        SendHome(apple);
    }

    Routine Fetch() {
        // Dropping the ball and bringing the boy to it both lead here; a call during a running
        // fetch ends at once.
        if (boy->IsLocked()) co_return;
        Lock lock(ball, boy);
        Play("roll");
        boy->SetPose("run");
        // Dropped 25 from home, the ball is rolled away first; dropped 200 away, it's fetched from
        // there.
        if (ball->FromHome() < 40) co_await ball->MoveTo(Vec2{320, -500}, 0.7f);
        co_await boy->MoveTo(ball, 0.5f);
        ball->MoveTo(ball->Home(), 0.8f);
        co_await boy->MoveTo(boy->Home(), 0.8f);
        boy->SetPose("point");
        Play("dog");
        boy->SetMood("happy", 2);
        Say(teacher, "Good boy!");
    }

    Routine LieDown() {
        SendHome(basket);
        apple->Hide();
        Play("snap");
        boy->SetPose("kneel");
        boy->SetParent(basket);
        front->ToFront();
        co_await boy->MoveTo(Vec2{0, 70}, 0.3f);
        // Each pass flips the sign of scale.x, and six flips, an even number, leave him facing as
        // he began.
        for (int turns = 6; turns > 0; turns--) {
            Play("tick");
            co_await boy->ScaleTo({-boy->scale.x, boy->scale.y}, 0.2f);
        }
        boy->SetPose("lie");
        co_await boy->MoveTo(Vec2{0, 30}, 0.2f);
        Play("dog");
        boy->SetFace("relieved-face");
        Say(boy, "Woof!");
        teacher->ToFront();
        teacher->SetPose("reach");
        teacher->ScaleTo({-1, 1}, 0.1f);
        co_await teacher->MoveTo(Vec2{20, -350}, 0.8f);
        biscuit->PopIn();
        Say(teacher, "Who's a good boy?");
    }
};
LEVEL(Level612);
