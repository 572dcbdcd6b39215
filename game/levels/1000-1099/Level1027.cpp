/*
 * Moves three holes from a sock into a cheese. Bore seats them one by one and counts them in
 * filled; the third wins with Sell, in which a mouse looks out and the customer is delighted.
 */
#include "game/levels/framework/Level.h"

// His sock has three holes too many, his cheese three too few.
class Level1027 : public LevelBase {
    PIECES(Node, holes, 3);
    PIECES(Node, bores, 3);              // where they go
    PIECE(Node, cheese, mouse, hat);
    PIECE(Person, customer, seller);
    int filled = 0;

    void Start() override {
        WhenBrought(holes, cheese, [&, this](Node& hole) { Bore(hole); });
    }

    void Bore(Node& hole) {
        Play("plop");
        hole.SetParent(cheese);
        // Bores fill in order of arrival, whichever hole comes. The count already includes this
        // one when it is compared below.
        hole.SeatOn(bores[filled++], 0.16f);
        hole.ColourTo("#d9922b", 0.3f);
        if (filled == holes.size()) Win(Sell());
        else Say(seller, filled == 1 ? "Oh! My big toe feels warm." : "Oh! And now my heel.");
    }

    Routine Sell() {
        co_await Wait(0.6f);
        Play("mouse");
        mouse->ToFront();
        mouse->PopIn();
        co_await Wait(0.6f);
        customer->SetPose("cheer");
        customer->SetFace("grinning-face");
        Say(customer, "And a mouse! Now that's fresh!");
        // Jumps to its own place, so it flies up and lands where it was.
        hat->JumpTo(hat->position, 170, 1);
        seller->SetFace("grinning-face");
    }
};
LEVEL(Level1027);
