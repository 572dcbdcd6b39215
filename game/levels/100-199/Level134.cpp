#include "game/levels/framework/Level.h"

// She always hits the same place, so the barn door has to come up there.
class Level134 : public LevelBase {
    PIECE(Node, door, ball, splash, wall);
    PIECE(Person, girl);
    PIECES(Person, boys, 2);
    static constexpr float flight = 0.7f;

    void Start() override {
        WhenPressed(girl, [this] { Throw(); });
        WhenMeet(ball, door, [this] { Hit(); });
    }

    Routine Throw() {
        Lock lock(girl);
        Play("swish");
        girl->SetPose("wave");
        ball->position = ball->Home();
        ball->Show();
        co_await ball->MoveTo(wall, flight, Ease::Linear);
        if (IsOver()) co_return;
        Play("plop");
        ball->Hide();
        Node& mark = splash->Copy("mark");
        mark.SetPlace(wall->Place());
        mark.PopIn();
        for (Person& boy : boys) boy.SetFace("face-with-tears-of-joy", 1);
        girl->SetPose("stand");
    }

    void Hit() {
        Play("door");
        ball->Hide();
        door->Punch(0.1f);
        girl->SetPose("cheer");
        for (Person& boy : boys) boy.SetFace("astonished-face");
        Win(0.5f);
    }
};
LEVEL(Level134);
