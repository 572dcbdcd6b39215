#pragma once
#include "game/core/Placements.h"
#include "sdk/ads/AdBidding.h"
#include "sdk/ads/AdRevenue.h"
#include "sdk/ads/AppOpenAds.h"

class AdOptimiser;
class Audio;
class Economy;
class GameManager;
struct GameValues;
struct QaMessage;

// What the game does with advertisements: breaks between levels, and rewards for those that the player chose to watch.
class AdManager {
public:
    struct Services {
        AdNetwork& network;
        AdBids& bids;
        AdOptimiser& optimiser;
    };
    AdManager(Sdk&, const Services&, const AdPlan& plan, const GameValues&, GameManager&, Economy&, Audio&);

    // An interstitial, if one is due; then at any rate on.
    void Break(Action then);

    // Shows an advertisement and gives what its place gives. That is paid and stored before the screen is told,
    // and also when the screen has gone.
    void Award(const Placement&, Action give, Ads::Answer told);
    void Award(const Placement&, int bulbs, Ads::Answer told);

    bool HasBanners() const;                     // there may be one below the game
    bool HasFrames() const;                      // there may be some in scenes

    SendEvent tellServers = [](auto&, auto&) {};
    Signal<const QaMessage&> blocked;            // on this device the operator wants none of them

private:
    void Start();
    void Optimise();
    void AskForBids();
    bool IsWanted(AdFormat) const;
    bool MayLoad(const AdSupply&) const;
    bool MayShow(AdFormat) const;
    bool IsBlockedHere(const AdSupply&) const;
    void Earned(const AdSource&, const AdPayment&);
    void TellDevice();

    Sdk& sdk;
    const Services services;
    const AdPlan& plan;
    AdBidding bidding;
    const GameValues& values;
    GameManager& game;
    Economy& economy;
    Audio& audio;

public:
    Ads ads;
    AppOpenAds appOpenAds;
};
