/*
 * Cracks a nut under a chess player's hand. It takes a nut on the clock, from Lay, and a hand in
 * the air, from Move, in either order, and whichever comes second calls Hit. That swaps the nut
 * for halves, which can be brought to plate or squirrel for Eat.
 */
#include "game/levels/framework/Level.h"

// A chess player hits his clock after each move, and with it whatever lies on it.
class Level781 : public LevelBase {
    PIECE(Node, nut, halves, board, clock, top, plate, squirrel, lawn, bang);
    PIECE(Person, girl);
    PIECES(Person, men, 2);
    int waiting = -1;                    // whose hand is in the air

    void Start() override {
        WhenTapped(men, [this](int i) { Move(i); });
        WhenTapped(board, [this] { Move(1); });
        WhenTapped(clock, [this] { Reach(); });
        WhenBrought(nut, clock, [this] { Lay(); });
        WhenBrought(nut, men, [this] { Lay(); });
        WhenBrought(halves, plate, [this] { Win(Eat()); });
        WhenBrought(halves, squirrel, [this] { Win(Eat()); });
    }

    void Move(int man) {
        // waiting is never set back, so there is only one move, and later taps get this answer.
        if (waiting >= 0) return Say(men[man], "One moment. This is serious.");
        waiting = man;
        men[man].SetPose("wave");
        if (nut->Meets(clock)) Hit();
        else Say(men[man], "Queen to ... hmm ... there!");
    }

    void Reach() {
        Play("tick");
        Say(men[0], "Hands off! It's my move. Or is it his?");
        if (nut->Meets(clock)) Move(0);
    }

    void Lay() {
        Play("knock");
        nut->MoveTo(top, 0.2f);
        if (waiting >= 0) Hit();
        else Say(men[1], "Hmm ... Whose move is it?");
    }

    // waiting must be 0 or 1 by now, as it picks the man. The first wait also lets Lay's
    // 0.2-second move finish before the blow.
    Routine Hit() {
        Lock hands(nut);
        co_await Wait(0.6f);
        Play("hit");
        men[waiting].SetPose("point");
        bang->Appear(0.5f);
        nut->ReplaceWith(halves);
        co_await Wait(0.8f);
        men[waiting].SetPose("think");
        Say(men[waiting], "Check!");
    }

    Routine Eat() {
        halves->MoveTo(plate, 0.2f);
        squirrel->MoveTo(lawn, 0.5f);
        co_await Wait(0.6f);
        Play("eat");
        halves->Vanish(1);
        squirrel->SetMood("in love");
        girl->SetFace("grinning-face");
    }
};
LEVEL(Level781);
