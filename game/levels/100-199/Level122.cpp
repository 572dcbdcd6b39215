/*
 * Each rock becomes a parcel and each parcel confetti, and when both have gone that way the level
 * is won. Rock, parcel and confetti of one number belong together, but any paper fits any rock.
 * Scissors on a bare rock end in Res, and on bare paper they only cost a sheet, which is replaced.
 * A rock that is merely dragged away circles the moon and returns.
 */
#include "game/levels/framework/Level.h"

// Paper beats rock, and scissors beat paper.
class Level122 : public LevelBase {
    PIECES(Node, rocks, 2);
    PIECES(Node, parcels, 2);
    PIECES(Node, papers, 2);
    PIECES(Node, confetti, 2);
    PIECE(Node, scissors, moon);
    PIECE(Person, professor);

    void Start() override {
        WhenBrought(scissors, papers, [this](Node& paper) { Shred(paper); });
        WhenBrought(scissors, rocks, [this] { Res(Bend()); });
        for (int i = 0; i < rocks.size(); i++) {
            WhenBrought(papers, rocks[i], [this, i](Node& paper) { Wrap(i, paper); });
            WhenBrought(scissors, parcels[i], [this, i] { Cut(i); });
            WhenDropped(rocks[i], [this, i] { if (rocks[i].IsShown()) Circle(rocks[i]); });
        }
    }

    void Wrap(int rock, Node& paper) {
        Play("paper");
        paper.Hide();
        rocks[rock].ReplaceWith(parcels[rock]);
        parcels[rock].Punch(0.2f);
        // Asks for the rocks only, so it comes with the second wrapping, even if the first parcel
        // has been cut up by then.
        if (!rocks[0].IsShown() && !rocks[1].IsShown()) Say(professor, "Nicely wrapped! And still falling.");
    }

    void Cut(int parcel) {
        Play("scissors");
        parcels[parcel].Hide();
        confetti[parcel].PopIn();
        confetti[parcel].MoveBy({0, -260}, 2.5f);
        // A wrapped rock is hidden, so its parcel has to be asked for too. After the first cut the
        // other one is still there as rock or parcel, and this leaves without a win.
        for (int i = 0; i < rocks.size(); i++)
            if (rocks[i].IsShown() || parcels[i].IsShown()) return;
        Play("konfeti");
        professor->SetFace("partying-face");
        professor->SetPose("cheer");
        Win(2);
    }

    // The paper boy throws a new one.
    Routine Shred(Node& paper) {
        // The lock lasts as long as the routine, so until the new sheet has landed.
        Lock lock(paper);
        Play("scissors");
        Say(professor, "Paper boy! Same again!");
        // It's the same node, put off to the side and thrown back to its home, so the papers never
        // run out.
        paper.position = {600, 0};
        co_await paper.JumpTo(paper.Home(), 200, 0.7f);
    }

    Routine Bend() {
        Play("crack");
        professor->SetFace("face-screaming-in-fear");
        co_await scissors->ScaleTo({1.3f, 0.4f}, 0.2f);
        Say(professor, "Think! One, two, three ...");
    }

    // Once round the moon, and it's back.
    Routine Circle(Node& rock) {
        // Less than 20 from home is hardly a throw and gets no flight.
        if (rock.FromHome() < 20) co_return;
        Lock lock(rock);
        Play("swish");
        Vec2 there = moon->position, home = rock.Home();
        // Above the moon, past its far side, below it and home. With the moon at (0, 0) and home
        // at (200, 0) that is (0, 130), (-120, 0), (0, -130), (200, 0).
        std::vector<Vec2> round = {there + Vec2{0, 130}, there - (home - there) * 0.6f, there - Vec2{0, 130}, home};
        co_await rock.MoveAlong(round, 1.4f);
    }
};
LEVEL(Level122);
