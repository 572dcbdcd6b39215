#pragma once
#include "engine/base/Waits.h"
#include "services/Ads.h"

// Stands in for the service: a card of the house with a short countdown.
class LocalAds : public Ads {
public:
    enum class Mode { Ready, Missing, Slow, Failing };
    static constexpr float slowness = 5;         // seconds until a slow one has loaded, and again until it shows

    LocalAds(Waits& waits, Mode mode);

    bool IsInterstitialReady() const override { return loaded; }
    bool IsRewardedReady() const override { return loaded; }
    void ShowInterstitial(Answer done) override { Ask(std::move(done)); }
    void ShowRewarded(const std::string&, Answer done) override { Ask(std::move(done)); }

    // How the game shows the card. When that is closed, it tells whether the countdown had ended.
    std::function<void(Answer closed)> showCard;

private:
    void Ask(Answer done);

    Waits& waits;
    const Mode mode;
    bool loaded = false, busy = false;
};
