#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/screens/Screen.h"
#include "game/services/AdManager.h"
#include "sdk/ads/Ads.h"
#include "services/Analytics.h"

// A frame for an advertisement in a screen, where the operator wants some. Until one is there it speaks of another game of
// the maker; each piece is named like its game.
class AdFrame : public Screen {
    PIECE(Node, ad, play, games);

    void Start() override {
        App& app = GetApp();
        ad->Hide();
        for (Node* game : games->Children()) game->Hide();
        if (!app.adManager.HasFrames()) return GetNode().Hide();
        if (app.ads.Fill(ad)) ShowAd();
        else Promote(*games->Children()[size_t(Random(int(games->Children().size())))]);
    }

    void ShowAd() {
        Analytics& analytics = GetApp().analytics;
        analytics.LogEvent("c_ad_immersive_impression_gampelay_total");
        WhenClicked(play, [&analytics] { analytics.LogEvent("c_ad_immersive_click_gameplay_total"); });
    }

    void Promote(Node& game) {
        game.Show();
        WhenTapped(game, [&app = GetApp(), &game] {
            app.analytics.LogEvent("c_immersiveads_crosspromo_" + game.name);
            app.outside.Open(fmt::format(Links::game, game.name));
        });
    }
};
SCRIPT(AdFrame);
