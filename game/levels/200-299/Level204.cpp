#include "game/levels/framework/Level.h"

// The highest hand gets the vase, and it doesn't have to be one's own.
class Level204 : public LevelBase {
    PIECE(Node, hammer, scratcher, grip, vase);
    PIECE(Person, small, tall, auctioneer);
    bool reaches = false;

    void Start() override {
        WhenBrought(scratcher, small, [this] { Take(); });
        WhenBrought(scratcher, tall, [this] { Tickle(); });
        WhenBrought(small, scratcher, [this] { Take(); });
        WhenHome(small, [this] { if (!reaches) Say(auctioneer, "Feet on the floor, please!"); });
        WhenTapped(hammer, [this] { Sell(); });
    }

    void Take() {
        reaches = true;
        Play("snap");
        SendHome(small);
        SetDraggable(small, false);
        scratcher->SeatOn(grip);
    }

    void Tickle() {
        SendHome(scratcher);
        Play("laugh");
        tall->SetFace("grinning-squinting-face", 2);
        tall->scale.x *= -1;
    }

    Routine Sell() {
        Lock lock(hammer);
        if (reaches) {
            Win(2.6f);
            co_await scratcher->MoveBy({0, 170}, 1, Ease::InOutQuad);
        }
        Play("hammer");
        hammer->Nudge({0, -30});
        Say(auctioneer, "Sold!");
        Person& buyer = reaches ? small : tall;
        buyer.SetFace("star-struck", 2);
        if (!reaches) Wrong(tall);
        else vase->MoveTo(small->position + Vec2{0, -90}, 0.6f);
    }
};
LEVEL(Level204);
