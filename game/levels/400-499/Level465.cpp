/*
 * A hedgehog gathers seventeen scraps of paper on his points once he has curled up. Holding him
 * long enough calls Curl, which sets round for good, and from then on papers that meet him go
 * through Stick. Before that they slip off, flutter or are dropped again by Slip, Flutter and
 * Drop. Stick counts what it has fastened, and the last paper starts Read and wins.
 */
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Level.h"

#include <cmath>

// A frightened hedgehog is a ball, and has a thousand points to pick paper up with.
class Level465 : public LevelBase {
    PIECE(Node, hedgehog, letter);
    PIECES(Node, papers, 17);
    PIECE(Person, knight);
    PICTURE(shy, ball);
    static constexpr float shyAfter = 3, radius = 62;
    bool round = false;
    int found = 0;
    float rolledTo = 0;

    void Start() override {
        WhenHeld(hedgehog, shyAfter, [this] { Curl(); });
        WhenTapped(hedgehog, [this] { Startle(); });
        WhenShaken([this] { Startle(); });
        WhenPressed(hedgehog, [this] { if (!round) hedgehog->StartPlaying("shake", 4, 0.3f); });
        WhenReleased(hedgehog, [this] { hedgehog->StopPlaying(); });
        for (Node& paper : papers) {
            WhenMeet(paper, hedgehog, [this, &paper] {
                if (round) Stick(paper);
                else if (hedgehog->IsHeld()) Slip(paper);
            });
            WhenDropped(paper, [this, &paper] { Flutter(paper); });
        }
    }

    void Flutter(Node& paper) {
        if (round) return;
        // Less than 30 from home counts as not having been moved, so the knight wonders about the
        // word instead of the wind.
        if (Length(paper.position - paper.Home()) < 30) Say(knight, "One word. But which?");
        else if (paper.Meets(hedgehog)) Say(hedgehog, "Hee hee! Stop it!");
        else Say(knight, "The wind keeps blowing them back!");
    }

    void Curl() {
        if (round) return;
        round = true;
        hedgehog->Get<Answers>()->to.clear();          // his feet are soft no more
        // Step turns him by the way since rolledTo. Left at 0, it would spin him by 160 degrees at
        // once if he curled up at x = 200.
        rolledTo = hedgehog->position.x;
        Play("pop");
        hedgehog->StopPlaying();
        hedgehog->SetPicture(ball);
        hedgehog->size.y = hedgehog->size.x;
        hedgehog->Punch(0.2f);
        for (Node& paper : papers)
            if (paper.Meets(hedgehog)) Stick(paper);
    }

    void Startle() {
        if (round) return Say(hedgehog, "Is it safe to come out?");
        Play("pop");
        hedgehog->SetPicture(shy, 1);
        Node* nearest = &papers[0];
        for (Node& paper : papers)
            if (Away(paper) < Away(*nearest)) nearest = &paper;
        Drop(*nearest);
    }

    // It is measured from the paper's home, so one that is just fluttering about is still judged
    // by where it belongs.
    float Away(Node& paper) const { return Length(paper.Home() - hedgehog->position); }

    // It sticks as long as he is a ball.
    Routine Drop(Node& paper) {
        Lock lock(paper);
        paper.ToFront();
        co_await paper.MoveTo(hedgehog, 0.2f);
        co_await Wait(0.8f);
        // He may have curled up during the last second, and then the paper stays with him.
        if (!round) co_await paper.GoHome();
    }

    // His points are on his back, and his back is steep.
    Routine Slip(Node& paper) {
        Play("paper");
        paper.SetParent(hedgehog);
        co_await paper.MoveTo({20, 40}, 0.15f);
        co_await Wait(0.4f);
        // While the paper slips it is already his child, and Stick would take it for one that is
        // stuck. It has to change parents first, or it would not be counted if he has curled up
        // meanwhile.
        paper.SetParent(GetNode());
        round ? Stick(paper) : void(paper.GoHome());
    }

    void Stick(Node& paper) {
        // Being his child marks a paper as stuck, so meeting him again can't raise found twice.
        if (paper.Parent() == &hedgehog.Get()) return;
        Play("paper");
        paper.KillTweens();
        paper.LetGo();
        paper.SetTouchable(false);
        paper.SetParent(hedgehog);
        // Steps of 137.5 degrees with a root for the distance spread the papers evenly over the
        // ball. The first sits about 10.6 from the middle, the last about 61 at 2200 degrees,
        // which is 40.
        paper.MoveTo(Turned({radius * std::sqrt((found + 0.5f) / papers.size()), 0}, found * 137.5f), 0.2f);
        if (++found == papers.size()) Win(Read());
    }

    // It rolls as it is dragged.
    void Step() override {
        if (!round) return;
        hedgehog->angle -= (hedgehog->position.x - rolledTo) * 0.8f;
        rolledTo = hedgehog->position.x;
    }

    Routine Read() {
        co_await Wait(0.3f);
        hedgehog->MoveTo(letter, 0.6f);
        co_await Wait(0.6f);
        letter->PopIn();
        Play("sparkle");
        knight->SetFace("smiling-face-with-hearts");
        hedgehog->TurnBy(360, 2);
        Say(knight, "\"Dear ...\" Oh!");
        co_await Wait(1.5f);
    }
};
LEVEL(Level465);
