/*
 * Until the level is over, each step works out anew which guys are in reach of a signal, and
 * having all of them there for two seconds on end wins. fire1 counts from the start, fire2 only
 * after it has once come within earshot of fire1.
 */
#include "game/levels/framework/Level.h"

// A repeater only says again what it has just heard, and so does a parrot.
class Level417 : public LevelBase {
    PIECES(Node, guys, 4);
    PIECES(Node, dancing, 4);
    PIECES(Node, stuck, 4);
    PIECE(Node, fire1, fire2, beeping);
    static constexpr float earshot = 140, reach = 110, timerMax = 2;
    bool fire2Active = false, allDance = false;
    int changes = 0;

    void Start() override {
        WhenDropped(fire2, [this] { if (!fire2Active) Say(fire2, "Who's a pretty boy?"); });
    }

    void Step() override {
        if (IsOver()) return;
        if (!fire2Active && Distance(fire1->Place(), fire2->Place()) < earshot) Learn();
        bool all = true;
        for (int i = 0; i < guys.size(); i++) {
            bool online = guys[i].Holds(fire1->Place(), reach) || (fire2Active && guys[i].Holds(fire2->Place(), reach));
            dancing[i].SetShown(online);
            stuck[i].SetShown(!online);
            // One guy offline is enough to make this false.
            all &= online;
        }
        // Goes on only when the answer changes, or a new timer would start at each step.
        if (all == allDance) return;
        allDance = all;
        changes++;
        // Losing a guy raises changes, say from 1 to 2, so the timer that remembers 1 doesn't win.
        if (all) After(timerMax, [this, now = changes] { if (now == changes) Win(Celebrate()); });
    }

    void Learn() {
        fire2Active = true;
        Play("robot");
        beeping->Show();
        Say(fire2, "Beep-krrr-beep!");
        Teach(fire2, "elsewhere", "Who's a pretty password?");
    }

    Routine Celebrate() {
        Play("music");
        co_await Wait(1);
        Play("bird");
        Say(fire2, "The password is BISCUIT! BISCUIT!");
    }
};
LEVEL(Level417);
