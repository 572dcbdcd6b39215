/*
 * A coin and two lemons go round in endless Juggle loops. A held catcher that meets the coin in
 * the air calls Catch, which compares heights: above the crown it wins with LandOnHead, lower down
 * SlipOut lets the coin slide off. The loops run on their own until the level is over.
 */
#include "game/levels/framework/Level.h"

// It isn't the coin that has a head and tails, it's the gentleman.
class Level898 : public LevelBase {
    PIECE(Node, coin, slipped, crown, left, right, top);
    PIECE(Person, gentleman, rival, lady);
    PIECES(Node, lemons, 2);
    PIECES(Node, catchers, 2);
    static constexpr float airborneSeconds = 1.6f, passSeconds = 0.6f, height = 320, dip = -90;

    void Start() override {
        // The handlers outlive this loop. Their reference to catcher stays good because it names
        // an element of the member catchers, not a copy.
        for (Node& catcher : catchers)
            When([&, this] { return IsInTheAir() && catcher.IsHeld() && catcher.Meets(coin); }, [&, this] { Catch(catcher); });
        // One round takes 1.6 + 0.6 = 2.2 s, so starts 0.75 s apart spread the three pieces almost
        // evenly.
        Juggle(coin, 0);
        Juggle(lemons[0], 0.75f);
        Juggle(lemons[1], 1.5f);
    }

    bool IsInTheAir() const { return coin->position.y > left->position.y; }      // and not behind his back

    // Up in front of him, high over his head, and down behind his back.
    Routine Juggle(Node& piece, float delay) {
        co_await Wait(delay);
        while (!IsOver()) {
            co_await piece.JumpTo(right->position, height, airborneSeconds);
            // Asked again halfway round, or a piece would still be passed back after the end.
            if (IsOver()) co_return;
            co_await piece.JumpTo(left->position, dip, passSeconds);
        }
    }

    void Catch(Node& catcher) {
        // Ends the running throw first, or it would go on moving the coin against the tweens that
        // follow.
        coin->KillTweens();
        catcher.LetGo();
        coin->Place().y > crown->Place().y ? Win(LandOnHead(catcher)) : Res(SlipOut(catcher));
    }

    Routine SlipOut(Node& catcher) {
        Play("swish");
        SendHome(catcher);
        slipped->SetPlace(coin->Place());
        coin->ReplaceWith(slipped);
        co_await slipped->MoveTo(slipped->Home(), 0.6f, Ease::InQuad);
        Play("coin");
        Say(gentleman, "It's on my coat tails. Tails!");
    }

    Routine LandOnHead(Node& catcher) {
        coin->ToFront();
        // Not awaited: the coin rises while the catcher is being seated, and falls once that is
        // done.
        coin->MoveTo(top, 0.3f);
        co_await catcher.SeatOn(crown);
        co_await coin->MoveTo(crown, 0.4f, Ease::InQuad);
        Play("coin");
        gentleman->SetFace("flushed-face");
        rival->SetFace("face-with-open-mouth");
        lady->SetFace("star-struck");
        Say(gentleman, "On my head ... Heads!");
    }
};
LEVEL(Level898);
