#include "game/levels/framework/Level.h"

// Each sleeps for another reason: the kiss is for the spindle, a slap for the apple, the vacuum cleaner for the late night.
class Level311 : public LevelBase {
    PIECES(Person, sleepers, 3);
    PIECES(Node, helpers, 3);                                // each can wake the one of his number
    PIECES(Node, places, 3);
    const std::vector<std::string> sounds = {"kiss", "punch", "vacuum"};
    int cnt = 0, woken = 0;

    void Start() override {
        for (int helper = 0; helper < helpers.size(); helper++)
            for (int sleeper = 0; sleeper < sleepers.size(); sleeper++)
                WhenBrought(helpers[helper], sleepers[sleeper], [=, this] { Help(helper, sleeper); });
    }

    void Help(int helper, int sleeper) {
        sleepers[sleeper].Need<Collider>().SetOn(false);
        helpers[helper].SeatOn(places[sleeper]);
        Play(sounds[size_t(helper)]);
        if (helper == sleeper) {
            woken++;
            sleepers[sleeper].SetFace("winking-face");
        } else {
            sleepers[sleeper].Shake(10);
        }
        if (++cnt < helpers.size()) return;
        if (woken < cnt) {
            Play("snore");
            return Res(1);
        }
        Win(2);
        Play("yawn");
        sleepers[0].SetFace("smiling-face-with-hearts");
        sleepers[1].SetFace("grinning-face");
        sleepers[2].SetFace("face-with-rolling-eyes");
    }
};
LEVEL(Level311);
