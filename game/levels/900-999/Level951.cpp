/*
 * Two things are needed, in either order: the lady's microphone off, which ends the hum, and the
 * boss woken. Mute and Wake each do their half and then look whether the other is done; the second
 * one wins with Close. Switching off any other microphone, or a camera, goes to SwitchOff and
 * fails.
 */
#include "game/levels/framework/Level.h"

// The dryer hums the boss to sleep. Without it two words wake him up.
class Level951 : public LevelBase {
    PIECE(Node, hum, lullaby, rise, boss);
    PIECE(Person, lady, bossFace);
    PIECES(Person, men, 2);
    PIECES(Node, mics, 4);               // the lady's first, the boss's last
    PIECES(Node, cameras, 4);
    PIECES(Node, micsOff, 4);
    PIECES(Node, camerasOff, 4);
    bool awake = false;

    void Start() override {
        WhenTapped(mics, [this](int i) { if (i == 0) Mute(); else SwitchOff(i, micsOff[i]); });
        WhenTapped(cameras, [this](int i) { SwitchOff(i, camerasOff[i]); });
        WhenBrought(rise, boss, [this] { Wake(); });
        WhenTapped(rise, [this] { Wake(); });
    }

    void Mute() {
        // Her sign is shown once she's muted, so a second tap doesn't bring the hum back.
        if (micsOff[0].IsShown()) return Say(men[0], "Leave it off! It's lovely and quiet.");
        Play("switch");
        micsOff[0].Show();
        hum->Hide();
        lullaby->Hide();
        if (awake) Win(Close());
        else Say(bossFace, "Mumble ... mumble ... zzz.");
    }

    void SwitchOff(int who, Node& sign) {
        Play("switch");
        sign.Show();
        // 3 is the boss, 1 and 2 are men[0] and men[1]. 0 comes here just for her camera, as her
        // microphone goes to Mute.
        if (who == 3) Say(men[0], "So how's he going to say goodbye now?");
        else Say(who == 0 ? static_cast<Node&>(lady) : men[who - 1], "Hey, I'm still here!");
        Res();
    }

    void Wake() {
        // Tapping and bringing both lead here, and the words work once.
        if (awake) return;
        awake = true;
        rise->Vanish();
        // The hidden hum is the only record of Mute having run.
        if (!hum->IsShown()) return Win(Close());
        Play("yawn");
        bossFace->SetFace("yawning-face");
        Say(bossFace, "Pay ... what? That humming ... yaaawn!");
    }

    Routine Close() {
        Play("horn");
        bossFace->SetFace("face-with-symbols-on-mouth");
        bossFace->Punch(0.3f);
        Say(bossFace, "NO!");
        co_await Wait(1.4f);
        bossFace->SetFace("neutral-face");
        Say(bossFace, "Any other business? Goodbye!");
        co_await Wait(1.6f);
        for (Person& man : men) man.MoveBy({0, -300}, 0.3f, Ease::InQuad);
        Play("swish");
    }
};
LEVEL(Level951);
