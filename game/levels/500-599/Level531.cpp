/*
 * Takes three pieces of clothing off the mammoth, one for each tap or shake of the device. Undress
 * works on clothes[off] and then raises off; the third piece uncovers the elephant and goes on to
 * Sigh, while the chest has no part in winning.
 */
#include "game/levels/framework/Level.h"

// The mammoth is an elephant who is still wearing his winter clothes.
class Level531 : public LevelBase {
    PIECE(Node, mammoth, elephant, sweat, chest, openChest);
    PIECE(Person, boy);
    PIECES(Node, clothes, 3);            // in the order in which they come off
    PIECES(Node, places, 3);
    VALUE(std::vector<std::string>, sighs);
    int off = 0;

    void Start() override {
        WhenTapped(mammoth, [this] { Undress(); });
        // Shaking isn't aimed at a piece, so the lock that Undress holds has to be asked about
        // here.
        WhenShaken([this] { if (!mammoth->IsLocked()) Undress(); });
        WhenTapped(chest, [this] {
            Play("door");
            chest->ReplaceWith(openChest);
            Say(boy, "That was our ice.");
        });
    }

    Routine Undress() {
        Lock lock(mammoth);
        Node& piece = clothes[off];
        Play("swish");
        mammoth->Shake(10, 0.5f);
        piece.Show();
        piece.SetParent(GetNode());
        piece.ToFront();
        // Found before off goes up: it's true at 2, the third piece.
        bool last = off == clothes.size() - 1;
        if (last) elephant->Show();
        Say(mammoth, sighs[off]);
        piece.MoveTo(places[off], 0.8f, Ease::InOutSine);
        piece.ScaleTo(0.5f, 0.8f);
        off++;
        if (last) co_return Win(Sigh());
        co_await Wait(1.5f);
    }

    Routine Sigh() {
        sweat->Hide();
        Play("elephant");
        co_await Wait(1.5f);
    }
};
LEVEL(Level531);
