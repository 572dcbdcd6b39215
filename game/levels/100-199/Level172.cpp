#include "game/levels/framework/Level.h"

// Head and tail are one cat: what leaves on the left comes in on the right, where hat and coat hang.
class Level172 : public LevelBase {
    PIECES(Node, cats, 2);
    PIECES(Node, clothes, 2);
    PIECES(Node, worn, 4);               // the same clothes on the one cat, then on the other
    PIECE(Node, waiter);
    static constexpr float width = 800, halfIn = 330;
    int count = 0;

    void Start() override {
        for (Node& cat : cats) {
            WhenMeet(cat, waiter, [this] { Greet(); });
            for (int i = 0; i < clothes.size(); i++) {
                WhenMeet(cat, clothes[i], [this, i] { if (cats[0].IsHeld() || cats[1].IsHeld()) Wear(i); });
                WhenBrought(clothes[i], cat, [this, &cat, i] { cat.position.x < halfIn ? Wear(i) : Say(cats[0], "Wrong end!"); });
            }
        }
    }

    void LateStep() override {
        for (int i = 0; i < cats.size(); i++)
            if (cats[i].IsHeld()) cats[1 - i].position = cats[i].position + Vec2{cats[i].position.x < 0 ? width : -width, 0};
    }

    void Wear(int i) {
        if (!clothes[i].IsShown()) return;
        Play("zip");
        count++;
        clothes[i].Hide();
        worn[i].Show();
        worn[i + 2].Show();
    }

    void Greet() {
        if (count == clothes.size()) {
            Win(2);
            Play("tada");
            Say(waiter, "Your usual table, sir?");
            return;
        }
        Res();
        Play("cat");
        Say(waiter, count ? "With those feet? Out!" : "No cats!");
        for (Node& cat : cats) cat.MoveBy({0, -700}, 0.8f, Ease::InQuad);
    }
};
LEVEL(Level172);
