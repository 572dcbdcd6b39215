/*
 * The button steps through the camera views, and the robber is shown with the last one. There he
 * can be won by dragging him off the screen or by bringing the dog to it; both start PullOut.
 * Sending the guard running never helps. The number in view is the state that Switch, Run and
 * Sniff share.
 */
#include "game/levels/framework/Level.h"

// Why run to the strongroom? The robber is right there on the screen, and no taller than a pencil.
class Level897 : public LevelBase {
    PIECES(Node, views, 4);
    PIECE(Node, screen, button, print, dog, tabletop);
    PIECE(Person, guard, robber, visitor);
    int view = 0;

    void Start() override {
        WhenTapped(button, [this] { Switch(); });
        WhenTapped(guard, [this] { Run(); });
        WhenDropped(robber, [this] { if (!screen->Holds(robber->Middle())) Win(PullOut()); });
        WhenBrought(dog, screen, [this] { Sniff(); });
    }

    bool SeesRobber() const { return view == views.size() - 1; }

    void Switch() {
        // Stops at the last view. With four views, view ends at 3 and views[view + 1] stays in
        // range.
        if (SeesRobber()) return;
        Play("switch");
        views[view].ReplaceWith(views[view + 1]);
        view++;
        robber->SetShown(SeesRobber());
    }

    Routine Run() {
        // The button is locked too, so the view can't change while the visitor stands in the
        // picture.
        Lock lock(guard, button, dog);
        Play("steps");
        co_await guard->MoveXTo(-600, 0.6f);
        robber->Hide();
        visitor->Show();
        Say(visitor, "Nobody here!");
        co_await Wait(1.6f);
        visitor->Hide();
        // Asks the view again instead of simply showing him, since on the earlier views he must
        // stay hidden.
        robber->SetShown(SeesRobber());
        Play("steps");
        co_await guard->GoHome();
        Say(guard, "Puff ... It's miles away ...");
    }

    void Sniff() {
        if (SeesRobber()) return Win(PullOut());
        Play("dog");
        print->Appear(1.5f);
        Say(guard, "Nobody there to bite!");
        SendHome(dog);
    }

    Routine PullOut() {
        Play("plop");
        robber->SetFace("face-screaming-in-fear");
        robber->SetPose("jump");
        co_await robber->JumpTo(tabletop->position, 120, 0.5f);
        robber->StartPlaying("shake", 8, 0.3f);
        guard->SetFace("astonished-face");
        Say(robber, "Put me back!");
        co_await dog->MoveTo(tabletop->position + Vec2{110, -20}, 0.5f);
        for (int lick = 0; lick < 3; lick++) {
            Play("drink");
            co_await dog->Nudge({-30, 10}, 0.4f);
        }
        guard->SetFace("grinning-face");
        guard->SetPose("cheer");
        robber->SetParent(dog);
        // The robber is already the dog's child here, so the flip turns both of them. Multiplying
        // by -1 keeps the dog's size.
        dog->scale.x *= -1;
        co_await dog->MoveXTo(650, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level897);
