#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

// He runs this way and that, but he isn't running away from her.
class Level414 : public LevelBase {
    PIECE(Node, cat, mouse, heart);
    PIECES(Node, arrows, 4);             // right, up, left, down
    static constexpr float speed = 2.6f;         // metres a second
    Vec2 catDir, mouseDir;

    void Start() override {
        for (int i = 0; i < 4; i++) Steer(arrows[i], Turned({1, 0}, 90.f * i));
        WhenMeet(cat, mouse, [this] { Embrace(); });
        Wander();
    }

    // While a finger is on the arrow.
    void Steer(Node& arrow, Vec2 direction) {
        Button& button = arrow.Need<Button>();
        button.entered.Add([this, direction] { catDir += direction; Play("steps"); });
        button.left.Add([this, direction] { catDir += -direction; });
    }

    Routine Wander() {
        while (!IsOver()) {
            mouseDir = Turned({1, 0}, 90.f * Random(4));
            co_await Wait(50 / 60.f);
        }
    }

    void Step() override {
        Walk(cat, catDir * speed);
        Walk(mouse, mouseDir * speed * 0.75f);
    }

    void Walk(Node& animal, Vec2 velocity) {
        animal.Get<Body>()->velocity = velocity;
        if (std::abs(velocity.x) > 0.1f) animal.scale.x = velocity.x > 0 ? -1 : 1;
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
