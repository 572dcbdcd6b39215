#include "game/GameManager.h"
#include "game/screens/Screen.h"
#include "sdk/ads/Ads.h"

// Every few levels it offers more bulbs to a player who has some.
class OfferController : public Screen {
    void Start() override {
        int level = GetApp().game.CurrentLevel();
        bool rests = level > 7 && (level % 7 == 1 || level % 7 == 2);
        if (!rests) Watch();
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
