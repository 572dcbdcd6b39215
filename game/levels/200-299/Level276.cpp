#include "game/levels/framework/Level.h"

// The burglar is just as long as the holes, and lies down in both of them.
class Level276 : public LevelBase {
    PIECES(Node, stations, 4);
    PIECES(Node, gaps, 2);
    PIECE(Node, detective, burglar);
    static constexpr float closeEnough = 45, fallSpeed = 800;
    static constexpr float legSeconds[] = {1.4f, 4, 1.4f};          // down the ladder he looks twice at each step
    bool isWalking = false, hasHelped = false, isWarned = false;
    const Node* crossed = nullptr;
    Sound steps;

    void Start() override {
        WhenTaken(burglar, [this] { hasHelped = true; });
        WhenDropped(burglar, [this] { if (!isWalking && (Fills(gaps[0]) || Fills(gaps[1]))) Say(burglar, "I fit! Let him come."); });
        Walk(reading);
    }

    bool Fills(const Node& gap) const { return std::abs(burglar->position.y - gap.position.y) < closeEnough; }

    // First he looks at a footprint for that long.
    Routine Walk(float studying) {
        detective->SetPlace(stations[0].Place());
        detective->scale.x = 1;
        crossed = nullptr;
        co_await Wait(studying);
        Say(burglar, "Here he comes!");
        isWalking = true;
        steps = Loop("steps");
        for (int next = 1; next < stations.size() && isWalking; next++) {
            detective->scale.x = stations[next].position.x > detective->position.x ? 1 : -1;
            co_await detective->MoveTo(stations[next], legSeconds[next - 1], Ease::Linear);
        }
        steps.Stop();
        if (!isWalking) co_return;
        isWalking = false;
        Win();
        Say(burglar, "Same time tomorrow?");
    }

    void Step() override {
        for (Node& gap : gaps) {
            if (!isWalking || !gap.Holds(detective->Place())) continue;
            if (!Fills(gap)) Fall();
            else if (std::exchange(crossed, &gap) != &gap) Say(burglar, "Oof!");
        }
    }

    // It only counts for who has brought him halfway before, and knows of the second hole.
    Routine Fall() {
        isWalking = false;
        detective->KillTweens();
        Play("fall");
        if (crossed) Say(burglar, "He needs me down there, too!");
        else if (hasHelped) Say(burglar, "A bit closer, and he'd have walked over me!");
        co_await detective->MoveTo({detective->position.x, -900}, Speed{fallSpeed});
        if (crossed && std::exchange(isWarned, true)) Wrong([this] { Walk(3); });
        else Walk(3);
    }
};
LEVEL(Level276);
