#include "game/levels/framework/Level.h"

// Only apples that fall help to discover gravity. One that flies up and is caught makes another one necessary.
class Level7 : public LevelBase {
    PIECE(Label, question);
    PIECE(Node, apple);
    PIECE(Person, newton);
    static constexpr float outside = 1050;     // above the tallest screen, and below it
    int missing = 5;

    void Start() override {
        Ask(question, missing);
        ShakeTree();
    }

    Routine ShakeTree() {
        while (missing > 0) {
            Fly(Random(2) == 0);
            co_await Wait(Random(0.5f, 1.5f));
        }
    }

    Routine Fly(bool falling) {
        Node& one = apple->Copy(falling ? "falling" : "rising");
        one.position = {Random(-250, 250), falling ? outside : -outside};
        one.Show();
        WhenTapped(one, [this, &one, falling] {
            one.Destroy();
            Count(falling ? -1 : 1);
        });
        co_await one.MoveTo({one.position.x, -one.position.y}, Speed{Random(1000.f, 1100.f)});
        one.Destroy();
    }

    void Count(int change) {
        Play("pop");
        missing += change;
        Ask(question, missing);
        if (missing > 0) return;
        Play("hit");
        apple->PopIn();
        newton->SetFace("star-struck");
        Win(1);
    }
};
LEVEL(Level7);
