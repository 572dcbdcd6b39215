/*
 * Bringing the girl to the frame wins with Solve, which swaps her for the portrait, changes the
 * calculator's text and lets the brother have the last word. Bringing a parent to the girl just
 * gives a hint.
 */
#include "game/levels/framework/Level.h"

// What Mum and Dad make isn't a number: it's she herself.
class Level832 : public LevelBase {
    PIECE(Node, mum, dad, frame, portrait, brother);
    PIECE(Person, girl);
    PIECE(Label, calculator);

    void Start() override {
        WhenBrought(girl, frame, [this] { Win(Solve()); });
        WhenBrought(Pieces{mum, dad}, girl, [this] { Say(girl, "I love them both. But what do they make?"); });
    }

    Routine Solve() {
        girl->Hide();
        portrait->PopIn();
        Play("tada");
        Say(portrait, "It's me!");
        calculator->SetText("OH");
        co_await Wait(2);
        Play("babyLaugh");
        brother->Show();
        co_await brother->MoveBy({0, 130}, 0.7f);
        Say(brother, "What about me?");
    }
};
LEVEL(Level832);
