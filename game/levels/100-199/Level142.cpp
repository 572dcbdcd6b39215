#include "game/levels/framework/Level.h"

// A pickpocket can keep everything still but his fingers, once a fat wallet passes.
class Level142 : public LevelBase {
    PIECES(Person, dummies, 3);
    PIECE(Node, wallet, loot);
    PIECE(Person, policewoman);
    static constexpr int thief = 1;
    bool tempted[3] = {};                // or shaken: now it shows who is alive

    void Start() override {
        WhenShaken([this] { Wobble(); });
        WhenPasses(wallet, dummies, [this](int i) { Tempt(i); });
        WhenApart(wallet, dummies[thief], [this] { After(0.6f, [this] { if (!IsOver()) dummies[thief].SetPose("stand"); }); });
        WhenTapped(dummies, [this](int i) { Touch(i); });
        WhenBrought(policewoman, dummies, [this](int i) { Touch(i); });
    }

    // One of them is a little late.
    void Wobble() {
        Play("knock");
        for (int i = 0; i < dummies.size(); i++) {
            tempted[i] = true;
            After(i == thief ? 0.5f : 0, [this, i] { dummies[i].Shake(14); });
        }
    }

    void Tempt(int dummy) {
        tempted[dummy] = true;
        if (dummy == thief) dummies[dummy].SetPose("hug");
    }

    void Touch(int dummy) {
        Play("knock");
        if (tempted[dummy]) dummy == thief ? Catch() : Topple(dummies[dummy]);
        else if (dummy == thief) Say(dummies[thief], "Clonk.");             // the others only sound like that
    }

    void Topple(Person& dummy) {
        Play("fall");
        dummy.TurnTo(-84, 0.6f, Ease::OutBounce).Then([this, &dummy] {
            Wrong(dummy);
            dummy.TurnTo(0, 0.5f).After(1);
        });
    }

    void Catch() {
        Win(2);
        wallet->Hide();
        loot->Show();
        dummies[thief].SetFace("flushed-face");
        dummies[thief].SetPose("cheer");
        policewoman->SetFace("grinning-face");
        policewoman->SetPose("cheer");
    }
};
LEVEL(Level142);
