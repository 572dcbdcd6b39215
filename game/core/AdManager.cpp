#include "game/core/AdManager.h"

#include "engine/base/Once.h"
#include "game/core/App.h"

static constexpr float patience = 90;        // seconds for an interstitial that never ends

bool AdManager::IsBreakDue() const {
    bool paused = app.clock.Seconds() - lastBreak < app.values.interstitialCap;
    return !app.economy.DontShowAds() && !paused && app.game.CurrentLevel() >= app.values.firstInterstitialShow
        && app.ads.IsInterstitialReady();
}

void AdManager::Break(Action then) {
    if (!IsBreakDue()) return then();
    Ads::Answer goOn = Once<bool>([this, go = app.IfStillHere(std::move(then))](bool) {
        lastBreak = app.clock.Seconds();
        go();
    });
    app.ads.ShowInterstitial(goOn);
    app.waits.Add(this, patience, [goOn] { goOn(false); });
}

void AdManager::Award(const Placement& placement, Action give, Ads::Answer told) {
    auto ended = [this, &placement, give = std::move(give), told = std::move(told)](bool earned) {
        if (earned) {
            give();
            LogReward(app.analytics, placement, app.game.CurrentLevel());
        }
        told(earned);
    };
    app.ads.ShowRewarded(placement.name, Once<bool>(std::move(ended)));
}

void AdManager::Award(const Placement& placement, int bulbs, Ads::Answer told) {
    Award(placement, [this, bulbs] {
        app.game.AddCoins(bulbs);
        app.audio.Play("getCouns");
    }, std::move(told));
}
