/*
 * The girl jumps until sand is brought to her, by sack or by sandman, which wins through Sleep.
 * Dropping the doctor doesn't help: on the empty bed he lies awake, anywhere else he falls. Jump
 * runs beside all this from Start until the level is over.
 */
#include "game/levels/framework/Level.h"

// The little old man with his arm in plaster is the Sandman: nobody has been put to sleep since he broke it.
class Level452 : public LevelBase {
    PIECE(Node, sack, sandman, sandOnFace, emptyBed, lastPos, mattress);
    PIECE(Person, girl, doctor);

    void Start() override {
        WhenDropped(doctor, [this] { Res(doctor->Meets(emptyBed) ? LieAwake() : Fall()); });
        WhenTaken(sack, [this] { Play("paper"); });
        WhenBrought(Pieces{sack, sandman}, girl, [this] { Win(Sleep()); });
        Jump();
    }

    // Each jump goes to her own home and is awaited, so she lands where she began before the next
    // one starts.
    Routine Jump() {
        while (!IsOver()) co_await girl->JumpTo(girl->Home(), 80, 0.8f);
    }

    Routine LieAwake() {
        doctor->SeatOn(lastPos);
        Play("bounce");
        Say(doctor, "Boing, boing! I can't hear myself snore.");
        co_await Wait(1);
    }

    Routine Sleep() {
        Play("snap");
        sack->Vanish();
        sandOnFace->PopIn();
        girl->SetFace("yawning-face");
        co_await Wait(1);
        girl->SetFace("sleeping-face");
        // Has to come before the turn and the move below, or it would stop those as well.
        girl->KillTweens();
        girl->SetPose("stand");
        girl->TurnTo(88, 0.4f);
        girl->MoveTo(mattress, 0.4f);
        Play("yawn");
        doctor->StopPlaying();
        doctor->TurnTo(84, 0.6f);
        co_await doctor->MoveTo(lastPos, 0.6f);
        doctor->SetFace("sleeping-face");
        Play("snore");
        Say(sandman, "And that was with my left!");
    }

    Routine Fall() {
        Play("fall");
        doctor->SetFace("face-with-spiral-eyes");
        co_await doctor->TurnTo(-100, 0.3f);
        Say(girl, "Do it again!");
    }
};
LEVEL(Level452);
