/*
 * A tap or some waiting starts a race to the chest, which the tall one wins every time. Once the
 * coat is off, by swipe or tap, a tap on the rocket launches the small one and wins. With the coat
 * still on, it just fizzes.
 */
#include "game/levels/framework/Level.h"

// The wooden leg is the stick of a rocket, and the coat hides the rest of it.
class Level185 : public LevelBase {
    PIECE(Node, small, coat, rocket, fire, chest, gold);
    PIECE(Person, tall);
    static constexpr float tallSeconds = 2, smallSeconds = 4;

    void Start() override {
        WhenSwiped(coat, [this] { TakeOff(); });
        WhenTapped(coat, [this] { TakeOff(); });
        WhenTapped(rocket, [this] {
            if (coat->IsShown()) Fizz();
            else Win(Launch());
        });
        WhenTapped(Pieces{tall, chest}, [this] { Race(); });
        tall->SetPose("stand");
        After(reading, [this] { Race(); });
    }

    Routine Race() {
        // The lock on the tall one also tells that a race is on, so neither another tap nor the
        // timer can start a second one.
        if (IsOver() || tall->IsLocked()) co_return;
        Lock lock(tall, chest);
        tall->SetPose("run");
        // Not awaited, so both run at once. When the tall one arrives after 2 of these 4 seconds,
        // the small one is halfway.
        small->MoveXTo(chest->position.x, smallSeconds, Ease::Linear);
        co_await tall->MoveXTo(chest->position.x, tallSeconds, Ease::Linear);
        Res(Gloat());
    }

    Routine Gloat() {
        Play("laugh");
        tall->SetPose("sit");
        small->KillTweens();
        Say(tall, "First again! Try a longer leg!");
        co_await Wait(0.5f);
    }

    void TakeOff() {
        Play("swish");
        coat->Hide();
    }

    void Fizz() {
        Play("hiss");
        Say(small, "Not under my good coat!");
    }

    Routine Launch() {
        Play("rocket");
        // The rocket can be tapped in the middle of a race, so both runs have to stop before the
        // flight.
        tall->KillTweens();
        tall->SetPose("scared");
        tall->SetFace("astonished-face");
        fire->Show();
        small->KillTweens();
        co_await small->MoveTo(chest, 0.3f, Ease::InQuad);
        // From here on the chest moves along with him, so this has to wait until he has reached
        // it.
        chest->SetParent(small);
        co_await small->MoveBy({700, 300}, 0.7f, Ease::Linear);
        Play("boom");
        gold->PopIn();
    }
};
LEVEL(Level185);
