#include "game/levels/framework/Level.h"

// A dog on his back has four legs, and the coin is a round top.
class Level426 : public LevelBase {
    PIECE(Node, dog, dog2, coin, teapot, tableTop, onTop);
    PIECES(Node, mice, 3);

    void Start() override {
        WhenTapped(dog, [this] { RollOver(); });
        WhenBrought(dog2, coin, [this] { Win(LayTable()); });
    }

    void RollOver() {
        Play("dog");
        dog->ReplaceWith(dog2);
        dog2->Punch(0.1f);
    }

    Routine LayTable() {
        Play("snap");
        coin->Hide();
        co_await dog2->MoveTo(dog, 0.3f);
        for (Node& piece : Pieces{tableTop, teapot}) piece.ToFront();
        tableTop->PopIn();
        teapot->MoveTo(onTop, 0.5f);
        for (Node& mouse : mice) mouse.Nudge({0, 40}, 0.6f);
        Play("pour");
    }
};
LEVEL(Level426);
