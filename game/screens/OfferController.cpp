#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/Stored.h"
#include "game/screens/Screen.h"
#include "sdk/ads/Ads.h"

// In a level it offers more bulbs to a player who has some, and after one the challenge; both rest now and then.
class OfferController : public Screen {
    void Start() override {
        App& app = GetApp();
        int level = app.game.CurrentLevel(), ofWeek = level % 7;
        bool isWon = app.Shown() == "NextLevel", offersBulbs = level <= 7 || (ofWeek != 1 && ofWeek != 2);
        if (!isWon && offersBulbs) Watch();
        if (Stored::firstInterstitial.In(app.preferences) == 1 && !app.economy.DontShowAds())
            return Stored::firstInterstitial.Set(app.preferences, 0);        // that was enough between two levels
        if (isWon && (level < 1 || ofWeek != 0)) After(0.8f, [&app] { app.game.CheckProgressAndShowPopups(); });
    }

    Routine Watch() {
        constexpr int few = 49;
        const std::string key = "next_rewarded_offer_level";
        App& app = GetApp();
        while (app.game.Coins() > few) {
            co_await Wait(3);
            int due = app.preferences.Int(key, 7);
            if (app.game.CurrentLevel() < due || !GetScene().takesInput || !app.game.CanInterrupt()) continue;           // nor over the mark of a win
            app.preferences.Set(key, due + 7 + Random(6));
            if (!app.ads.IsRewardedReady()) continue;
            app.OpenPopup("RewardedOffer");
            co_return;
        }
    }
};
SCRIPT(OfferController);
