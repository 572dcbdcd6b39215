/*
 * The ship wins by slipping into the open bottle, so the cork has to go first, by a tap or a drop.
 * The flag open links the two steps.
 */
#include "game/levels/framework/Level.h"

// The only dry place at sea is a bottle, and that is how ships get into bottles.
class Level26 : public LevelBase {
    PIECE(Node, cork, bottle, ship, masts, letter, inside);
    VALUE(std::string, tea);
    bool open = false;

    void Start() override {
        WhenTapped(cork, [this] { Open(); });
        WhenDropped(cork, [this] { Open(); });
        WhenBrought(ship, bottle, [this] { if (open) Win(SlipIn()); });
    }

    void Open() {
        // A tap and a drop may both arrive; only the first one pops the cork.
        if (std::exchange(open, true)) return;
        Play("pop");
        cork->SetTouchable(false);
        cork->JumpTo(cork->position + Vec2{60, -160}, 160, 0.5f).Then([this] { cork->Hide(); });
        // The ship may be waiting at the bottle already, and bringing it there did nothing while
        // the cork was in.
        if (ship->Meets(bottle)) Win(SlipIn());
    }

    Routine SlipIn() {
        Play("slide");
        letter->Hide();
        masts->ScaleTo(Vec2{1, 0.1f}, 0.2f);
        ship->ScaleTo(0.62f, 0.5f);
        co_await ship->MoveTo(inside, 0.5f);
        Play("pop");
        co_await masts->ScaleTo(Vec2{1, 1}, 0.5f, Ease::OutBack);
        Say(ship, tea);
    }
};
LEVEL(Level26);
