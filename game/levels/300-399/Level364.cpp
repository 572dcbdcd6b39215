/*
 * The button starts and stops a turning picture, and Step turns it: still at first, waiters once
 * the chicken has dropped. Stopping it by button or letting go of it by hand leads to Look, which
 * judges the angle. DropChicken sets served, and that switches Step, Look and the release handlers
 * over to the second picture. Serve is the winning end.
 */
#include "game/levels/framework/Level.h"

// The chicken falls out of its picture when that's upside down, and the waiter serves it when he stands upright.
class Level364 : public LevelBase {
    PIECE(Node, btn, chicken, still, waiters, tray, plate, bones);
    PIECE(Person, guard);
    static constexpr float turnSpeed = 70, sticking = 10;        // degrees a second
    static constexpr float slipping = 70, upsideDown = 170, upright = 11;
    bool moving = false, served = false, stuck = false;
    Sound rolling;

    void Start() override {
        WhenTapped(btn, [this] { Switch(); });
        WhenReleased(still, [this] { if (!served) Look(); });        // turned by hand
        WhenReleased(waiters, [this] { if (served) Look(); });
        WhenShaken([this] {
            if (served) return;
            chicken->Shake(14);
            Say(guard, "It's wobbling! But it's still stuck.");
        });
    }

    // The picture may be turned either way, so 175 and -175 both count as upside down.
    bool LetsGo() { return std::abs(Signed(still->angle)) > upsideDown; }
    bool StandsUpright() { return std::abs(Signed(waiters->angle)) < upright; }

    // Each picture sticks a little where it should be stopped.
    void Step() override {
        if (!moving) return;
        // Slower turning gives time to react: the 20 degrees around upside down take two seconds
        // at 10 a second, but less than 0.3 at 70.
        bool sticks = served ? StandsUpright() : LetsGo();
        // stuck holds the answer of the last step, so the guard shouts on entering the zone and
        // not all the way through it.
        if (sticks && !stuck) Say(guard, "Stop! Stop!");
        stuck = sticks;
        (served ? waiters : still)->angle += (sticks ? sticking : turnSpeed) * FrameSeconds();
    }

    void Switch() {
        Play("buttonClick");
        moving = !moving;
        // The sound is kept in rolling because Switch and DropChicken both have to stop it.
        if (moving) return void(rolling = Loop("roll"));
        rolling.Stop();
        Look();
    }

    void Look() {
        if (served) StandsUpright() ? Win(Serve()) : Say(guard, "He's dizzy!");
        else if (LetsGo()) DropChicken();
        else if (std::abs(Signed(still->angle)) > slipping) Say(guard, "It's slipping!");
    }

    Routine DropChicken() {
        Lock lock(btn, still);
        moving = false;
        rolling.Stop();
        Play("fall");
        // Taken out of the picture, the chicken can turn upright and travel on its own; as a child
        // of waiters it then turns along with them.
        chicken->SetParent(GetNode());
        chicken->TurnTo(0, 1);
        co_await chicken->MoveTo(tray, 1);
        Play("plop");
        chicken->SetParent(waiters);
        served = true;
        // The waiters may be upright already, and then no further stop is needed to win.
        if (StandsUpright()) Win(Serve());
    }

    Routine Serve() {
        Play("tada");
        chicken->SetParent(GetNode());
        chicken->TurnTo(0, 1);
        co_await chicken->MoveTo(plate, 1);
        Play("eat");
        guard->SetFace("face-savoring-food");
        still->TurnTo(0, 0.6f);
        co_await Wait(0.8f);
        chicken->ReplaceWith(bones);
        co_await bones->JumpTo(still->position, 120, 0.8f);
        Say(guard, "Nobody will notice.");
    }
};
LEVEL(Level364);
