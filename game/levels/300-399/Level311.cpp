#include "game/levels/framework/Level.h"

// Each sleeps for another reason: the kiss is for the spindle, a slap for the apple, the vacuum cleaner for the late night.
class Level311 : public LevelBase {
    PIECES(Person, sleepers, 3);
    PIECES(Node, helpers, 3);                                // each can wake the one of his number
    PIECES(Node, places, 3);
    const std::vector<std::string> sounds = {"kiss", "punch", "vacuum"};
    const std::vector<std::string> mumbles = {"Zzz ... that's no way to wake a princess ... zzz.",
        "Mmpf ... something's stuck ... mmpf.", "Zzz ... can't hear you ... headphones ... zzz."};
    static constexpr int prince = 0;
    static constexpr float bedside = -150;                   // where his lips reach a pillow
    int woken = 0;

    void Start() override {
        WhenBrought(helpers, sleepers, [=, this](int helper, int sleeper) { Help(helper, sleeper); });
    }

    void Help(int helper, int sleeper) {
        if (helper == prince && sleeper != prince && helpers[prince].position.y < bedside)
            return Refuse(helpers[prince], helpers[prince], "Not so fast! Whom?");
        Play(sounds[size_t(helper)]);
        if (helper == sleeper) return Wake(sleeper);
        Refuse(helpers[helper], sleepers[sleeper], mumbles[size_t(sleeper)]);
        if (helper == prince) Res(Regret());
    }

    Routine Regret() {
        Say(helpers[prince], "That was my last one!");
        co_await Wait(1);
    }

    void Wake(int sleeper) {
        sleepers[sleeper].Need<Collider>().SetOn(false);
        sleepers[sleeper].SetFace("winking-face");
        helpers[sleeper].SeatOn(places[sleeper]);
        if (++woken < sleepers.size()) return;
        Win(2);
        Play("yawn");
        sleepers[0].SetFace("smiling-face-with-hearts");
        sleepers[1].SetFace("grinning-face");
        sleepers[2].SetFace("face-with-rolling-eyes");
    }
};
LEVEL(Level311);
