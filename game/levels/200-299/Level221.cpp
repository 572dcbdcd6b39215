#include "game/levels/framework/Level.h"

// A scoop of black ice cream on a cone is a microphone, and he has never run past one.
class Level221 : public LevelBase {
    PIECE(Person, star, lady);
    PIECE(Node, ice, car, hand);
    static constexpr float starSeconds = 3, ladySeconds = 6;
    bool running = false, caught = false;

    void Start() override {
        WhenSwiped(ice, "up", [this] { HoldOut(); });
        WhenMeet(star, ice, [this] { if (ice->Parent() != &lady.Get()) Brake(); });
        star->SetPose("stand");
        After(reading, [this] { Go(); });
    }

    void Go() {
        if (std::exchange(running, true)) return;
        star->SetPose("run");
        star->MoveXTo(car->position.x, starSeconds, Ease::Linear).Then([this] { Wrong([this] { Reset(); }); });
        lady->MoveXTo(car->position.x, ladySeconds, Ease::Linear).Then([this] { if (caught) Sign(); });
    }

    void Reset() {
        lady->KillTweens();
        star->position = star->Home();
        lady->position = lady->Home();
        ice->SetParentLocal(lady);
        ice->position = hand->position;
        star->SetPose("stand");
        running = false;
        After(1, [this] { Go(); });
    }

    void HoldOut() {
        if (ice->Parent() != &lady.Get()) return;
        Play("swish");
        ice->SetParent(GetNode());
        ice->MoveBy({0, 150}, 0.3f);
        Go();
    }

    void Brake() {
        caught = true;
        star->KillTweens();
        ice->KillTweens();
        Play("slide");
        ice->SetParent(star);
        star->SetPose("hold");
        star->SetFace("star-struck");
        star->TurnTo(20, 0.3f);
        star->MoveBy({60, 0}, 0.3f);
        Say(star, "First of all I'd like to thank myself.");
    }

    void Sign() {
        Win(1);
        Play("tada");
        lady->SetPose("cheer");
    }
};
LEVEL(Level221);
