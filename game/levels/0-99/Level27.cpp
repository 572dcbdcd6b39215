/*
 * Each button changes the votes, and Vote() shows them and checks for the win. The first two
 * judges can be won over together, but the third is then always against. So he has to be rolled
 * away, before or after the others agree, since both moves end in Vote().
 */
#include "game/levels/framework/Level.h"

// All the judges have to agree, and the one who never does sits on castors.
class Level27 : public LevelBase {
    PIECES(Person, judges, 3);
    PIECES(Node, thumbs, 3);
    PIECES(Node, buttons, 4);
    PIECES(Node, tools, 4);
    PIECE(Node, row, cup);
    PIECE(Person, gymnast);
    PICTURE(up, down);
    enum { Hoop, Ball, Clubs, Ribbon };
    bool first = false, second = false, gentleman = false, danced = false, alone = false;

    void Start() override {
        WhenTapped(buttons, [this](int i) { Perform(i); });
        WhenTapped(thumbs, [this](int i) { Say(judges[i], "Ouch! Nobody turns my thumb but me!"); });
        WhenApart(judges[2], row, [this] { RollAway(); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { RollAway(); });
    }

    void Perform(int tool) {
        Play("buttonClick");
        tools[tool].Appear(1);
        gymnast->JumpTo(gymnast->Home(), 50, 0.5f);
        if (tool == Ribbon) {
            danced = !danced;
            // The ribbon alone can win the third judge, and only by losing the other two: the
            // first time gives yes, yes, no, the second no, no, yes.
            first = second = danced;
            gentleman = !danced;
        } else {
            // The hoop flips the first vote, the clubs the second and the ball both: from yes and
            // no, the ball makes no and yes.
            if (tool != Clubs) first = !first;
            if (tool != Hoop) second = !second;
            // Keeps the three from ever agreeing.
            if (tool == Ball || (first && second)) gentleman = false;
        }
        Vote();
    }

    void Vote() {
        const bool votes[] = {first, second, gentleman};
        for (int i = 0; i < judges.size(); i++) {
            thumbs[i].SetPicture(votes[i] ? up : down);
            judges[i].SetFace(votes[i] ? "grinning-face-with-smiling-eyes" : "unamused-face");
        }
        if (first && second && alone) Celebrate();
    }

    void RollAway() {
        if (std::exchange(alone, true)) return;
        Play("roll");
        Node& judge = judges[2];
        // The finger that pulled him off the row may still hold him.
        judge.LetGo();
        judge.SetTouchable(false);
        judge.MoveBy({judge.position.x < 0 ? -500.f : 500.f, 0}, 3.3f);
        Vote();
    }

    void Celebrate() {
        Win();
        Play("clap");
        gymnast->SetFace("face-holding-back-tears");
        gymnast->SetPose("hug");
        cup->ToFront();
        cup->MoveTo(gymnast->Home() - Vec2{0, 40}, 0.5f);
    }
};
LEVEL(Level27);
