#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

// The rat is too fat for the gap, but somebody thinner lives in the hole.
class Level594 : public LevelBase {
    PIECE(Node, rat, mouse, hole, eyes, cheese, secondPad);
    PIECES(Node, arrows, 4);             // right, up, left, down
    PIECES(Node, secondArrows, 4);
    static constexpr float speed = 3.5f;         // metres a second
    Vec2 ratWay, mouseWay;
    int taps = 0;

    void Start() override {
        for (int i = 0; i < 4; i++) {
            Steer(arrows[i], ratWay, Turned({1, 0}, 90.f * i));
            Steer(secondArrows[i], mouseWay, Turned({1, 0}, 90.f * i));
        }
        WhenPressed(hole, [this] { Knock(); });
        WhenMeet(mouse, cheese, [this] { Eat(); });
    }

    // While a finger is on the arrow.
    void Steer(Node& arrow, Vec2& way, Vec2 direction) {
        Button& button = arrow.Need<Button>();
        button.entered.Add([this, &way, direction] { way += direction; Play("steps"); });
        button.left.Add([&way, direction] { way += -direction; });
    }

    void Step() override {
        Walk(rat, ratWay);
        Walk(mouse, mouseWay);
    }

    void Walk(Node& animal, Vec2 way) {
        animal.Get<Body>()->velocity = way * speed;
        if (way.x != 0) animal.scale.x = way.x > 0 ? -1 : 1;
    }

    void Knock() {
        taps++;
        if (taps == 1) {
            Play("knock");
            eyes->PopIn();
        } else if (taps == 2) {
            Play("mouse");
            eyes->Hide();
            secondPad->PopIn();
            mouse->PopIn();
        }
    }

    void Eat() {
        Play("eat");
        cheese->Vanish();
        mouse->Get<Body>()->SetOn(false);
        rat->Get<Body>()->SetOn(false);
        Win(1.5f);
    }
};
LEVEL(Level594);
