#include "game/levels/framework/Level.h"

// The burglar is just as long as the holes, and lies down in both of them.
class Level276 : public LevelBase {
    PIECES(Node, stations, 4);
    PIECES(Node, gaps, 2);
    PIECE(Node, detective, burglar);
    static constexpr float closeEnough = 45, legSeconds = 1.4f, fallSpeed = 800;
    bool isWalking = false;
    const Node* crossed = nullptr;

    void Start() override { Walk(reading); }

    // First he looks at a footprint for that long.
    Routine Walk(float studying) {
        detective->SetPlace(stations[0].Place());
        detective->scale.x = 1;
        crossed = nullptr;
        co_await Wait(studying);
        Say(burglar, "Here he comes!");
        isWalking = true;
        for (int next = 1; next < stations.size() && isWalking; next++) {
            detective->scale.x = stations[next].position.x > detective->position.x ? 1 : -1;
            co_await detective->MoveTo(stations[next], legSeconds, Ease::Linear);
        }
        if (!isWalking) co_return;
        isWalking = false;
        Win();
        Say(burglar, "Same time tomorrow?");
    }

    void Step() override {
        for (Node& gap : gaps) {
            if (!isWalking || !gap.Holds(detective->Place())) continue;
            bool bridged = std::abs(burglar->position.y - gap.position.y) < closeEnough;
            if (!bridged) Fall();
            else if (std::exchange(crossed, &gap) != &gap) Say(burglar, "Oof!");
        }
    }

    Routine Fall() {
        isWalking = false;
        detective->KillTweens();
        Play("fall");
        co_await detective->MoveTo({detective->position.x, -900}, Speed{fallSpeed});
        Wrong([this] { Walk(3); });
    }
};
LEVEL(Level276);
