/*
 * He can get up by tap, by slipper or by being dragged, and each way ends in GetUp with side 0 or
 * 1. The first side he takes is stored as wrongSide, so either choice is wrong at first. LieDown
 * puts him back to bed but keeps wrongSide, and the next GetUp compares the two: the same side
 * brings thunder, the other one wins with Dance.
 */
#include "game/levels/framework/Level.h"

// The side on which he gets up first is the wrong one. So he has to begin the day again, on the other.
class Level450 : public LevelBase {
    PIECE(Person, man, nurse);
    PIECE(Node, bed, blanket, cloud, lightning, sun, toast);
    PIECES(Node, slippers, 2);
    PIECES(Node, sides, 2);                      // the floor to the left and right of his bed
    static constexpr int inBed = -1;
    int side = inBed, wrongSide = inBed;

    void Start() override {
        for (int i : {0, 1}) {
            WhenTapped(Pieces{slippers[i], sides[i]}, [this, i] { GetUp(i); });
            WhenBrought(slippers[i], bed, [this, i] { GetUp(i); });
            // The side where the slipper lands counts: slipper 0 dropped on side 1 calls GetUp(1).
            WhenBrought(slippers[i], sides[1 - i], [this, i] { GetUp(1 - i); });
        }
        WhenTapped(bed, [this] { side == inBed ? Say(man, "Let me sleep!") : LieDown(); });
        WhenDropped(man, [this] { Lead(); });
    }

    void Lead() {
        constexpr float aLittle = 50;
        float way = man->position.x - bed->position.x, room = bed->size.x / 2;
        if (side == inBed) {
            // The test gives 0 for left and 1 for right. With a bed 200 wide, a drop 130 to the
            // right is past the half width of 100 and calls GetUp(1).
            if (std::abs(way) > room) GetUp(way > 0);
            else if (std::abs(man->position.y - man->Home().y) > aLittle) Refuse(man, man, "That's not a SIDE!");
            else man->GoHome();
            return;
        }
        // Up already and dropped beyond the far edge of the bed: that would skip lying down, so he
        // is sent back to his own side.
        bool leadsRound = (way > 0) != side && std::abs(way) > room;
        if (!leadsRound && Distance(man->position, sides[side].position) > aLittle) LieDown();
        else man->MoveTo(sides[side], 0.3f);
        if (leadsRound) Say(man, "Too late! I'm UP already!");
    }

    void LieDown() {
        Play("yawn");
        side = inBed;
        man->GoHome();
        man->SetFace("sleepy-face");
        cloud->Hide();
        blanket->Show();
        for (Node& slipper : slippers) slipper.PopIn();
    }

    Routine GetUp(int to) {
        // LieDown has to come between two GetUps, as it alone sets side back to inBed.
        if (side != inBed) co_return Say(man, "I'm UP already!");
        Lock lock(man);
        Play("steps");
        side = to;
        blanket->Hide();
        for (Node& slipper : slippers) slipper.Vanish();
        if (wrongSide == inBed) {
            wrongSide = side;
            Grumble();
            After(1.2f, [this] { Say(nurse, "Shall we start the day again?"); });
        } else if (side == wrongSide) {
            Res();
            Grumble();
            Play("thunder");
            lightning->Show();
        } else {
            Win(Dance());
        }
        // Awaited so that the lock on him holds until he stands there.
        co_await man->MoveTo(sides[side], 0.4f);
    }

    void Grumble() {
        man->SetFace("face-with-steam-from-nose");
        cloud->PopIn();
        Say(cloud, "GRRR!");
    }

    Routine Dance() {
        cloud->PopIn();
        man->SetFace("hushed-face");
        co_await Wait(0.8f);
        Play("pop");
        cloud->ReplaceWith(sun);
        man->SetFace("kissing-face-with-closed-eyes");
        toast->MoveTo(man, 0.4f);
        Say(man, "Good MORNING, toast!");
        co_await Wait(1.5f);
        Loop("music");
        toast->Vanish();
        man->SetFace("grinning-squinting-face");
        nurse->SetFace("grinning-face");
        man->SetPose("hug");
        man->StartPlaying("sway", 8, 0.8f);
        nurse->StartPlaying("sway", 8, 0.8f);
        co_await nurse->MoveTo(man->position + Vec2{150, 0}, 0.8f);
    }
};
LEVEL(Level450);
