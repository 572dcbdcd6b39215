#include "game/levels/framework/Level.h"

// They say they would get wet. Very well, says the dog, and shakes himself.
class Level123 : public LevelBase {
    PIECE(Node, dog, head, tail);
    PIECES(Node, targets, 3);            // the woman, the man and the fish
    PIECES(Node, showers, 3);
    PIECES(Person, people, 2);
    VALUE(std::string, wet, walk);
    int aim = 0;
    bool soaked[3] = {};

    void Start() override {
        WhenPressed(head, [this] { Look((aim + 1) % 3); });
        WhenPressed(tail, [this] { Shake(); });
        WhenShaken([this] { if (!tail->IsLocked()) Shake(); });
    }

    void Look(int target) {
        aim = target;
        Play("tick");
        head->TurnTo(AngleOf(targets[aim].PlaceIn(*head->Parent()) - head->position) - 180, 0.2f);
    }

    Routine Shake() {
        Lock lock(tail);
        int target = aim;
        Play("dog");
        dog->Shake(14, 0.8f);
        showers[target].Appear(0.8f);
        co_await Wait(0.5f);
        soaked[target] = true;
        if (target < 2) {
            people[target].SetFace("unamused-face");
            Say(people[target], wet);
        }
        if (soaked[0] && soaked[1]) co_return GoOut();
        co_await Wait(1);
    }

    void GoOut() {
        Win(1.5f);
        Say(dog, walk);
        for (Person& one : people) one.SetPose("stand");
    }
};
LEVEL(Level123);
