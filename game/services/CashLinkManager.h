#pragma once
#include "game/services/CashLinkQa.h"
#include "game/services/CashLinkScheduler.h"
#include "services/CashRewards.h"

class Ads;
class Backend;
class GameManager;
struct GameValues;
class Outside;
class Sdk;

// Invites the player to link her account with the cash rewards, pays her for it once, and opens them for her.
class CashLinkManager {
public:
    using Opener = std::function<void(const char* popup, const std::string& placement, Action closed)>;
    CashLinkManager(Sdk&, Backend&, Ads&, CashRewards&, const GameValues&, Outside&, GameManager&, Opener open);

    enum class Entry { Hidden, Link, RewardProgression };
    Entry EvaluateEntry() const;                 // what there is for her on the start screen
    const CashLinkConfig& Config() const;
    int LinkReward() const;                      // the bulbs that linking still brings her
    void ValuesCame();                           // the operator's
    Signal<> eligibilityMaybeChanged;
    Signal<> linked;

    bool TryShowPopup(Action closed = [] {});    // unasked; false: this isn't the moment
    void ShowLinkPopup(const std::string& placement, Action closed = [] {});
    void OpenLink(const std::string& placement);
    void OpenRewardProgression(const std::string& placement);
    void CheckCompleted();                       // whether the firm has confirmed a link

    CashLinkQa qa;
    void SetConfigJsonOverride(const std::string& text);         // a blank one ends it

private:
    bool IsEligible() const;
    bool IsTheMoment() const;
    int ReachedLevel() const;
    bool Has(const char* flag) const;
    void Set(const char* flag);
    void Log(const char* event, const std::string& name = "", const std::string& value = "");

    void Initialise();
    std::string DeviceId();
    bool MayKnowHer() const;
    CashRewards::Status GetStatus() const;

    Sdk& sdk;
    Backend& backend;
    CashRewards& cashRewards;
    const GameValues& values;
    Outside& outside;
    GameManager& game;
    const Opener open;
    CashLinkScheduler scheduler;
    double sessionStart;
    bool interstitialJustShown = false;          // one interruption is enough
};
