#include "game/levels/framework/Level.h"

// It isn't the coin that has a head and tails, it's the gentleman.
class Level898 : public LevelBase {
    PIECE(Node, coin, head, tails, air, slipped, crown, left, right, top);
    PIECE(Person, gentleman, rival, lady);
    PIECES(Node, lemons, 2);
    PIECES(Node, catchers, 2);
    static constexpr float airborneSeconds = 1.6f, passSeconds = 0.6f, height = 320, dip = -90;

    void Start() override {
        WhenBrought(catchers, head, [&, this](Node& catcher) { Win(Catch(catcher)); });
        WhenBrought(catchers, Pieces{coin, air, tails}, [&, this](Node& catcher) { SlipOut(catcher); });
        Juggle(coin, 0);
        Juggle(lemons[0], 0.75f);
        Juggle(lemons[1], 1.5f);
    }

    // Up in front of him, high over his head, and down behind his back.
    Routine Juggle(Node& piece, float delay) {
        co_await Wait(delay);
        while (!IsOver()) {
            co_await piece.JumpTo(right->position, height, airborneSeconds);
            if (IsOver()) co_return;
            co_await piece.JumpTo(left->position, dip, passSeconds);
        }
    }

    // Caught anywhere else, it falls down behind him.
    Routine SlipOut(Node& catcher) {
        Lock lock(catchers[0], catchers[1]);
        Play("swish");
        SendHome(catcher);
        slipped->SetPlace(coin->Place());
        coin->ReplaceWith(slipped);
        co_await slipped->MoveTo(slipped->Home(), 0.6f, Ease::InQuad);
        Play("coin");
        Say(gentleman, "It's on my coat tails. Tails!");
        co_await Wait(2.5f);
        slipped->ReplaceWith(coin);
    }

    Routine Catch(Node& catcher) {
        co_await catcher.SeatOn(crown);
        coin->KillTweens();
        coin->ToFront();
        co_await coin->MoveTo(top, 0.3f);
        co_await coin->MoveTo(crown, 0.4f, Ease::InQuad);
        Play("coin");
        gentleman->SetFace("flushed-face");
        rival->SetFace("face-with-open-mouth");
        lady->SetFace("star-struck");
        Say(gentleman, "On my head ... Heads!");
    }
};
LEVEL(Level898);
