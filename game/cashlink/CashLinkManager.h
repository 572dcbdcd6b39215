#pragma once
#include "game/cashlink/CashLinkScheduler.h"
#include "services/CashRewards.h"

class App;

// Invites the player to link her account with the cash rewards, pays her for it once, and opens them for her.
class CashLinkManager {
public:
    explicit CashLinkManager(App& app);

    enum class Entry { Hidden, Link, RewardProgression };
    Entry EvaluateEntry() const;                 // what there is for her on the start screen
    Signal<> eligibilityMaybeChanged;
    Signal<> linked;

    bool TryShowPopup(Action closed = [] {});    // unasked; false: this isn't the moment
    void MarkInterstitial() { interstitialJustShown = true; }    // one interruption is enough
    void ShowLinkPopup(const std::string& placement, Action closed = [] {});
    void OpenLink(const std::string& placement);
    void OpenRewardProgression(const std::string& placement);

private:
    bool IsEligible() const;
    bool IsTheMoment() const;
    int ReachedLevel() const;
    bool Has(const char* flag) const;
    void Set(const char* flag);
    void Log(const char* event, const std::string& name = "", const std::string& value = "") const;

    void Initialise();
    bool MayKnowHer() const;
    CashRewards::Status GetStatus() const;
    void CheckCompleted();

    App& app;
    CashLinkScheduler scheduler;
    double sessionStart;
    bool interstitialJustShown = false;
};
