#include "game/levels/framework/Level.h"

#include <set>

// They lean on him from both sides, so the first to wake sit at the ends: nobody leans on them.
class Level388 : public LevelBase {
    PIECES(Person, sleepers, 6);         // three on his left and three on his right, each from the end to him
    PIECE(Person, man);
    PIECE(Node, bell);
    static constexpr float leaning = 17, fallen = 62;
    std::set<int> awake;

    void Start() override {
        Repeat("snore", 3);
        Stir();
        WhenTapped(sleepers, [this](int i) { Wake(i); });
    }

    // He has somebody leaning on him.
    bool IsPillow(int who) const { return who % 3 > 0 && !awake.contains(who - 1); }

    // Those at the ends are the only ones who can.
    Routine Stir() {
        while (!IsOver()) {
            co_await Wait(3);
            if (!awake.empty() || IsOver()) continue;
            for (int end : {0, 3}) {
                sleepers[end].SetFace("yawning-face", 1.2f);
                sleepers[end].Nudge({end ? 30.f : -30.f, 0}, 1.2f);
            }
        }
    }

    void Wake(int who) {
        static constexpr const char* words[] = {"I wasn't asleep!", "I'm up, Mum!", "Who's watching my soup?", "Did I snore?",
                                                "Land ahoy!", "Nice shoulder. Thanks!"};
        if (awake.contains(who)) return Say(sleepers[who], "I'm awake! Nearly.");
        SitUp(sleepers[who]);
        if (IsPillow(who)) return Topple(who);
        Play("pop");
        Say(sleepers[who], words[who]);
        awake.insert(who);
        if (int(awake.size()) == sleepers.size()) Win(GetOff());
    }

    static void SitUp(Person& sleeper) {
        sleeper.TurnTo(0, 0.3f);
        sleeper.SetFace("face-with-open-mouth");
    }

    // Whoever leaned on one who sits up lies on his knees.
    void Topple(int who) {
        Play("fall");
        for (int i = who; IsPillow(i); i--) Lean(i - 1, fallen);
        Say(sleepers[who], "Hey! Who's lying on me?");
        Wrong(bell, [this] { DozeOff(leaning); });
    }

    void Lean(int who, float angle) { sleepers[who].TurnTo(who < 3 ? -angle : angle, 0.6f, Ease::OutBounce); }

    void DozeOff(float angle) {
        awake.clear();
        for (int i = 0; i < sleepers.size(); i++) {
            sleepers[i].SetFace("sleeping-face");
            Lean(i, angle);
        }
    }

    Routine GetOff() {
        co_await Wait(0.8f);
        man->ToFront();
        man->SetPose("walk");
        man->SetFace("relieved-face");
        Play("steps");
        co_await man->MoveBy({500, -40}, 1.5f);
        DozeOff(leaning);
        co_await Wait(0.9f);
        Play("fall");
        DozeOff(fallen);
        co_await Wait(0.8f);
    }
};
LEVEL(Level388);
