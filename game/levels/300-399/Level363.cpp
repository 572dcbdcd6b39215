#include "game/levels/framework/Level.h"

// He isn't saying no, he's watching his tea bag. Dipped, it makes him nod.
class Level363 : public LevelBase {
    PIECE(Node, teaBag, head, splash, boss);
    PIECES(Person, staff, 3);
    static constexpr float low = -60, high = -30, share = 0.3f;
    static constexpr int enough = 6;
    bool wasUp = true;
    int count = 0;

    void Start() override {
        for (Node& piece : Pieces{teaBag, head}) {
            WhenTaken(piece, [this] { Swing(false); });
            WhenDropped(piece, [this] { Swing(true); });
        }
        WhenDropped(head, [this] { SendHome(teaBag); });
        for (Device::Pose side : {Device::Pose::LandscapeLeft, Device::Pose::LandscapeRight})
            WhenTurned(side, [this] { Agree(staff[1], "From here it's a nod!"); });
        Swing(true);
    }

    void Swing(bool on) {
        if (on && !teaBag->playing.IsLive()) {
            teaBag->StartPlaying("sway", 14, 1.4f);
            head->StartPlaying("shake", 24, 1.4f);
        } else if (!on) {
            teaBag->StopPlaying();
            head->StopPlaying();
        }
    }

    float Dip(Node& piece) const { return piece.position.y - piece.Home().y; }

    // The head follows the bag, and the bag the head.
    void LateStep() override {
        if (IsOver()) return;
        if (head->IsHeld()) teaBag->position.y = teaBag->Home().y + Dip(head) / share;
        else head->position.y = head->Home().y + Dip(teaBag) * share;
        float dip = Dip(teaBag);
        if (wasUp ? dip < low : dip > high) Nod();
    }

    void Nod() {
        Play("splash");
        wasUp = !wasUp;
        if (++count == enough) Agree(boss, "Yes, yes, yes!");
        else if (count == 2) Say(staff[1], "He nodded! Don't stop!");
    }

    void Agree(Node& who, const std::string& yes) {
        Win(2);
        Play("tada");
        splash->PopIn();
        Say(who, yes);
        for (Person& one : staff) {
            one.SetFace("star-struck");
            one.SetPose("cheer");
        }
    }
};
LEVEL(Level363);
