/*
 * A tap on the girl or the ball throws it at the wall, where it leaves a mark and the boys laugh.
 * Swiping the door up doubles its size, and a ball that meets the door wins through Hit instead.
 */
#include "game/levels/framework/Level.h"

// She always hits the same place, so the barn door has to come up there.
class Level134 : public LevelBase {
    PIECE(Node, door, inside, ball, splash, wall);
    PIECE(Person, girl);
    PIECES(Person, boys, 2);
    static constexpr float flight = 0.7f;

    void Start() override {
        WhenTapped(girl, [this] { Throw(); });
        WhenTapped(ball, [this] { Throw(); });
        WhenSwiped(door, "up", [this] { door->ScaleTo(2, 0.3f); });
        WhenMeet(ball, door, [this] { Hit(); });
    }

    Routine Throw() {
        Lock lock(girl, ball);
        Play("swish");
        girl->SetPose("point");
        co_await ball->MoveTo(wall, flight, Ease::Linear);
        // Hit may have ended the level while the ball was in the air; then no splash may follow
        // and the ball must not be put back.
        if (IsOver()) co_return;
        Play("plop");
        ball->position = ball->Home();
        // A copy, so that marks add up with further misses.
        Node& mark = splash->Copy("mark");
        mark.SetPlace(wall->Place());
        mark.PopIn();
        for (Person& boy : boys) boy.SetFace("face-with-tears-of-joy", 1);
        girl->SetPose("wave");
    }

    void Hit() {
        Play("door");
        ball->Hide();
        Play("cow");
        door->ReplaceWith(inside);
        girl->SetPose("cheer");
        girl->SetFace("grinning-face");
        for (Person& boy : boys) boy.SetFace("astonished-face");
        Win();
    }
};
LEVEL(Level134);
