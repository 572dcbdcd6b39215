#include "engine/physics/Body.h"
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

// He runs this way and that, but he isn't running away from her.
class Level414 : public LevelBase {
    PIECE(Node, cat, mouse, heart);
    PIECE(ArrowPad, pad);
    static constexpr float speed = 2.6f;         // metres a second
    Vec2 mouseDir;

    void Start() override {
        LookAhead(cat);
        LookAhead(mouse);
        WhenMeet(cat, mouse, [this] { Embrace(); });
        Wander();
    }

    Routine Wander() {
        while (!IsOver()) {
            mouseDir = Turned({1, 0}, 90.f * Random(4));
            co_await Wait(50 / 60.f);
        }
    }

    void Step() override {
        cat->Get<Body>()->velocity = pad->way * speed;
        mouse->Get<Body>()->velocity = mouseDir * speed * 0.75f;
    }

    void Embrace() {
        Play("kiss");
        cat->Get<Body>()->SetOn(false);
        mouse->Get<Body>()->SetOn(false);
        heart->SetPlace((cat->Place() + mouse->Place()) * 0.5f + Vec2{0, 90});
        heart->PopIn();
        Win(1);
    }
};
LEVEL(Level414);
