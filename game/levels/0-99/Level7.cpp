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
            Play("pop");
            Ask(question, missing += falling ? -1 : 1);
            if (!falling) Say(newton, "Up? There goes my theory!");
            else if (missing > 0) Strike(one.position);
            else Win(Strike(one.position));
        });
        co_await one.MoveTo({one.position.x, -one.position.y}, Speed{Random(1000.f, 1100.f)});
        one.Destroy();
    }

    // On his head, where only the last one stays.
    Routine Strike(Vec2 from) {
        Node& one = apple->Copy("caught");
        one.position = from;
        one.Show();
        co_await one.MoveTo(apple, 0.25f, Ease::InQuad);
        Play("hit");
        if (IsOver()) {
            newton->SetFace("star-struck");
            co_return Say(newton, "Ouch! I mean, eureka!");
        }
        newton->SetFace("face-with-spiral-eyes", 0.8f);
        co_await one.JumpTo(apple->position + Vec2{-190, -330}, 80, 0.5f);
        one.Vanish();
    }
};
LEVEL(Level7);
