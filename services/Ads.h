#pragma once
#include "engine/base/Signal.h"

// Advertisements. Each answer comes exactly once, on the main thread.
class Ads {
public:
    virtual ~Ads() = default;
    virtual bool IsInterstitialReady() const = 0;
    virtual bool IsRewardedReady() const = 0;
    virtual void ShowInterstitial(std::function<void(bool shown)> done) = 0;
    virtual void ShowRewarded(const std::string& placement, std::function<void(bool earned)> done) = 0;
    Signal<> rewardedLoaded;
};
