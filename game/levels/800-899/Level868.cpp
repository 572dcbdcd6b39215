/*
 * Moves a guest into an oven, which must be both open and cold for a win. The plug or the last of
 * the knobs leads to CoolDown, which sets cold, and nothing sets it back. MoveIn then has three
 * outcomes: a refusal at a closed door, Melt in a warm oven and Sleep in a cold one.
 */
#include "game/levels/framework/Level.h"

// A cold oven is a small room with a window.
class Level868 : public LevelBase {
    PIECE(Node, guest, inside, oven, door, openDoor, glow, lamp, plug, unplugged, frost, puddle, snoring);
    PIECES(Node, knobs, 3);
    int off = 0;                         // knobs
    bool cold = false;

    void Start() override {
        WhenTapped(plug, [this] { PullThePlug(); });
        WhenDropped(plug, [this] { PullThePlug(); });
        WhenTapped(door, [this] { OpenTheOven(); });
        WhenTapped(knobs, [this](Node& knob) { TurnOff(knob); });
        WhenBrought(guest, oven, [this] { MoveIn(); });
    }

    void PullThePlug() {
        Play("snap");
        plug->ReplaceWith(unplugged);
        CoolDown();
    }

    void CoolDown() {
        cold = true;
        glow->FadeOut(0.5f);
        lamp->FadeOut(0.5f);
    }

    void TurnOff(Node& knob) {
        Play("pop");
        // Each knob may count once only. Without this, three taps on the same knob would bring off
        // to 3 and cool the oven.
        knob.SetTouchable(false);
        knob.JumpTo(knob.position + Vec2{155, -590}, 60, 0.7f);
        // Comes before the line below, which reads cold: the third knob has to be counted before
        // the guest comments on it.
        if (++off == knobs.size()) CoolDown();
        Say(guest, cold ? "Now they're both off!" : "The knob's off! But the oven isn't.");
    }

    void OpenTheOven() {
        Play("door");
        door->ReplaceWith(openDoor);
    }

    void MoveIn() {
        // The door piece itself is the state: OpenTheOven replaces it, so there's no flag to keep
        // in step.
        if (door->IsShown()) {
            Play("knock");
            Refuse(guest, guest, cold ? "Ah, nice and cool! Can you get the door?" : "Knock, knock! Is it open?");
        } else {
            cold ? Win(Sleep()) : Res(Melt());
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
        Say(puddle, "Lovely window! But who left the heating on?");
    }
};
LEVEL(Level868);
