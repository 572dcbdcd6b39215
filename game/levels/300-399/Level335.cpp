#include "game/levels/framework/Level.h"

// She gets rounder with each dinner, and still has to fit through the next flap.
class Level335 : public LevelBase {
    PIECES(Node, houses, 4);             // by the size of their flaps
    PIECES(Node, flaps, 4);
    PIECES(Node, bowls, 4);
    PIECE(Node, cat);
    const Vec2 shapes[4] = {{1.2f, 1.05f}, {1.55f, 1.1f}, {2, 1.2f}, {2.7f, 1.5f}};
    int count = 0;

    void Start() override {
        WhenBrought(cat, houses, [this](int i) { Visit(i); });
    }

    void Visit(int house) {
        if (house < count) return Say(houses[house], "You've had yours!");
        if (house > count && !cat->Meets(houses[house])) return void(Play("cat"));         // not through its flap yet
        bowls[house].Vanish();
        Play("eat");
        if (house > count) return Res(Stick(house));
        cat->ScaleTo(shapes[count], 0.7f, Ease::OutBack);
        if (++count == houses.size()) Win(Leave());
        else Play("burp");
    }

    // Too much at once: out she rolls, and no flap is wide enough.
    Routine Stick(int house) {
        Play("cat");
        Say(cat, "Too much at once! Now I'm stuck.");
        cat->MoveTo(flaps[house], 0.3f);
        cat->ScaleTo(shapes[3], 0.8f, Ease::OutBack);
        co_await cat->TurnTo(180, 0.8f);
    }

    Routine Leave() {
        co_await cat->MoveTo(flaps[3], 0.4f);
        Play("burp");
        houses[3].MoveBy({0, 70}, 0.6f);
        houses[3].TurnBy(7, 0.6f);
        co_await cat->MoveBy({0, 40}, 0.6f);
        Say(cat, "And who's doing breakfast?");
    }
};
LEVEL(Level335);
