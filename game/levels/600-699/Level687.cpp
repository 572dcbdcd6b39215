/*
 * The seat goes up one notch each time the lady is off it, and three notches win. She gets off it
 * by the horn, in Hoot, or by a finger. Push raises the seat and her home together, and Look
 * judges the result when she's down again. The flag pushed links them: it's cleared when she
 * leaves the seat and set by the one push that counts.
 */
#include "game/levels/framework/Level.h"

// Nobody can push a seat up while somebody sits on it. The horn makes her jump, or a finger lifts her.
class Level687 : public LevelBase {
    PIECE(Node, seat, wheel, hat, oldHat, car);
    PIECE(Person, lady, man);
    static constexpr int notches = 3;
    static constexpr float notch = 48, jump = 130, aloft = 1.5f;
    int height = 0;
    bool jumping = false, pushed = false;

    void Start() override {
        WhenReleased(wheel, [this] { if (!jumping) Hoot(); });
        WhenPressed(seat, [this] { Push(); });
        WhenTaken(lady, [this] { pushed = false; });
        WhenHome(lady, [this] { Look(); });
    }

    Routine Hoot() {
        Lock lock(lady);
        jumping = true;
        pushed = false;
        Play("horn");
        wheel->Punch(0.08f);
        lady->SetFace("astonished-face", 2);
        co_await lady->MoveYTo(lady->position.y + jump, 0.25f);
        // A finger already on the seat gives no new press, so its push is made up for here.
        if (seat->IsHeld()) Push();
        else Say(lady, "There it is again! The road!");
        co_await Wait(aloft);
        // Her home is read after the wait, so a push in the meantime makes her land on the higher
        // seat.
        co_await lady->MoveYTo(lady->Home().y, 0.25f, Ease::InQuad);
        jumping = false;
        if (pushed) Look();
        else Say(lady, "Gone. This seat's too low.");
    }

    void Push() {
        // Without a jump she must be at least half a notch, 24 units, above her home before the
        // seat will move.
        if (!jumping && lady->position.y < lady->Home().y + notch / 2) {
            Play("ouch");
            seat->Shake(6);
            return Say(lady, "Not with me on it!");
        }
        // The exchange sets the flag and gives back its old value, so a second push in the same
        // jump does nothing.
        if (height == notches || std::exchange(pushed, true)) return;
        Play("snap");
        // The first push gives 48 above the seat's home, the second 96 and the third 144.
        seat->MoveYTo(seat->Home().y + notch * float(++height), 0.2f);
        lady->SetHome(lady->Home() + Vec2{0, notch});
        // She may be on her way down from a finger already, to a home that has just moved. In a
        // jump, Hoot brings her down instead.
        if (!jumping && !lady->IsHeld()) SendHome(lady);
    }

    void Look() {
        if (height == notches) Win(Brake());
        else if (pushed) Say(lady, height == 1 ? "Oh! So that's where the horn is!" : "Higher! I can see a cloud!");
    }

    Routine Brake() {
        lady->SetFace("astonished-face");
        co_await Wait(0.6f);
        Play("scratch");
        car->Nudge({50, 0});
        hat->JumpTo({150, 160}, 80, 0.6f);
        oldHat->JumpTo({90, 60}, 80, 0.6f);
        man->SetFace("face-screaming-in-fear");
        Say(lady, "Oh! There are other cars!");
        co_await Wait(1);
    }
};
LEVEL(Level687);
