#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// A monster dares to lie in a bed that has another one above it. With the boy on top of the pile, all three do.
class Level325 : public LevelBase {
    PIECES(Node, beds, 4);               // the last is the boy's
    PIECES(Node, sleepers, 3);
    PIECES(Node, monsters, 3);
    PIECE(Node, boy);
    static constexpr float ground = -468, height = 157, reach = 100, fallSpeed = 900;

    void Start() override {
        WhenDropped(beds, [this](Node& bed) { Settle(bed); });
    }

    // Each bed falls down on whatever stands below it, and the one that was let go on top of the pile.
    Routine Settle(Node& dropped) {
        Play("swish");
        std::vector<Node*> fallen;
        for (Node& bed : beds) fallen.push_back(&bed);
        std::ranges::sort(fallen, {}, [&](Node* bed) { return std::pair(bed == &dropped, bed->position.y); });
        std::vector<Vec2> places;
        const char* landing = nullptr;
        float longest = 0;
        for (Node* bed : fallen) {
            Vec2 place{bed->position.x, ground};
            for (Vec2 below : places)
                if (std::abs(below.x - bed->position.x) < reach && below.y >= place.y) place = below + Vec2{0, height};
            places.push_back(place);
            float way = Distance(place, bed->position);
            if (way > 20) landing = place.y > ground ? "snap" : "boom";
            longest = std::max(longest, way);
            bed->MoveTo(place, Speed{fallSpeed});
        }
        co_await Wait(longest / fallSpeed + 0.1f);
        if (IsOver()) co_return;
        if (landing) Play(landing);
        LieDown();
    }

    bool IsBelow(Node& bed) {
        for (Node& other : beds)
            if (other.position == bed.position + Vec2{0, height}) return true;
        return false;
    }

    void LieDown() {
        int lying = 0;
        for (int i = 0; i < sleepers.size(); i++) {
            sleepers[i].SetShown(IsBelow(beds[i]));
            lying += sleepers[i].IsShown();
        }
        for (int i = 0; i < monsters.size(); i++) monsters[i].SetShown(i >= lying);
        if (lying == sleepers.size()) Win(SayGoodNight());
        else if (IsBelow(beds[3])) Say(boy, "Help! Now there's one above me!");
    }

    Routine SayGoodNight() {
        for (int i = 0; i < sleepers.size(); i++) {
            Say(sleepers[i], i < 2 ? "Good night!" : "Grrr.");
            co_await Wait(0.9f);
        }
        Say(boy, "Good night!");
    }
};
LEVEL(Level325);
