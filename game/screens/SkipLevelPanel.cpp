#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/screens/Popup.h"

// Skips the level for bulbs, at the price that was shown.
class SkipLevelPanel : public Popup {
    PIECE(Node, skip);
    PIECE(Label, cost);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        int price = app.economy.SkipCost();
        cost->SetText(std::to_string(price));
        WhenTapped(skip, [&app, price] {
            if (app.game.SpendCoins(price)) app.game.SkipLevel();
            else app.game.OpenShopPanel();
        });
    }
};
SCRIPT(SkipLevelPanel);
