#include "game/core/Placements.h"
#include "game/core/Strings.h"
#include "game/screens/Popup.h"
#include "game/services/AdManager.h"

// Offers bulbs for an advertisement: to a player who comes back from the shop, or now and then.
class WatchAdPanel : public Popup {
    PIECE(Node, watch);
    PIECE(Label, words);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        const Placement& placement = GetScene().name == "RewardedOffer" ? Placements::Offer : Placements::ShopClose;
        words->SetText(app.strings.Text("watch_ad_text", placement.bulbs));
        WhenTapped(watch, [this, &app, &placement] {
            Close([&app, &placement] { app.adManager.Award(placement, placement.bulbs, [](bool) {}); });
        });
    }
};
SCRIPT(WatchAdPanel);
