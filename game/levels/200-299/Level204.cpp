/*
 * Brought to the small bidder, the scratcher is seated on his grip and raised, and the vase
 * becomes his. Brought to the tall one it merely tickles him. A tap on the hammer sells to the
 * tall one, which is wrong; both sales go through Strike().
 */
#include "game/levels/framework/Level.h"

// The highest hand gets the vase, and it doesn't have to be one's own.
class Level204 : public LevelBase {
    PIECE(Node, hammer, scratcher, grip, vase);
    PIECE(Person, small, tall, auctioneer);

    void Start() override {
        WhenBrought(scratcher, small, [this] { Win(Take()); });
        WhenBrought(scratcher, tall, [this] { Tickle(); });
        WhenTapped(hammer, [this] {
            Strike(tall, "Sold!");
            Wrong(tall);
        });
    }

    Routine Take() {
        Play("snap");
        SendHome(small);
        scratcher->SeatOn(grip);
        co_await Wait(0.7f);
        // The hand has to be up before the hammer falls, hence the wait.
        co_await scratcher->MoveBy({0, 170}, 1, Ease::InOutQuad);
        Strike(small, "Sold! To the giant in the orange shirt!");
        co_await vase->MoveTo(small->position + Vec2{0, -90}, 0.6f);
    }

    void Tickle() {
        SendHome(scratcher);
        Play("laugh");
        tall->SetFace("grinning-squinting-face", 2);
        // Mirrors him at each tickle, so a second one turns him back.
        tall->scale.x *= -1;
    }

    void Strike(Person& buyer, const std::string& call) {
        Play("hammer");
        hammer->Nudge({0, -30});
        Say(auctioneer, call);
        buyer.SetFace("star-struck", 2);
    }
};
LEVEL(Level204);
