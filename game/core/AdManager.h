#pragma once
#include "game/core/Placements.h"
#include "sdk/ads/AdRevenue.h"
#include "sdk/ads/AppOpenAds.h"

class App;

// What the game does with advertisements: breaks between levels, and rewards for those that the player chose to watch.
class AdManager {
public:
    explicit AdManager(App& app);

    static Ads::Rules Rules(const App& app);
    static AppOpenAds::Rules AppOpenRules(const App& app);

    // An interstitial, if one is due; then at any rate on, unless the player has gone elsewhere meanwhile.
    void Break(Action then);

    // Shows an advertisement and gives what its place gives. That is paid and stored before the screen is told,
    // and also when the screen has gone.
    void Award(const Placement&, Action give, Ads::Answer told);
    void Award(const Placement&, int bulbs, Ads::Answer told);

    bool HasFrames() const;                      // there may be advertisements in scenes

    SendEvent tellServers = [](auto&, auto&) {};

private:
    void Earned(const AdSource&, const AdPayment&);
    void TellDevice();
    void ShowCard(Action watched, Action closed);
    void ShowBanner(bool shown);

    App& app;
};
