#include "game/levels/framework/Level.h"

// The rabbit doesn't care for money, but he goes wherever the carrot goes.
class Level299 : public LevelBase {
    PIECE(Node, rabbit, fur, carrot);
    PIECES(Node, coins, 8);
    static constexpr float speed = 320;          // units a second
    int collected = 0;
    bool hungry = false;

    void Start() override {
        LookAhead(rabbit);
        WhenTaken(carrot, [this] { if (!hungry) Hop(); });
        for (Node& coin : coins) WhenMeet(rabbit, coin, [this, &coin] { Collect(coin); });
    }

    Routine Hop() {
        hungry = true;
        while (!IsOver()) {
            PlayAside("jump");
            co_await fur->JumpTo({}, 25, 1);
        }
    }

    void PhysicsStep() override {
        if (!hungry || IsOver()) return;
        Vec2 way = carrot->Place() - rabbit->Place();
        float step = speed * Scene::physicsStep;
        rabbit->position += way * (step / std::max(step, Length(way)));
    }

    void Collect(Node& coin) {
        Play("coin");
        coin.Vanish(0.2f);
        collected++;
        if (collected == coins.size()) Win(1);
    }
};
LEVEL(Level299);
