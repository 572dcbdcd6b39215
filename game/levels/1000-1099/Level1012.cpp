/*
 * Makes a lion of the cat in two steps that may come in either order. Comb shows the mane, Blow
 * sets roars, and each looks for the other's sign, so whichever comes second wins with Roar.
 */
#include "game/levels/framework/Level.h"

// A mane of wood shavings and a roar from the post horn make a lion.
class Level1012 : public LevelBase {
    PIECE(Node, shavings, crate, horn, cat, mane, mouth, happy, lioness, hat);
    PIECES(Node, hearts, 2);
    bool roars = false;

    void Start() override {
        WhenBrought(shavings, cat, [this] { Comb(); });
        WhenBrought(crate, cat, [this] { Comb(); });
        WhenBrought(horn, cat, [this] { Blow(); });
        WhenHandsOff([this] {
            // Any other size means the cat has been stretched; it goes back to 1 when the hands
            // are off.
            if (cat->scale.x == 1) return;
            Say(cat, "Pfff ...");
            cat->ScaleTo(1, 0.4f);
        });
    }

    void Comb() {
        // A second combing would otherwise repeat the lioness's line or the win.
        if (mane->IsShown()) return;
        Play("brush");
        shavings->Hide();
        mane->PopIn();
        if (roars) return Win(Roar());
        Say(lioness, "Nice hair! But who said miaow?");
    }

    void Blow() {
        if (std::exchange(roars, true)) return;
        horn->SetParent(cat);
        horn->SeatOn(mouth);
        // Returns before the sound, because Roar plays the lion itself.
        if (mane->IsShown()) return Win(Roar());
        Play("lion");
        Say(lioness, "What a voice! But so little hair!");
    }

    Routine Roar() {
        co_await Wait(0.5f);
        Play("lion");
        Say(cat, "ROAAAR!");
        GetNode().Shake(12, 1);
        hat->MoveBy({260, 320}, 1);
        hat->TurnBy(200, 1);
        co_await Wait(1.2f);
        happy->Show();
        for (Node& heart : hearts) heart.PopIn();
        lioness->SetMood("in love");
    }
};
LEVEL(Level1012);
