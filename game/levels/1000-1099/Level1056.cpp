#include "game/levels/framework/Level.h"

#include <algorithm>

// Two arms in front, two handles behind: a grown-up is a wheelbarrow, and a child takes him by the feet.
class Level1056 : public LevelBase {
    PIECE(Node, flash, photo);
    PIECE(Person, lady);
    PIECES(Node, lanes, 3);
    PIECES(Node, fronts, 3);             // where the grown-up's hands are, and where the child stands
    PIECES(Node, backs, 3);
    PIECES(Person, adults, 3);
    PIECES(Person, kids, 3);
    std::vector<Person*> barrows = {nullptr, nullptr, nullptr}, pushers = barrows;

    void Start() override {
        for (int i = 0; i < lanes.size(); i++) {
            WhenBrought(adults, lanes[i], [this, i](Person& adult) { Enter(adult, barrows, i); });
            WhenBrought(kids, lanes[i], [this, i](Person& kid) { Enter(kid, pushers, i); });
        }
    }

    void Enter(Person& runner, std::vector<Person*>& those, int lane) {
        bool lies = &those == &barrows;
        Person*& place = those[size_t(lane)];
        if (place) return Refuse(runner, *place, lies ? "This is my lane!" : "One child a lane! I can't carry you.");
        place = &runner;
        Play("jump");
        runner.SetPose(lies ? "swim" : "carry");
        runner.SeatOn(lies ? fronts[lane] : backs[lane]);
        Person *barrow = barrows[size_t(lane)], *pusher = pushers[size_t(lane)];
        if (!barrow) Say(runner, "And what do I push?");
        else if (!pusher) Say(runner, "Hold my feet, somebody!");
        else barrow->SetFace("grinning-face");
        if (std::ranges::count(barrows, nullptr) + std::ranges::count(pushers, nullptr) == 0) Win(Race());
    }

    Routine Race() {
        Say(lady, "Peep!");
        Play("whistle");
        co_await Wait(1);
        Play("steps");
        for (int i = 0; i < lanes.size(); i++)
            for (Person* runner : {barrows[size_t(i)], pushers[size_t(i)]})
                runner->MoveBy({900, 0}, 1.5f + 0.3f * float(i), Ease::InQuad);
        co_await Wait(1.6f);
        Play("camera");
        flash->Appear(0.2f);
        co_await Wait(0.4f);
        co_await photo->PopIn();
        co_await Wait(1.5f);
    }
};
LEVEL(Level1056);
