/*
 * Getting the report depends on whether the cat is being stroked, by a finger or by the hand lying
 * on it. Purr and Watch switch between the two moods, and Pull judges where the report has been
 * dragged. Far enough out during stroking it wins; without stroking, the cat clings to it or
 * scratches.
 */
#include "game/levels/framework/Level.h"

// She can't purr and scratch at the same time: whoever keeps a finger on her may take the report.
class Level124 : public LevelBase {
    PIECE(Node, cat, narrowEyes, happyEyes, claws, hand, scratches, report, hairs);
    PIECE(Person, boss);
    static constexpr float pulledFree = 100;
    Sound purr;

    void Start() override {
        WhenPressed(cat, [this] { Purr(); });
        WhenReleased(cat, [this] {
            Watch();
            Say(cat, "Purr ... Hey! Don't stop!");
        });
        WhenMeet(hand, cat, [this] { Purr(); });
        WhenApart(hand, cat, [this] { Watch(); });
        // The hand can't stroke while it fetches the report, so here only a finger on the cat
        // counts.
        WhenBrought(hand, report, [this] { cat->IsHeld() ? Take() : Res(Scratch()); });
        WhenBrought(report, boss, [this] { Pull(); });
        WhenDropped(report, [this] { Pull(); });
    }

    bool IsStroked() { return cat->IsHeld() || hand->Meets(cat); }

    void Purr() {
        // Finger and hand can both call this. The old loop has to be stopped before its handle is
        // overwritten, or nothing could stop it later.
        purr.Stop();
        purr = Loop("purr");
        narrowEyes->ReplaceWith(happyEyes);
        claws->Hide();
        report->MoveBy({-25, 0}, 0.2f);
    }

    void Watch() {
        // When the finger leaves, the hand may still be stroking, and the other way round. After
        // the end the cat stays happy.
        if (IsStroked() || IsOver()) return;
        purr.Stop();
        happyEyes->ReplaceWith(narrowEyes);
        claws->Show();
        SendHome(report);
    }

    void Pull() {
        bool isFree = report->FromHome() > pulledFree;
        // At 150 from home without stroking she scratches, at 50 she clings. With stroking, 150
        // wins and 50 does nothing, so one can go on pulling. Exactly 100 isn't free yet.
        if (!IsStroked()) isFree ? Res(Scratch()) : Cling();
        else if (isFree) HandOver();
    }

    void Cling() {
        Play("cat");
        Say(cat, "No stroking, no report!");
        cat->Nudge({-20, 0});
    }

    void Take() {
        Deliver();
        hand->MoveBy({-160, -60}, 1);
        report->MoveTo(hand->position + Vec2{-60, -60}, 1);
    }

    void HandOver() {
        Deliver();
        report->MoveTo(boss->position + Vec2{60, -110}, 0.6f);
    }

    void Deliver() {
        Win(2.5f);
        Loop("purr");
        hairs->Show();
        boss->SetFace("face-with-raised-eyebrow");
    }

    Routine Scratch() {
        Play("scratch");
        Say(cat, "Hiss! Hands are for stroking!");
        scratches->Show();
        co_await hand->Shake(14);
    }
};
LEVEL(Level124);
