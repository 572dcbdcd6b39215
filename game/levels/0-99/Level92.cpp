/*
 * Runs a puzzle in which the 8 key must be pressed while the phone lies on its side. Start links
 * the turns to Blink, the keys to Press and the sleeper to SitUp. Blink, SitUp and FallAsleep
 * share the pupils, the lids and the two figures of the sleeper, and may overlap, so they have to
 * leave each other's end state alone.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// From where he lies, the 8 is a pair of eyes. Turn the phone, and look at it as he does.
class Level92 : public LevelBase {
    PIECES(Node, keys, 10);
    PIECES(Node, pupils, 2);
    PIECES(Node, lids, 2);
    PIECES(Person, crew, 2);
    PIECE(Person, sleeper, sitting);
    static constexpr int eyes = 8;

    void Start() override {
        WhenTapped(keys, [this](int digit) { Press(digit); });
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight}) WhenTurned(side, [this] { Blink(); });
        WhenTapped(sleeper, [this] { SitUp(); });
    }

    // Either side will do, as the sign of the tilt is dropped.
    bool LiesDown() const { return std::abs(Device::TiltOf(Phone().GetPose())) == 90; }

    void Press(int digit) {
        // The digit is also the index of its key, so the keys have to stand in the order 0 to 9.
        if (digit == eyes && LiesDown()) return Win(FallAsleep());
        Wrong(keys[digit]);
        bool hasDot = digit == 0 || digit == 6 || digit == 9;
        if (digit == eyes) Say(crew[0], "That's an eight.");
        Say(sleeper, digit == eyes ? "Not from here!" : hasDot ? "That one only winks." : "Not that one!");
    }

    void ShutEyes(bool shut) {
        for (int i : {0, 1}) {
            pupils[i].SetShown(!shut);
            lids[i].SetShown(shut);
        }
    }

    Routine Blink() {
        Play("pop");
        ShutEyes(true);
        co_await Wait(0.2f);
        // The 8 may be pressed during these 0.2 seconds. FallAsleep has then shut the eyes for
        // good, and they must not open again.
        if (IsOver()) co_return;
        ShutEyes(false);
        Say(sleeper, "There! They blinked!");
    }

    Routine SitUp() {
        // Held until the routine ends, so the sleeper can't be tapped into a second SitUp
        // meanwhile.
        Lock lock(sleeper);
        sleeper->ReplaceWith(sitting);
        Say(sitting, "Oh. Gone.");
        co_await Wait(2);
        sitting->ReplaceWith(sleeper);
        Say(sleeper, "They're back!");
    }

    Routine FallAsleep() {
        Play("ouch");
        ShutEyes(true);
        Say(keys[eyes], "Ouch!");
        co_await Wait(1.5f);
        // He may be sitting up when the 8 is pressed, so the lying figure is put back before it
        // gets its sleeping face.
        sitting->ReplaceWith(sleeper);
        sleeper->SetFace("sleeping-face");
        Play("snore");
        co_await Wait(1);
    }
};
LEVEL(Level92);
