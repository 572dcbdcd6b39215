#include "game/levels/framework/Level.h"

// They all lean on the next one, so the first to wake is the one on whom nobody leans.
class Level388 : public LevelBase {
    PIECES(Person, sleepers, 6);         // from the far end to him
    PIECE(Person, man);
    PIECE(Node, bell);
    static constexpr float leaning = -17, fallen = -62, leaningAway = 9;
    int awake = 0;

    void Start() override {
        Repeat("snore", 3);
        Stir();
        WhenTapped(sleepers, [this](int i) { Wake(i); });
        WhenTurned(Device::Pose::LandscapeLeft, [this] { RollAway(); });
    }

    // Nobody leans on him, and he's the only one who can.
    Routine Stir() {
        while (!IsOver()) {
            co_await Wait(3);
            if (awake > 0 || IsOver()) continue;
            sleepers[0].SetFace("yawning-face", 1.2f);
            sleepers[0].Nudge({-30, 0}, 1.2f);
        }
    }

    void Wake(int who) {
        static constexpr const char* words[] = {"I wasn't asleep!", "I'm up, Mum!", "Who's watching my soup?", "Did I snore?",
                                                "Land ahoy!", "Nice shoulder. Thanks!"};
        if (who < awake) return Say(sleepers[who], "I'm awake! Nearly.");
        SitUp(sleepers[who]);
        if (who > awake) return Topple(who);
        Play("pop");
        Say(sleepers[who], words[who]);
        if (++awake == sleepers.size()) Win(GetOff());
    }

    static void SitUp(Person& sleeper) {
        sleeper.TurnTo(0, 0.3f);
        sleeper.SetFace("face-with-open-mouth");
    }

    // Whoever leaned on one who sits up lies on his knees.
    void Topple(int who) {
        Play("fall");
        for (int i = awake; i < who; i++) sleepers[i].TurnTo(fallen, 0.5f, Ease::OutBounce);
        Say(sleepers[who], "Hey! Who's lying on me?");
        Wrong(bell, [this] { DozeOff(leaning); });
    }

    Routine RollAway() {
        Lock lock(GetNode());
        DozeOff(leaningAway);
        man->SetFace("star-struck");
        Say(man, "I'm free!");
        co_await Wait(1.3f);
        DozeOff(leaning);
        man->SetFace("grimacing-face");
        Say(man, "They roll back. I'm the softest.");
    }

    void DozeOff(float angle) {
        awake = 0;
        for (Person& sleeper : sleepers) {
            sleeper.SetFace("sleeping-face");
            sleeper.TurnTo(angle, 0.6f, Ease::OutBounce);
        }
    }

    Routine GetOff() {
        co_await Wait(0.8f);
        man->SetPose("walk");
        man->SetFace("relieved-face");
        Play("steps");
        co_await man->MoveBy({300, 0}, 1);
        DozeOff(leaning);
        co_await Wait(0.9f);
        Play("fall");
        DozeOff(fallen);
        co_await Wait(0.8f);
    }
};
LEVEL(Level388);
