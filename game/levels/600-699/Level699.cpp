/*
 * A call climbs from the diver through five fish, lowest first, and wins if each of them hears it.
 * Call asks Hears for each fish in turn, and the first that can't hear ends the attempt in Res.
 * Dropping a fish runs the same test through Listen, so places can be tried out before calling.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// From the ground to the boat his call only gets with the fishes' help: each has to hear the one below.
class Level699 : public LevelBase {
    PIECE(Node, shout, echo, sailor, rope);
    PIECE(Person, diver);
    PIECES(Node, fish, 5);
    static constexpr float earshot = 260;

    void Start() override {
        WhenTapped(Pieces{diver, shout}, [this] { Call(); });
        WhenBrought(shout, fish, [this] { Call(); });
        WhenTapped(fish, [this](Node& one) { if (&one == Upwards()[0]) Call(); else Say(one, "I haven't heard a thing."); });
        WhenDropped(fish, [this](Node& one) { Listen(one); });
    }

    std::vector<Node*> Upwards() {
        std::vector<Node*> sorted;
        for (Node& one : fish) sorted.push_back(&one);
        // Y grows upwards, so the lowest fish comes first. The order is worked out anew each time
        // because the fish can be dragged past one another.
        std::ranges::sort(sorted, {}, [](Node* one) { return one->position.y; });
        return sorted;
    }

    // The diver himself, or the fish below.
    bool Hears(const Node& one) {
        auto sorted = Upwards();
        auto at = std::ranges::find(sorted, &one);
        // The lowest fish has none below it, and asking that first keeps at - 1 from stepping
        // before the start.
        return at == sorted.begin() || Distance(one.position, diver->position) <= earshot ||
            Distance(one.position, (*(at - 1))->position) <= earshot;
    }

    void Listen(Node& one) {
        Say(one, Hears(one) ? "I can hear somebody down there!" : "Pardon? Who's down there?");
    }

    Routine Call() {
        static const std::string heard[] = {"Pull me up!", "Pull me up!", "Fill me up!", "Fill me up!", "Fill a cup!"};
        Lock lock(GetNode());
        shout->Hide();
        echo->Hide();
        auto sorted = Upwards();
        for (size_t i = 0; i < sorted.size(); i++) {
            if (!Hears(*sorted[i])) {
                Say(*sorted[i], "Pardon? I'm too far up!");
                co_return Res();
            }
            Play("talk");
            sorted[i]->Punch(0.2f);
            // The words go by height, not by fish: whoever is fifth from the bottom asks for the
            // cup.
            Say(*sorted[i], heard[i]);
            co_await Wait(1);
        }
        Win(ServeTea());
    }

    Routine ServeTea() {
        Say(sailor, "A cup? Coming up!");
        float way = 690;
        co_await rope->MoveYTo(rope->position.y - way, 1.4f);
        Play("drink");
        diver->SetPose("hang");
        diver->SetFace("face-savoring-food");
        co_await Wait(0.8f);
        // The rope came down 690 and goes up 483, and the diver rises by the same 483 in the same
        // 2 seconds, so they stay together.
        rope->MoveYTo(rope->position.y + way * 0.7f, 2);
        co_await diver->MoveYTo(diver->position.y + way * 0.7f, 2);
    }
};
LEVEL(Level699);
