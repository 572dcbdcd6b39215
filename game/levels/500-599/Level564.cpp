/*
 * Plays a fall against the clock, with cushions to be laid before each landing. Fall looks at laid
 * twice: without one cushion at the first landing or two at the second it ends in Land, otherwise
 * in FlyUp. The handlers in Start run alongside it, and Lay is the one that changes its course.
 */
#include "game/levels/framework/Level.h"

// Two whoopee cushions throw him back into the plane.
class Level564 : public LevelBase {
    PIECE(Node, faller, shadow, plane, more, sausages, note, lap);
    PIECE(Person, man, pilot);
    PIECES(Person, pupils, 2);
    PIECES(Node, cushions, 2);
    PIECES(Node, places, 2);             // on the ground, where he comes down first and next
    static constexpr float fall = 6, flight = 3, height = 250;
    int laid = 0;

    void Start() override {
        for (Node& cushion : cushions) {
            WhenTapped(cushion, [&, this] { Toot(cushion); });
            // A scale above 1 means the cushion has been stretched, and Toot brings it back to 1.
            WhenReleased(cushion, [&, this] { if (cushion.scale.x > 1) Toot(cushion); });
            WhenBrought(cushion, places, [&, this] { Lay(cushion); });
            WhenBrought(cushion, man, [&, this] { Lay(cushion); });
        }
        WhenDropped(sausages, [this] { Pull(); });
        After(reading, [this] { Fall(); });
    }

    void Toot(Node& cushion) {
        Play("whoopee");
        cushion.Punch(0.25f);
        cushion.ScaleTo(1, 0.2f);
        pilot->SetFace("face-with-tears-of-joy", 1.5f);
        Say(pilot, "Hee hee hee!");
    }

    void Pull() {
        Play("pop");
        // The first pull brings out more sausages, and later ones show the note for a while.
        more->IsShown() ? note->Appear(2) : more->Show();
    }

    // Wherever it is put, it hops to where he comes down.
    void Lay(Node& cushion) {
        Play("snap");
        // The order of laying decides, not the cushion: the first goes to place 0, the second to
        // place 1.
        cushion.SeatOn(places[laid++]);
    }

    Vec2 Above(int place) const { return places[place].position + Vec2{0, 130}; }

    Routine Fall() {
        Play("fall");
        // These six seconds are the player's time for the first cushion, and the three of the
        // bounce below are added for the second.
        co_await faller->MoveTo(Above(0), fall, Ease::Linear);
        if (laid < 1) co_return Res(Land());
        // The place is passed instead of a cushion, since either of the two may lie there.
        Toot(places[0]);
        // The shadow arrives after half a second, well ahead of him, and so shows where the next
        // cushion is needed.
        shadow->MoveTo(places[1], 0.5f);
        co_await faller->JumpTo(Above(1), height, flight);
        if (laid < 2) co_return Res(Land());
        Win(FlyUp());
    }

    Routine Land() {
        // He was stopped 130 above the place to meet a cushion, so without one he drops a bit
        // further.
        co_await faller->MoveBy({0, -60}, 0.1f);
        Play("punch");
        faller->TurnTo(80, 0.3f);
        man->SetFace("face-with-spiral-eyes");
        Say(pilot, "Hee hee hee!");
        co_await Wait(1);
    }

    Routine FlyUp() {
        Toot(places[1]);
        shadow->Hide();
        plane->ToFront();
        for (Node& string : Pieces{sausages, more}) string.Vanish();
        co_await faller->JumpTo(lap->position, height, 1);
        Play("ouch");
        man->SetFace("grinning-face");
        pilot->SetFace("astonished-face");
        for (Person& pupil : pupils) Say(pupil, "Wasn't me! Ask him!");
    }
};
LEVEL(Level564);
