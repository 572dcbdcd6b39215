#pragma once
#include "engine/base/Routine.h"
#include "sdk/ads/AdStock.h"

// Shows advertisements where the game allows them. The player waits for none: what isn't there when it is due doesn't come.
class Ads : public RoutineOwner {
public:
    using Answer = std::function<void(bool well)>;

    // What the game allows, asked anew each time.
    struct Rules {
        AdStock::Allowed mayLoad = [](auto&) { return true; };
        std::function<bool(AdFormat)> mayShow = [](AdFormat) { return true; };
        std::function<int()> pause = [] { return 0; };       // seconds from one interstitial to the next
        std::function<bool()> hasConsent = [] { return true; };
    };
    Ads(AdNetwork& network, const Clock& clock, Waits& waits, std::vector<AdSupply> plan, Rules rules);
    void Start();                                // loads what it can
    void SetPlan(std::vector<AdSupply> other) { plan = std::move(other); }       // before that

    bool IsReady(AdFormat format) { return Hindrance(format).empty(); }
    bool IsLoaded(AdFormat format) { return FindReady(format); }
    bool IsRewardedReady() { return IsReady(AdFormat::Rewarded); }

    // Over: the player is back in the game, or an ad that hasn't come is no longer awaited. It went well if one was shown,
    // and if its reward was earned. That is given at once, and also when the network tells of it later.
    void Show(AdFormat, Action earned, Answer over);
    bool IsShowing() const { return isAsked || isCovered; }

    void UpdateBanner();                         // something has changed that decides on it
    bool Fill(Node& frame);                      // a piece of a scene, if there is one for it

    Signal<> rewardedLoaded, greetingLoaded, displayFailed;
    Signal<bool> awaited;                        // one needs so long to open that the player waits for it, or she no longer does
    Signal<const AdSource&, const AdPayment&> paid;          // one has earned something
    Signal<AdFormat> clicked;
    Signal<AdFormat, bool> covering;             // an advertisement opens over the game, or has gone

    // For a tester who reads along.
    Signal<const AdNews&> news;
    Signal<AdFormat, const std::string&> requested;          // and what hinders it, if anything does
    Signal<AdFormat, bool> ended;
    const std::vector<AdSupply>& Plan() const { return plan; }

private:
    std::string Hindrance(AdFormat);
    AdStock* FindReady(AdFormat, const AdStock* after = nullptr);
    bool IsSilent(const AdSource&) const;
    Routine Follow(AdFormat, Action earned, Answer over);
    Routine Cover(AdFormat);

    AdNetwork& network;
    const Clock& clock;
    Waits& waits;
    std::vector<AdSupply> plan;
    const Rules rules;
    std::vector<std::unique_ptr<AdStock>> stocks;            // those that are asked first come first
    struct Missing {
        std::shared_ptr<AdShow> show;
        double since;
    };
    std::map<std::pair<std::string, AdFormat>, Missing> missing;         // what each network has said nothing of
    bool isAsked = false, isCovered = false;     // for one; by one
    std::optional<double> lastBreak;             // the end of the last interstitial
};
