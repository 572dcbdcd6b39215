/*
 * The coin passes from payer to payer until it is back at trader 0. Tapped, it follows the arms
 * from one trader to the next; carried, it settles one debt at a time. Either way Settle() removes
 * the slip and makes the receiver the next payer, and a wrong receiver leads to Thank(), which
 * brings back the slips and returns the coin to trader 0.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <ranges>

// Whoever gets the coin can pay with it, so one is enough for four debts.
class Level213 : public LevelBase {
    PIECES(Person, traders, 4);
    PIECES(Node, arms, 4);
    PIECES(Node, slips, 4);
    PIECE(Node, coin);
    // By index, whom each has to pay: 0 pays 2, 2 pays 1, 1 pays 3 and 3 pays 0, a single round
    // through all four.
    const std::vector<int> owes = {2, 3, 1, 0};              // the cook begins
    std::vector<int> pointsAt = {1, 2, 0, 1};
    int payer = 0;

    void Start() override {
        for (int i = 0; i < traders.size(); i++) arms[i].angle = AngleTo(i, pointsAt[i]);
        WhenTapped(traders, [this](int i) { Turn(i); });
        WhenReleased(arms, [this](int i) { Aim(i); });
        WhenBrought(coin, traders, [this](int i) { Hand(i); });
        WhenTapped(coin, [this] { Pay(); });
    }

    // The player can carry it, too.
    void Hand(int trader) {
        // Back at the payer himself, the coin counts as neither right nor wrong.
        if (trader == owes[payer]) Settle();
        else if (trader != payer) Thank(trader);
    }

    void Settle() {
        Play("coin");
        // Must come before GiveTo(), which changes payer.
        slips[payer].Vanish();
        GiveTo(owes[payer]);
        if (payer == 0) Win(Eat());
    }

    void GiveTo(int trader) {
        payer = trader;
        Vec2 face = traders[payer].position;
        // Puts the coin on the outer side of the face: x = 200 gives 310, and -200 gives -310.
        coin->SetHome(face + Vec2{std::copysign(110.f, face.x), -55});
        coin->GoHome();
    }

    Routine Eat() {
        co_await Wait(0.8f);
        Play("eat");
        coin->Vanish();
        traders[0].SetFace("face-savoring-food");
        Say(traders[0], "Mmm! Milk chocolate.");
        co_await Wait(0.6f);
        for (int i = 1; i < traders.size(); i++) traders[i].SetFace("astonished-face");
    }

    float AngleTo(int trader, int other) const {
        return AngleOf(traders[other].position - traders[trader].position);
    }

    void Turn(int trader) {
        int next = (pointsAt[trader] + 1) % traders.size();
        // Skips himself: if trader 1 points at 0, next is 1, so he gets 2.
        Point(trader, next == trader ? (next + 1) % traders.size() : next);
    }

    // An arm that was turned points at whoever is nearest, and one that was only tapped at the next one.
    void Aim(int trader) {
        auto off = [&](int other) {
            // The 360 keeps the trader himself from being the nearest.
            return other == trader ? 360 : std::abs(Signed(arms[trader].angle - AngleTo(trader, other)));
        };
        int nearest = std::ranges::min(std::views::iota(0, traders.size()), {}, off);
        nearest == pointsAt[trader] ? Turn(trader) : Point(trader, nearest);
    }

    void Point(int trader, int other) {
        pointsAt[trader] = other;
        Play("swish");
        arms[trader].TurnTo(AngleTo(trader, other), 0.2f);
    }

    Routine Pay() {
        Lock lock(coin);
        Play("buttonClick");
        std::vector<int> way = pointsAt;             // whoever turns now is too late
        while (!IsOver()) {
            int other = way[payer];
            Play("swish");
            co_await coin->MoveTo(traders[other], 0.5f);
            if (other != owes[payer]) co_return Thank(other);
            Settle();
            co_await Wait(0.3f);
        }
    }

    // All who were paid want their coins back.
    void Thank(int trader) {
        Say(traders[trader], "A present? Thank you!");
        Wrong(traders[trader], [this] {
            // Hidden slips are the ones already paid.
            for (Node& slip : slips)
                if (!slip.IsShown()) slip.PopIn();
            GiveTo(0);
        });
    }
};
LEVEL(Level213);
