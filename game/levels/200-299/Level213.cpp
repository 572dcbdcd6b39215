#include "game/levels/framework/Level.h"

// Whoever gets the coin can pay with it, so one is enough for four debts.
class Level213 : public LevelBase {
    PIECES(Node, traders, 4);
    PIECES(Node, arms, 4);
    PIECES(Node, slips, 4);
    PIECE(Node, coin);
    const std::vector<int> owes = {2, 3, 1, 0};              // the cook begins
    std::vector<int> pointsAt = {1, 2, 0, 1};

    void Start() override {
        for (int i = 0; i < traders.size(); i++) {
            arms[i].angle = AngleTo(i);
            WhenTapped(traders[i], [this, i] { Turn(i); });
        }
        WhenTapped(coin, [this] { Pay(); });
    }

    float AngleTo(int trader) const {
        return AngleOf(traders[pointsAt[size_t(trader)]].position - traders[trader].position);
    }

    void Turn(int trader) {
        int& other = pointsAt[size_t(trader)];
        do other = (other + 1) % traders.size();
        while (other == trader);
        Play("swish");
        arms[trader].TurnTo(AngleTo(trader), 0.2f);
    }

    Routine Pay() {
        Lock lock(GetNode());
        int payer = 0;
        for (int debts = 0; debts < traders.size(); debts++) {
            int other = pointsAt[size_t(payer)];
            Play("swish");
            co_await coin->MoveTo(traders[other], 0.5f);
            Play("coin");
            if (other != owes[size_t(payer)]) co_return Thank(other);
            slips[payer].Vanish();
            payer = other;
            co_await Wait(0.3f);
        }
        Win(1);
    }

    void Thank(int trader) {
        Say(traders[trader], "A present? Thank you!");
        Wrong(traders[trader], [this] {
            coin->GoHome();
            for (Node& slip : slips) slip.Show();
        });
    }
};
LEVEL(Level213);
