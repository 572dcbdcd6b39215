/*
 * The dog has to be on his back before the coin is of use, since the coin is awaited by dog2 and
 * not by dog. RollOver swaps the two, after a tap or with the phone upside down. LayTable then
 * builds the table on him and wins.
 */
#include "game/levels/framework/Level.h"

// A dog on his back has four legs, and the coin is a round top.
class Level426 : public LevelBase {
    PIECE(Node, dog, dog2, coin, teapot, tableTop, onTop);
    PIECES(Node, mice, 3);
    PIECES(Node, cups, 2);

    void Start() override {
        WhenTapped(dog, [this] { RollOver(); });
        // The phone can be turned over again later, when dog has been replaced already.
        WhenTurned(Device::Pose::UpsideDown, [this] { if (dog->IsShown()) RollOver(); });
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
        // The table top goes first, so that the teapot and then the cups come to lie in front of
        // it.
        for (Node& piece : Pieces{tableTop, teapot}) piece.ToFront();
        tableTop->PopIn();
        teapot->MoveTo(onTop, 0.5f);
        for (int i : {0, 1}) {
            cups[i].ToFront();
            cups[i].MoveTo(onTop->position + Vec2{i ? 110.f : -110.f, -20}, 0.5f);
        }
        for (Node& mouse : mice) mouse.Nudge({0, 40}, 0.6f);
        Play("pour");
        Say(mice[0], "The table wants a biscuit, too!");
    }
};
LEVEL(Level426);
