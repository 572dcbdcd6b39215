#include "game/GameManager.h"
#include "game/core/Placements.h"
#include "game/screens/Screen.h"

// Where more bulbs come from: an advertisement, the gift box, the game's pages elsewhere.
class Shop : public Screen {
    PIECE(Node, close, offer, watch, box);

    void Start() override {
        App& app = GetApp();
        WhenTapped(watch, [this] { WatchAd(watch, Placements::Shop, Placements::Shop.bulbs); });
        ShowWithAds(offer);
        WhenTapped(box, [&app] { app.OpenPopup("GiftPanel"); });
        WhenTapped(close, [&app] { app.game.ResumeLevel(); });
    }
};
SCRIPT(Shop);
