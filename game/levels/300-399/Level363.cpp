/*
 * The tea bag and the head are tied together in LateStep: a held head sets the bag's height,
 * otherwise the bag sets the head's. Each time the bag passes the low and the high mark in turn
 * Nod counts one, and six in time win through Agree. Swing keeps both swaying while they are left
 * alone.
 */
#include "game/levels/framework/Level.h"

// He isn't saying no, he's watching his tea bag. Dipped, it makes him nod.
class Level363 : public LevelBase {
    PIECE(Node, teaBag, head, arm, splash, boss);
    PIECES(Person, staff, 3);
    static constexpr float low = -60, high = -30, share = 0.3f;
    static constexpr int enough = 6;
    static constexpr float noticed = 3;  // seconds: slower is no nod
    bool wasUp = true;
    int count = 0;

    void Start() override {
        for (Node& piece : Pieces{teaBag, head}) {
            WhenTaken(piece, [this] { Swing(false); });
            WhenDropped(piece, [this] { Swing(true); });
        }
        // Once the head is let go the bag leads again, so sending the bag home brings the head's
        // height back with it.
        WhenDropped(head, [this] { SendHome(teaBag); });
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
        Vec2 reach = teaBag->position - arm->position;
        arm->size.x = Length(reach);
        arm->angle = AngleOf(reach);
        if (IsOver()) return;
        // The head moves 0.3 times as far as the bag: a bag at -60 puts the head at -18, and a
        // head held at -18 puts the bag at -60.
        if (head->IsHeld()) teaBag->position.y = teaBag->Home().y + Dip(head) / share;
        else head->position.y = head->Home().y + Dip(teaBag) * share;
        float dip = Dip(teaBag);
        // Two marks keep a trembling finger from counting: after passing -60 the bag has to rise
        // above -30 before the next nod.
        if (wasUp ? dip < low : dip > high) Nod();
    }

    void Nod() {
        Play("splash");
        wasUp = !wasUp;
        // The time runs from the first nod and isn't extended by later ones, so all six have to
        // fit into these three seconds.
        if (count == 0) After(noticed, [this] { count = 0; });
        if (++count == enough) Agree();
        else if (count == 2) Say(staff[1], "He nodded! Don't stop!");
    }

    void Agree() {
        Win(2);
        Play("tada");
        splash->PopIn();
        Say(boss, "Yes, yes, yes!");
        for (Person& one : staff) {
            one.SetFace("star-struck");
            one.SetPose("cheer");
        }
    }
};
LEVEL(Level363);
