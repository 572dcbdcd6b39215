#include "game/levels/framework/Level.h"

#include <set>

// The fire engine can't get past the mice. Once all three have found out that they can jump, it drives through below them.
class Level390 : public LevelBase {
    PIECE(Node, cat, engine, ladder, basket);
    PIECES(Node, mice, 3);
    static constexpr float pace = 420, height = 230, seconds = 1.1f;
    std::set<Node*> jumpers;

    void Start() override {
        WhenTapped(mice, [this](Node& mouse) { Try(mouse); });
    }

    void Try(Node& mouse) {
        jumpers.insert(&mouse);
        Jump(mouse);
        if (int(jumpers.size()) == mice.size()) Win(Rescue());
        else Say(mouse, jumpers.size() == 1 ? "Whee! I can jump! Can you?" : "Two of us! And you?");
    }

    Routine Jump(Node& mouse) {
        Lock lock(mouse);
        Play("jump");
        co_await mouse.JumpTo(mouse.Home(), height, seconds);
    }

    // The ladder reaches to its basket.
    void LateStep() override {
        Vec2 way = basket->position - ladder->position;
        ladder->size.y = Length(way);
        ladder->angle = AngleOf(way) - 90;
    }

    Routine Rescue() {
        co_await Wait(seconds);
        Play("siren");
        for (Node& mouse : mice) After((engine->position.x - mouse.position.x - engine->size.x) / pace, [this, &mouse] { Jump(mouse); });
        co_await engine->MoveTo({-310, engine->position.y}, Speed{pace});
        co_await basket->MoveTo(cat, 0.7f);
        cat->StopPlaying();
        cat->ToFront();
        cat->TurnBy(180, 0.7f);
        co_await cat->JumpTo(mice[2].position + Vec2{130, 55}, 120, 0.9f);
        Play("kiss");
        cat->SetMood("in love");
        mice[2].SetMood("surprised");
    }
};
LEVEL(Level390);
