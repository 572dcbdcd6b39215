/*
 * The coin, hidden at first behind a man's ear, is brought to the hat or the statue, which then
 * licks its ice cream. Taps on that man or shaking the phone make the coin slip out bit by bit.
 */
#include "game/levels/framework/Level.h"

// A golden statue moves for a coin, and coins are found behind people's ears.
class Level350 : public LevelBase {
    PIECE(Node, coin, hat, shine, cone, scoop);
    PIECE(Person, statue);
    PIECES(Person, men, 2);

    void Start() override {
        WhenBrought(coin, Pieces{hat, statue}, [this] { Win(Pay()); });
        WhenTapped(men[1], [this] { SlipOut(); });
        WhenShaken([this] { SlipOut(); });
    }

    void SlipOut() {
        Play("coin");
        // Stops after two moves: at 12 it may still go on, at 24 it may not.
        if (coin->position.x > coin->Home().x + 20) return;
        coin->MoveBy({12, 0}, 0.2f);
    }

    Routine Pay() {
        Play("coin");
        coin->Vanish(0.2f);
        shine->Show();
        for (Person& man : men) man.SetFace("astonished-face");
        co_await Wait(0.6f);
        Vec2 hand = cone->position;
        for (int lick = 0; lick < 3; lick++) {
            Play("eat");
            statue->SetFace("face-savoring-food");
            co_await cone->MoveTo(Vec2{38, 115}, 0.2f);
            // Leaves 0.67, 0.34 and finally 0.01 of the scoop.
            scoop->ScaleTo(1 - 0.33f * float(lick + 1), 0.2f);
            co_await Wait(0.3f);
            statue->SetFace("neutral-face");
            co_await cone->MoveTo(hand, 0.15f);
            co_await Wait(0.2f);
        }
    }
};
LEVEL(Level350);
