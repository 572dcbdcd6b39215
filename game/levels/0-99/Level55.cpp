#include "game/levels/framework/Level.h"

// Nothing is warm for a thousand miles but his mum's wishes.
class Level55 : public LevelBase {
    PIECE(Node, card, pole, tongue, mouth, glow);
    PIECES(Node, frozen, 2);                     // the teapot and the matches, and the ice on them
    PIECES(Node, frost, 2);
    PIECE(Person, man);

    void Start() override {
        WhenHeld(tongue, 1, [this] { Say(man, "Warmer! But your finger ith freething!"); });
        const Pieces goals{tongue, man, pole};
        WhenBrought(card, goals, [this] { Win(Read()); });
        WhenBrought(frozen, goals, [this](int i) { Try(i); });
        WhenBrought(card, frozen, [this](int i) { Thaw(i); });
    }

    // It's as long as he is far away.
    void LateStep() override { tongue->scale.x = Distance(mouth->Place(), tongue->Place()) / tongue->size.x; }

    void Thaw(int i) {
        Play("drink");
        frost[i].FadeOut(0.2f);
        Say(man, "Ooh! Toathty!");
    }

    void Try(int i) {
        if (!frost[i].IsShown()) return Win(Melt());
        Play("knock");
        Say(man, "Frothen tholid!");
    }

    Routine Read() {
        card->SeatOn(glow);
        co_await Wait(1.2f);
        co_await Melt();
    }

    Routine Melt() {
        glow->PopIn();
        Play("sizzle");
        man->SetFace("relieved-face");
        co_await Wait(1);
        Play("plop");
        tongue->Hide();
        co_await man->MoveBy({-60, 0}, 0.3f);
        man->SetFace("face-blowing-a-kiss");
        Play("kiss");
        Say(man, "Thank you, Mum!");
    }
};
LEVEL(Level55);
