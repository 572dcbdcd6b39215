#include "game/levels/framework/Level.h"

// She can't purr and scratch at the same time: whoever keeps a finger on her may take the report.
class Level124 : public LevelBase {
    PIECE(Node, cat, narrowEyes, happyEyes, claws, hand, scratches, report, hairs);
    PIECE(Person, boss);
    static constexpr float pulledFree = 100;
    Sound purr;
    bool scratched = false;         // whoever comes again should know

    void Start() override {
        WhenPressed(cat, [this] { Purr(); });
        WhenReleased(cat, [this] {
            Watch();
            if (!IsOver()) Say(cat, "Prrr ... Hey! Go on!");
        });
        WhenMeet(hand, cat, [this] { Purr(); });
        WhenApart(hand, cat, [this] { Watch(); });
        WhenBrought(hand, report, [this] { Reach(); });
        WhenTaken(report, [this] { if (!IsStroked()) Cling(); });
        WhenBrought(report, boss, [this] { if (IsStroked()) HandOver(); });
        WhenDropped(report, [this] { if (!IsOver() && IsStroked() && Distance(report->position, report->Home()) > pulledFree) HandOver(); });
    }

    bool IsStroked() { return cat->IsHeld() || hand->Meets(cat); }

    void Purr() {
        purr.Stop();
        purr = Loop("purr");
        narrowEyes->ReplaceWith(happyEyes);
        claws->Hide();
        report->MoveBy({-25, 0}, 0.2f);
    }

    void Watch() {
        if (IsStroked() || IsOver()) return;
        purr.Stop();
        happyEyes->ReplaceWith(narrowEyes);
        claws->Show();
        SendHome(report);
    }

    void Cling() {
        Play("cat");
        Say(cat, "Nobody's stroking me! So I'm holding on.");
        SendHome(report);
        cat->Nudge({-20, 0});
    }

    void Reach() {
        bool isAtHome = hand->position == hand->Home();          // it's the report that was pulled
        if (!cat->IsHeld()) return isAtHome ? Cling() : Scratch();
        Deliver();
        hand->MoveBy({-160, -60}, 1);
        report->MoveTo(hand->position + Vec2{-60, -60}, 1);
    }

    void HandOver() {
        report->MoveTo(boss->position + Vec2{60, -110}, 0.6f);
        Deliver();
    }

    void Deliver() {
        Win(2.5f);
        Loop("purr");
        hairs->Show();
        boss->SetFace("face-with-raised-eyebrow");
    }

    void Scratch() {
        Play("scratch");
        Say(cat, "Hiss! Hands are for stroking!");
        scratches->Show();
        if (!std::exchange(scratched, true)) return SendHome(hand);
        hand->Shake(14);
        Res(1);
    }
};
LEVEL(Level124);
