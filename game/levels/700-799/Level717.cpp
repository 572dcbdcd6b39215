/*
 * Opening a cover by tap or swipe brings out the wing behind it, and Sit puts each moth brought
 * there into a hole of that wing. When all four holes are mended, Fly wins and takes him on two
 * rounds.
 */
#include "game/levels/framework/Level.h"

// Whoever has eaten his wings has got some: a moth for each hole.
class Level717 : public LevelBase {
    PIECES(Node, covers, 2);
    PIECES(Node, wings, 2);
    PIECES(Node, holes, 4);
    PIECES(Node, moths, 4);
    PIECE(Node, flier);
    PIECE(Person, man);
    int mended = 0;

    void Start() override {
        WhenTapped(covers, [this](int side) { Open(side); });
        WhenSwiped(covers, [this](int side) { Open(side); });
        WhenBrought(moths, wings, [this](Node& moth, Node& wing) { Sit(moth, wing); });
    }

    void Open(int side) {
        Play("swish");
        covers[side].ReplaceWith(wings[side]);
        wings[side].Punch(0.15f);
    }

    void Sit(Node& moth, Node& wing) {
        for (Node& hole : holes) {
            // One list holds the holes of both wings, so the parent tells them apart; hidden ones
            // are mended already.
            if (hole.Parent() != &wing || !hole.IsShown()) continue;
            Play("snap");
            hole.Hide();
            // Now the moth belongs to the wing and sways along with it in Fly.
            moth.SetParent(wing);
            moth.SeatOn(hole);
            if (++mended == holes.size()) Win(Fly());
            // One moth mends one hole.
            return;
        }
        LetAnswer(moth, "elsewhere");    // no more holes on this one
    }

    Routine Fly() {
        co_await Wait(0.75f);
        Loop("bee");
        man->SetFace("grinning-face-with-big-eyes");
        man->SetPose("cheer");
        // Opposite signs, 20 and -20, make the two wings beat as mirror images.
        for (int side = 0; side < wings.size(); side++) wings[side].StartPlaying("sway", side ? -20 : 20, 0.25f);
        flier->ScaleTo(0.6f, 1);
        const std::vector<Vec2> round{{-230, 60}, {0, 330}, {230, 60}, {0, -300}};
        for (int i = 0; i < 2; i++) co_await flier->MoveAlong(round, 1.8f, Ease::Linear);
        StopSounds();
    }
};
LEVEL(Level717);
