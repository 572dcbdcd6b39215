#include "game/levels/framework/Level.h"

#include <algorithm>

// Each sleeps for another reason: the kiss is for the spindle, a slap for the apple, the vacuum cleaner for the late night.
class Level311 : public LevelBase {
    PIECES(Person, sleepers, 3);
    PIECES(Node, helpers, 3);                                // each can wake the one of his number
    PIECES(Node, places, 3);
    const std::vector<std::string> sounds = {"kiss", "punch", "vacuum"};
    const std::vector<std::string> mumbles = {"Zzz ... that's no way to wake a princess ... zzz.",
        "Mmpf ... something's stuck ... mmpf.", "Zzz ... can't hear you ... headphones ... zzz."};
    const std::vector<std::string> faces = {"smiling-face-with-hearts", "grinning-face", "face-with-rolling-eyes"};
    static constexpr int prince = 0;
    std::vector<int> called = {-1, -1, -1};                  // who stands at each bed

    void Start() override {
        WhenBrought(helpers, sleepers, [this](int helper, int sleeper) { Call(helper, sleeper); });
    }

    void Call(int helper, int sleeper) {
        Play("steps");
        called[size_t(sleeper)] = helper;
        helpers[helper].SeatOn(places[sleeper]);
        sleepers[sleeper].Need<Collider>().SetOn(false);
        if (std::ranges::count(called, -1)) return;
        if (std::ranges::is_sorted(called)) Win(Wake());
        else Res(Wake());
    }

    // Only now do they set to work.
    Routine Wake() {
        for (int i = 0; i < sleepers.size(); i++) {
            int helper = called[size_t(i)];
            co_await Wait(0.6f);
            Play(sounds[size_t(helper)]);
            helpers[helper].Punch(0.15f);
            if (helper == i) sleepers[i].SetFace(faces[size_t(i)]);
            else Say(sleepers[i], mumbles[size_t(i)]);
        }
        if (called[prince] != prince) Say(helpers[prince], "That was my last one!");
    }
};
LEVEL(Level311);
