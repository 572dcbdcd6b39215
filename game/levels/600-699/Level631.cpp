/*
 * Counts charmed ladies and sets sail at the fourth. Bringing the cook to a lady runs Charm, which
 * shows her blush, opens her fan and shifts the horizon a little. The shown blush is also the
 * record that she has been charmed, and both Charm and Flap read it. The lamp and the captain's
 * own blowing leave the count alone.
 */
#include "game/levels/framework/Level.h"

// There's wind enough on board: four ladies with fans, and a cook who makes them hot.
class Level631 : public LevelBase {
    PIECES(Node, ladies, 4);
    PIECES(Node, blushes, 4);
    PIECES(Node, folded, 4);
    PIECES(Node, fans, 4);
    PIECES(Node, horizon, 4);                    // clouds and an island
    PIECE(Node, limpSail, fullSail, lampOff, lampOn);
    PIECE(Person, cook, captain);
    int hot = 0;

    void Start() override {
        WhenBrought(cook, ladies, [this](int who) { Charm(who); });
        WhenTapped(folded, [this](int who) { Flap(who); });
        WhenTapped(lampOff, [this] { Switch(lampOff, lampOn); });
        WhenTapped(lampOn, [this] { Switch(lampOn, lampOff); });
        WhenTapped(captain, [this] { Blow(); });
    }

    void Switch(Node& from, Node& to) {
        Play("switch");
        from.ReplaceWith(to);
        Say(captain, to.name == "lampOn" ? "Now we can see ourselves not moving." : "Now we can't even see that.");
    }

    Routine Flap(int who) {
        Lock lock(folded[who]);
        Play("swish");
        folded[who].ReplaceWith(fans[who]);
        limpSail->Shake(14);
        Say(ladies[who], "But I'm not hot.");
        co_await Wait(1);
        // The cook may have charmed her during the second of waiting. Then her fan has to stay
        // open, so the blush is looked at only now.
        if (!blushes[who].IsShown()) fans[who].ReplaceWith(folded[who]);
    }

    Routine Blow() {
        Lock lock(captain);
        Play("wind");
        captain->SetFace("face-exhaling");
        limpSail->Shake(14);
        co_await Wait(1);
        captain->SetFace("face-with-spiral-eyes");
        captain->SetPose("sit");
        Say(captain, "Phew!");
        co_await Wait(2);
        captain->SetPose("wave");
        captain->SetFace("confused-face");
    }

    void Charm(int who) {
        // A second visit must not count, or one lady could bring hot to 3 alone.
        if (blushes[who].IsShown()) return;
        Play("kiss");
        blushes[who].FadeIn(0.5f);
        folded[who].Hide();
        fans[who].Show();
        for (Node& sight : horizon) sight.MoveBy({-25, 0}, 0.5f);
        const char* sighs[] = {"Ooh! Is it me, or is it hot in here?", "Oh my!", "What a moustache!"};
        // hot is 0, 1 and 2 for the first three ladies and picks their sigh. At 3 the array has no
        // sigh left, and the fourth lady wins instead.
        if (hot == 3) Win(Sail());
        else Say(ladies[who], sighs[hot++]);
    }

    Routine Sail() {
        SendHome(cook);
        for (Node& lady : ladies) SendHome(lady);
        Play("wind");
        // The last small shift of the horizon also takes half a second, so it has run out before
        // the long one begins.
        co_await Wait(0.5f);
        Play("bounce");
        limpSail->ReplaceWith(fullSail);
        fullSail->Punch(0.1f);
        captain->SetFace("star-struck");
        captain->SetPose("cheer");
        Say(captain, "Hold on to your wool!");
        for (Node& sight : horizon) sight.MoveBy({-1100, 0}, 2, Ease::InQuad);
        co_await Wait(2);
    }
};
LEVEL(Level631);
