#include "engine/physics/Body.h"
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

// The arrows do work: he goes wherever they point, and so into her.
class Level414 : public LevelBase {
    PIECE(Node, man, lady, heart);
    PIECE(ArrowPad, pad);
    static constexpr float speed = 2.6f;         // metres a second
    static constexpr double stride = 0.3;        // seconds that he walks at least
    Vec2 manDir, ladyDir;
    double since = -1;

    void Start() override {
        LookAhead(man);
        LookAhead(lady);
        WhenMeet(man, lady, [this] { Embrace(); });
    }

    // She only goes for a walk when he does.
    Routine Wander() {
        while (!IsOver()) {
            ladyDir = Turned({1, 0}, 90.f * Random(4));
            co_await Wait(50 / 60.f);
        }
    }

    void Step() override {
        double now = GetScene().waits.Now();
        if (pad->way != manDir && (pad->way != Vec2{} || now - since > stride)) {
            if (since < 0) Wander();
            manDir = pad->way;
            since = now;
        }
        man->Get<Body>()->velocity = manDir * speed;
        lady->Get<Body>()->velocity = ladyDir * speed * 0.75f;
    }

    void Embrace() {
        Play("kiss");
        man->Get<Body>()->SetOn(false);
        lady->Get<Body>()->SetOn(false);
        heart->SetPlace((man->Place() + lady->Place()) * 0.5f + Vec2{0, 90});
        heart->PopIn();
        Win(1);
    }
};
LEVEL(Level414);
