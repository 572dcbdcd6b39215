#include "game/levels/framework/Level.h"

// What has been brewing above the two mothers-in-law lights the fuse.
class Level307 : public LevelBase {
    PIECE(Node, flowers, muzzle, cannon, bolt, smoke, church);
    PIECE(Person, groom, bride, mother, other);
    VALUE(std::string, hat, dress);
    bool isOpen = false, isLoaded = false;

    void Start() override {
        WhenApart(flowers, muzzle, [this] { isOpen = true; });
        WhenMeet(flowers, muzzle, [this] { isOpen = false; });
        WhenBrought(groom, muzzle, [this] { if (isOpen) Load(); });
        WhenMeet(mother, other, [this] { Quarrel(); });
    }

    void Load() {
        Play("snap");
        isLoaded = true;
        groom->SeatOn(muzzle, 0.2f);
        groom->SetFace("grinning-face-with-sweat");
    }

    Routine Quarrel() {
        Lock lock(mother, groom, flowers);
        Say(mother, hat);
        Say(other, dress);
        mother->SetFace("face-with-steam-from-nose", 1.5f);
        other->SetFace("face-with-steam-from-nose", 1.5f);
        if (isOpen) {
            Play("thunder");
            bolt->Appear(0.3f);
            co_await Wait(0.4f);
            Play("explosion");
            if (isLoaded) co_return Shoot();
            smoke->Appear(0.6f);
        }
        co_await mother->MoveTo(mother->Home(), 1);
    }

    void Shoot() {
        Win(2.5f);
        smoke->Appear(0.5f);
        groom->ToFront();
        groom->TurnBy(360, 1);
        groom->ScaleTo(0.5f, 1);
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
