#pragma once
#include "engine/base/Signal.h"

// Advertisements. Each answer comes exactly once, on the main thread.
class Ads {
public:
    using Answer = std::function<void(bool well)>;   // an interstitial was shown; a rewarded one was watched to its end

    virtual ~Ads() = default;
    virtual bool IsInterstitialReady() const = 0;
    virtual bool IsRewardedReady() const = 0;
    virtual void ShowInterstitial(Answer done) = 0;
    virtual void ShowRewarded(const std::string& placement, Answer done) = 0;
    Signal<> rewardedLoaded;
};
