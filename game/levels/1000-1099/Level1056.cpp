/*
 * Each of the three lanes needs a grown-up lying in front and a child behind. Enter fills these
 * places or refuses the runner, Clear sends a lane's runners home, and the sixth place filled wins
 * with Race. Both work on barrows and pushers, which are indexed by lane.
 */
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
    // These point into adults and kids and own nothing; null means that the place is free.
    Person* barrows[3] = {};
    Person* pushers[3] = {};

    void Start() override {
        for (int i = 0; i < lanes.size(); i++) {
            WhenBrought(adults, lanes[i], [this, i](Person& adult) { Enter(adult, true, i); });
            WhenBrought(kids, lanes[i], [this, i](Person& kid) { Enter(kid, false, i); });
        }
        WhenTapped(lanes, [this](int lane) { Clear(lane); });
    }

    // Whoever lies comes first: nobody gets down in front of a child's feet.
    void Enter(Person& runner, bool lies, int lane) {
        // References to the slots themselves, so that the assignment below lands in the arrays.
        Person *&barrow = barrows[lane], *&pusher = pushers[lane];
        if (lies && barrow) return Refuse(runner, *barrow, "This is my lane!");
        if (lies && pusher) return Refuse(runner, *pusher, "I'd trip over you! Shall I step out?");
        // Only a child can get this far with a pusher in the lane, as a grown-up has been refused
        // above. A child may enter an empty lane, but must be cleared out before a grown-up can
        // lie down there.
        if (pusher) return Refuse(runner, *pusher, "One child per lane! I can't carry you.");
        (lies ? barrow : pusher) = &runner;
        Play("jump");
        runner.SetPose(lies ? "swim" : "carry");
        runner.SeatOn(lies ? fronts[lane] : backs[lane]);
        if (!barrow) Say(runner, "But what do I push?");
        else if (!pusher) Say(runner, "Somebody grab my feet!");
        else barrow->SetFace("grinning-face");
        // Six nulls at the start, none when every lane has its pair.
        if (std::ranges::count(barrows, nullptr) + std::ranges::count(pushers, nullptr) == 0) Win(Race());
    }

    void Clear(int lane) {
        // The exchange frees the place and hands over whoever was in it, or null if it was empty.
        for (Person* runner : {std::exchange(barrows[lane], nullptr), std::exchange(pushers[lane], nullptr)}) {
            if (!runner) continue;
            Play("jump");
            runner->SetPose("stand");
            runner->SetTouchable(true);
            runner->TurnTo(0, 0.3f);
            runner->GoHome();
        }
    }

    Routine Race() {
        Say(lady, "Peep!");
        Play("whistle");
        co_await Wait(1);
        Play("steps");
        // Lanes take 1.5, 1.8 and 2.1 s and aren't awaited, so the flash after 1.6 s catches the
        // later ones still running. No slot can be null here, since Race starts only with all six
        // filled.
        for (int i = 0; i < lanes.size(); i++)
            for (Person* runner : {barrows[i], pushers[i]})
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
