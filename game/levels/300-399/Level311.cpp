#include "game/levels/framework/Level.h"

#include <algorithm>

// Each sleeps for another reason: the kiss is for the spindle, a slap for the apple, the vacuum cleaner for the late night.
class Level311 : public LevelBase {
    PIECES(Person, sleepers, 3);
    PIECES(Node, helpers, 3);                                // each can wake the one of his number
    PIECES(Node, places, 3);
    static constexpr const char* sounds[] = {"kiss", "punch", "vacuum"};
    static constexpr const char* mumbles[] = {"Zzz ... that's no way to wake a princess ... zzz.",
        "Mmph ... something's stuck ... mmph.", "Zzz ... can't hear you ... headphones ... zzz."};
    static constexpr const char* faces[] = {"smiling-face-with-hearts", "grinning-face", "face-with-rolling-eyes"};
    static constexpr int prince = 0;
    int called[3] = {-1, -1, -1};                            // who stands at each bed

    void Start() override {
        WhenBrought(helpers, sleepers, [this](int helper, int sleeper) { Call(helper, sleeper); });
    }

    void Call(int helper, int sleeper) {
        Play("steps");
        called[sleeper] = helper;
        helpers[helper].SeatOn(places[sleeper]);
        sleepers[sleeper].Need<Collider>().SetOn(false);
        if (std::ranges::count(called, -1)) return;
        if (std::ranges::is_sorted(called)) Win(Wake());
        else Res(Wake());
    }

    // Only now do they set to work.
    Routine Wake() {
        for (int i = 0; i < sleepers.size(); i++) {
            int helper = called[i];
            co_await Wait(0.6f);
            Play(sounds[helper]);
            helpers[helper].Punch(0.15f);
            if (helper == i) sleepers[i].SetFace(faces[i]);
            else Say(sleepers[i], mumbles[i]);
        }
        if (called[prince] != prince) Say(helpers[prince], "That was my last one!");
    }
};
LEVEL(Level311);
