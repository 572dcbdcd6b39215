/*
 * Sends the detective along four stations while the player moves the burglar from hole to hole.
 * Two conditions for each gap watch the crossing: if the burglar is at its height he is stepped
 * on, otherwise Fall() begins. isWalking ties the routines together, since Fall() clears it to end
 * the running Walk(), and then a new one is started.
 */
#include "game/levels/framework/Level.h"

// The burglar is just as long as the holes, and lies down in both of them.
class Level276 : public LevelBase {
    PIECES(Node, stations, 4);
    PIECES(Node, gaps, 2);
    PIECE(Node, detective, burglar);
    static constexpr float closeEnough = 45, fallSpeed = 800;
    static constexpr float legSeconds[] = {1.4f, 4, 1.4f};          // down the ladder he looks twice at each step
    bool isWalking = false;
    Sound steps;

    void Start() override {
        for (Node& gap : gaps) {
            auto isCrossing = [this, &gap] { return isWalking && gap.Holds(detective->Place()); };
            // isCrossing is local to the loop, so it's copied into the conditions, which are used
            // long after it. The gap is a member and can be held by reference.
            When([=, this, &gap] { return isCrossing() && Fills(gap); }, [this] { Say(burglar, "Oof!"); });
            When([=, this, &gap] { return isCrossing() && !Fills(gap); }, [this, &gap] { Fall(gap); });
        }
        WhenDropped(burglar, [this] { if (!isWalking && (Fills(gaps[0]) || Fills(gaps[1]))) Say(burglar, "I fit! Send him over."); });
        Walk(reading);
    }

    // Height alone decides. For a gap at y = 100 he fills it at 130, but not at 145.
    bool Fills(const Node& gap) const { return std::abs(burglar->position.y - gap.position.y) < closeEnough; }

    // First he looks at a footprint for that long.
    Routine Walk(float studying) {
        detective->SetPlace(stations[0].Place());
        detective->scale.x = 1;
        co_await Wait(studying);
        Say(burglar, "Here he comes!");
        isWalking = true;
        steps = Loop("steps");
        // isWalking is looked at again after each leg, so a fall ends the walk there.
        for (int next = 1; next < stations.size() && isWalking; next++) {
            detective->scale.x = stations[next].position.x > detective->position.x ? 1 : -1;
            co_await detective->MoveTo(stations[next], legSeconds[next - 1], Ease::Linear);
        }
        steps.Stop();
        // After a fall this leaves before the win. The steps are stopped above in both cases.
        if (!isWalking) co_return;
        isWalking = false;
        Win();
        Say(burglar, "Same time tomorrow?");
    }

    Routine Fall(const Node& gap) {
        // Cleared before the tweens are killed, so that Walk() can't go on or win if it resumes
        // then.
        isWalking = false;
        detective->KillTweens();
        Play("fall");
        if (&gap == &gaps[1]) Say(burglar, "He needs me down there, too!");
        else if (burglar->position != burglar->Home()) Say(burglar, "A bit closer and he'd have walked all over me!");
        // By speed and not by time: from y = 300 it takes 1.5 seconds, from higher up longer.
        co_await detective->MoveTo({detective->position.x, -900}, Speed{fallSpeed});
        Wrong([this] { Walk(3); });
    }
};
LEVEL(Level276);
