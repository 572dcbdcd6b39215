/*
 * Chair and fan close in on each other, the one by going up and the other by going down. Both go
 * through Press, which counts them together, so any three moves win with Cut. Meanwhile Turn flips
 * the blades in an endless loop.
 */
#include "game/levels/framework/Level.h"

// The fan has blades, too, and the chair goes up to them.
class Level955 : public LevelBase {
    PIECE(Node, fan, blades, seat, lever, hedge, wig);
    PIECE(Person, man, bald);
    static constexpr int enough = 3;
    static constexpr float step = 55, rise = 0.35f;
    int presses = 0;
    float up = 0, down = 0;

    void Start() override {
        // The sum is passed on, not the single step: 55, then 110, then 165 from home. A quick
        // second press therefore still ends at the right height.
        WhenTapped(lever, [this] { Press(seat, up += step); });
        WhenSwiped(Pieces{man, seat}, "up", [this] { Press(seat, up += step); });
        WhenSwiped(fan, "down", [this] { Press(fan, down -= step); });
        Turn();
    }

    Routine Turn() {
        for (float side = -1;; side = -side) co_await blades->ScaleTo({side, 1}, 0.16f, Ease::InOutSine);
    }

    void Press(Node& piece, float way) {
        Play("slide");
        piece.MoveYTo(piece.Home().y + way, rise);
        hedge->Shake(++presses * 6.f);
        if (presses == enough) Win(Cut());
        else Say(man, presses == 1 ? "Ooh, a breeze!" : "Hee hee! That tickles!");
    }

    Routine Cut() {
        // Press has only just started the last move, so the saw waits until it's done.
        co_await Wait(rise);
        Play("saw");
        man->SetFace("astonished-face");
        hedge->Shake(14, 0.6f);
        co_await hedge->ScaleTo({1, 0.1f}, 0.6f);
        hedge->Hide();
        man->SetFace("star-struck");
        Say(man, "Flat as a pancake. Perfect!");
        co_await Wait(0.8f);
        Play("plop");
        wig->PopIn();
        bald->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level955);
