#include "game/screens/Popup.h"

// Offers bulbs for an advertisement to a player who comes back from the shop.
class WatchAdPanel : public Popup {
    PIECE(Node, watch);
    PIECE(Label, words);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        int bulbs = Placements::ShopClose.bulbs;
        words->SetText(app.strings.Text("watch_ad_text", bulbs));
        WhenTapped(watch, [this, &app, bulbs] {
            Close([&app, bulbs] { app.adManager.Award(Placements::ShopClose, bulbs, [](bool) {}); });
        });
    }
};
SCRIPT(WatchAdPanel);
