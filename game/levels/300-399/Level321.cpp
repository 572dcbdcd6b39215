/*
 * Tapping switches stripes on and off, and the level is won when exactly stripes 3 and 4 are on
 * and stay so for a moment. Toggle keeps the chosen ones sorted, and SlowDown waits to see whether
 * another tap follows.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Two upright stripes are the sign for pause.
class Level321 : public LevelBase {
    PIECES(Node, stripes, 9);
    PIECES(Node, moving, 8);
    PIECE(Node, zebra);
    PICTURE(black, white);
    static constexpr float slow = 0.4f;
    const std::vector<int> pause = {3, 4};
    std::vector<int> chosen;
    int taps = 0;

    void Start() override {
        WhenTapped(stripes, [this](int i) { Toggle(i); });
    }

    void Toggle(int stripe) {
        Play("buttonClick");
        // std::erase returns how many it removed: 0 means the stripe wasn't chosen, so this tap
        // switches it on.
        bool on = std::erase(chosen, stripe) == 0;
        if (on) chosen.push_back(stripe);
        // Makes the order of taps irrelevant: 4 and then 3 still equals {3, 4}.
        // std::ranges::includes needs sorted ranges, too.
        std::ranges::sort(chosen);
        stripes[stripe].SetPicture(on ? black : white);
        taps++;
        GetScene().speed = 1;
        if (chosen == pause) SlowDown();
        else if (std::ranges::includes(chosen, pause)) GetNode().Shake(14);
        if (int(chosen.size()) == stripes.size()) Say(zebra, "Looking good! On we go!");
        if (chosen.size() == 1 && on) Say(zebra, "One! I'm number one!");
    }

    Routine SlowDown() {
        GetScene().speed = slow;
        // Every tap changes the counter, so a different number after the wait means this attempt
        // is out of date.
        int now = taps;
        co_await Wait(2 * slow);
        if (now != taps) co_return;
        GetScene().speed = 1;
        for (Node& one : moving) one.PauseTweens();
        Win(1);
    }
};
LEVEL(Level321);
