#include "game/levels/framework/Level.h"

// The chicken falls out of its picture when that's upside down, and the waiter serves it when he stands upright.
class Level364 : public LevelBase {
    PIECE(Node, btn, chicken, still, waiters, tray, plate);
    PIECE(Person, guard);
    static constexpr float turnSpeed = 25, upsideDown = 170, uprightFrom = 45, uprightTo = 67;
    bool moving = false, served = false;
    double before = 0;

    void Start() override {
        WhenPressed(btn, [this] { Switch(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { Say(guard, "Not me! The chicken!"); });
    }

    void Step() override {
        double now = GetScene().waits.Now();
        float turned = turnSpeed * float(now - std::exchange(before, now));
        if (!moving) return;
        if (served) waiters->angle += 2 * turned;
        else still->angle += turned;
    }

    void Switch() {
        Play("buttonClick");
        moving = !moving;
        if (moving) return;
        if (!served && std::abs(Signed(still->angle)) > upsideDown) DropChicken();
        float tilt = Signed(waiters->angle);
        if (served && tilt > uprightFrom && tilt < uprightTo) Serve();
    }

    Routine DropChicken() {
        Lock lock(btn);
        Play("fall");
        chicken->SetParent(GetNode());
        chicken->TurnTo(0, 1);
        co_await chicken->MoveTo(tray, 1);
        Play("plop");
        chicken->SetParent(waiters);
        served = true;
    }

    Routine Serve() {
        Win(2.5f);
        Play("tada");
        chicken->SetParent(GetNode());
        chicken->TurnTo(0, 1);
        co_await chicken->MoveTo(plate, 1);
        Play("eat");
        guard->SetFace("face-savoring-food");
    }
};
LEVEL(Level364);
