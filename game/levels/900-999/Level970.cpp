/*
 * The arm can be lifted for good only after the ruler has loosened the gum, and the flag loose
 * decides that for all ways of lifting. Before that a swipe on the arm stretches the gum and snaps
 * back, and the left hand or the table give a joke of their own. None of these failed tries
 * changes the flag, so they can be repeated.
 */
#include "game/levels/framework/Level.h"

// His hand sticks to his own chewing gum, and a ruler is flat enough to get below it.
class Level970 : public LevelBase {
    PIECE(Node, hand, leftHand, gum, ruler, table, forehead);
    PIECE(Person, boy, teacher);
    bool loose = false;

    void Start() override {
        WhenBrought(ruler, Pieces{hand, gum}, [this] { Loosen(); });
        for (Node& arm : Pieces{boy, hand}) {
            WhenSwiped(arm, "up", [this] { Lift(); });
            // A tap counts as lifting only once the gum is loose; before that it does nothing
            // here, while a swipe shows how it sticks.
            WhenTapped(arm, [this] { if (loose) Lift(); });
        }
        WhenSwiped(leftHand, "up", [this] {
            // Once the gum is loose the left hand is as good as the right one and wins, too.
            if (loose) Lift();
            else RaiseLeft();
        });
        WhenSwiped(table, "up", [this] { LiftTable(); });
    }

    Routine Loosen() {
        if (loose) co_return;
        // Set before the first wait, so a second visit of the ruler starts nothing and the arm can
        // be lifted while the ruler is still at work.
        loose = true;
        Play("slide");
        Lock lock(ruler);
        co_await ruler->MoveTo(gum, 0.3f);
        Play("squirt");
        co_await ruler->Nudge({40, 0}, 0.5f);
        gum->ScaleTo(0.6f, 0.2f);
        boy->SetFace("grinning-face");
        Say(boy, "It's coming loose! Now lift my arm!");
        co_await ruler->GoHome();
    }

    void Lift() {
        if (loose) Win(Answer());
        else SnapBack();
    }

    Routine SnapBack() {
        // Both are locked, as either of them would take a swipe and start a second tug at the gum.
        Lock lock(boy, hand);
        Play("slide");
        boy->SetPose("reach");
        co_await gum->ScaleTo(Vec2{0.6f, 2.2f}, 0.4f);
        Play("snap");
        boy->SetPose("point");
        co_await gum->ScaleTo(1, 0.15f);
        Say(boy, "Ow! Something's pulling it back!");
    }

    Routine RaiseLeft() {
        Lock lock(boy, leftHand);
        boy->SetPose("hug");
        Say(boy, "That's my left. It only knows the wrong answers.");
        co_await Wait(2.5f);
        boy->SetPose("point");
    }

    Routine LiftTable() {
        Lock lock(table);
        // The three move together without being awaited, and the table stays locked for the one
        // second that this takes.
        for (Node& piece : Pieces{table, gum, boy}) piece.Nudge({0, 60}, 1);
        Say(teacher, "Yes? ... Oh. Down again.");
        co_await Wait(1);
    }

    Routine Answer() {
        Play("pop");
        boy->SetPose("wave");
        boy->SetFace("grinning-face");
        // One and a half turns in the same 0.9 seconds as the jump, so the gum stops spinning as
        // it lands.
        gum->TurnBy(540, 0.9f);
        gum->ToFront();
        co_await gum->JumpTo(forehead->Place(), 260, 0.9f);
        Play("plop");
        teacher->SetFace("astonished-face");
        Say(boy, "I know it! I know it! ... Oh.");
    }
};
LEVEL(Level970);
