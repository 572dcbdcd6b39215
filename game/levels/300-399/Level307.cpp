/*
 * A quarrel between the two mothers fires the cannon, and the level is won if the groom sits in it
 * by then. That takes an order: flowers away from the muzzle, groom into it, then the two ladies
 * together. isLoaded remembers the groom, while the flowers are looked up afresh whenever it
 * matters. A quarrel too early gives only smoke or a cough and sends both ladies home for another
 * try.
 */
#include "game/levels/framework/Level.h"

// What has been brewing above the two mothers-in-law lights the fuse.
class Level307 : public LevelBase {
    PIECE(Node, flowers, muzzle, cannon, bolt, smoke, church);
    PIECE(Person, groom, bride, mother, other);
    bool isLoaded = false;

    void Start() override {
        WhenBrought(groom, muzzle, [this] { IsOpen() ? Load() : Refuse(groom, flowers, "Engaged!"); });
        WhenMeet(mother, other, [this] { Quarrel(); });
        WhenApart(flowers, muzzle, [this] { Say(cannon, "Phew! I get hay fever."); });
        WhenBrought(flowers, mother, [this] { Thank(mother, other); });
        WhenBrought(flowers, other, [this] { Thank(other, mother); });
    }

    // Asked of the pieces themselves and not stored, so flowers that are put back block the cannon
    // again at once.
    bool IsOpen() { return !flowers->Meets(muzzle); }

    void Load() {
        Play("snap");
        isLoaded = true;
        // The order counts: the flowers go to the front last and so end up above the cannon.
        for (Node& one : Pieces{cannon, flowers}) one.ToFront();
        groom->SeatOn(muzzle, 0.2f);
        groom->SetFace("grinning-face-with-sweat");
    }

    void Thank(Person& lady, Person& jealous) {
        Play("thunder");
        Say(lady, "For me? How kind.");
        jealous.SetFace("face-with-steam-from-nose", 2);
        jealous.Find("cloud")->Punch(0.4f);
    }

    Routine Quarrel() {
        // As a local of the routine the lock outlasts the waits, until both are home or the shot
        // is fired.
        Lock lock(mother, other);
        Say(mother, "That hat!");
        Say(other, "That hat!");
        mother->SetFace("face-with-steam-from-nose", 1.5f);
        other->SetFace("face-with-steam-from-nose", 1.5f);
        Play("thunder");
        bolt->Appear(0.3f);
        co_await Wait(0.4f);
        // Decided after the wait: what counts is the muzzle 0.4 seconds into the quarrel, not when
        // the ladies met.
        if (IsOpen()) {
            Play("explosion");
            // Leaves the routine here, so after a shot nobody walks home.
            if (isLoaded) co_return Shoot();
            smoke->Appear(0.6f);
        } else {
            Play("cough");
            cannon->Shake(12);
            Say(cannon, "Cough! Petals!");
        }
        other->MoveTo(other->Home(), 1);
        co_await mother->MoveTo(mother->Home(), 1);
    }

    void Shoot() {
        Win(2.5f);
        smoke->Appear(0.5f);
        groom->ToFront();
        groom->TurnTo(360, 1);
        groom->ScaleTo(0.5f, 1);
        // Turning, shrinking and flying all take one second. The wedding poses hang on the end of
        // the jump, so they can't show in mid-air.
        groom->JumpTo(church->position, 260, 1).Then([this] {
            Play("kiss");
            groom->SetPose("sit");
            groom->SetFace("smiling-face-with-hearts");
            bride->SetPose("cheer");
            bride->SetFace("star-struck");
        });
    }
};
LEVEL(Level307);
