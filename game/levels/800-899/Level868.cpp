#include "game/levels/framework/Level.h"

// A cold oven is a small room with a window.
class Level868 : public LevelBase {
    PIECE(Node, guest, inside, oven, door, openDoor, glow, plug, unplugged, frost, puddle, snoring);

    void Start() override {
        WhenTapped(plug, [this] { PullThePlug(); });
        WhenDropped(plug, [this] { PullThePlug(); });
        WhenTapped(door, [this] { OpenTheOven(); });
        WhenBrought(guest, oven, [this] { MoveIn(); });
    }

    void PullThePlug() {
        Play("snap");
        plug->ReplaceWith(unplugged);
        glow->FadeOut(0.5f);
    }

    void OpenTheOven() {
        Play("door");
        door->ReplaceWith(openDoor);
    }

    void MoveIn() {
        if (door->IsShown()) {
            Play("knock");
            bool cool = unplugged->IsShown();
            Refuse(guest, guest, cool ? "Ah, nice and cool! And who opens the door?" : "Knock, knock! Is it open?");
        } else if (unplugged->IsShown()) {
            Win(Sleep());
        } else if (IsFirstSlip()) {
            Play("sizzle");
            Refuse(guest, guest, "Ouch! Lovely window, but who left the heating on?");
        } else {
            Res(Melt());
        }
    }

    Routine Sleep() {
        co_await guest->SeatOn(inside);
        Play("door");
        openDoor->ReplaceWith(door);
        co_await Wait(0.5f);
        Play("sparkle");
        frost->FadeIn(0.8f);
        co_await Wait(1);
        Play("snore");
        snoring->PopIn();
        co_await Wait(1.2f);
    }

    Routine Melt() {
        co_await guest->SeatOn(inside);
        Play("sizzle");
        guest->ReplaceWith(puddle);
        Say(puddle, "A bit warm.");
    }
};
LEVEL(Level868);
