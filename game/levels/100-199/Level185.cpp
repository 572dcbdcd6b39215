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
        tall->SetPose("stand");
        After(reading, [this] { Run(); });
    }

    void Run() {
        if (IsOver()) return;
        tall->SetPose("run");
        small->MoveXTo(chest->position.x, smallSeconds, Ease::Linear);
        tall->MoveXTo(chest->position.x, tallSeconds, Ease::Linear).Then([this] {
            tall->SetPose("sit");
            small->KillTweens();
            Wrong(tall, [this] { Reset(); });
        });
    }

    void Reset() {
        for (Node& one : Pieces{small, tall}) one.position = one.Home();
        tall->SetPose("stand");
        After(2, [this] { Run(); });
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
        tall->KillTweens();
        tall->SetPose("scared");
        tall->SetFace("astonished-face");
        fire->Show();
        small->KillTweens();
        co_await small->MoveTo(chest, 0.3f, Ease::InQuad);
        chest->SetParent(small);
        co_await small->MoveBy({700, 300}, 0.7f, Ease::Linear);
        Play("boom");
        gold->PopIn();
    }
};
LEVEL(Level185);
