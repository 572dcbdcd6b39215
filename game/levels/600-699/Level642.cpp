/*
 * Leads from the closed box to the trumpet in it, and from there to the air bed, whose air blows
 * the trumpet. Blow plays the whole ending in order, from the hiss to the man's complaint.
 */
#include "game/levels/framework/Level.h"

// All his breath is in the air bed.
class Level642 : public LevelBase {
    PIECE(Node, boxClosed, boxOpen, trumpet, airBed, valve, notes);
    PIECE(Person, boy, man);
    PIECES(Node, tents, 3);
    PIECES(Node, snores, 3);
    PIECES(Node, campers, 3);

    void Start() override {
        WhenTapped(boxClosed, [this] { Open(); });
        WhenBrought(trumpet, Pieces{boy, man}, [this] { Refuse(trumpet, boy, "Pff ..."); });
        WhenBrought(trumpet, airBed, [this] { Win(Blow()); });
    }

    void Open() {
        Play("door");
        boxClosed->ReplaceWith(boxOpen);
        trumpet->PopIn();
    }

    Routine Blow() {
        trumpet->SeatOn(valve);
        Play("hiss");
        co_await Wait(0.5f);
        Play("horn");
        notes->PopIn();
        // The target is the tent's own position, so it hops on the spot.
        for (Node& tent : tents) tent.JumpTo(tent.position, 60, 0.5f);
        for (Node& snore : snores) snore.Hide();
        for (Node& camper : campers) camper.PopIn();
        // Sinks at the same even pace and for the same time as the bed flattens to a quarter of
        // its height.
        man->MoveBy({0, -60}, 1.8f, Ease::Linear);
        co_await airBed->ScaleTo(Vec2{1, 0.25f}, 1.8f, Ease::Linear);
        man->SetFace("angry-face");
        Say(man, "Ouch! A pine cone!");
        boy->SetFace("grinning-face");
        boy->SetPose("cheer");
    }
};
LEVEL(Level642);
