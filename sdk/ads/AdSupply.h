#pragma once
#include "services/AdNetwork.h"

#include <map>
#include <vector>

// How the sources of advertisements differ.
struct AdSource {
    AdFormat format;
    const char* network;                         // in the operator's lists of blocked devices
    const char* label;                           // in what our servers are told of its revenue; none: nothing
    float begins;                                // seconds after the start, so that not everything loads at once
    float longestRetry;                          // seconds: after each failure it waits twice as long, up to this
    size_t kept = 1;                             // as many are loaded in advance
    float slower = 0;                            // seconds: or it waits so much longer than before, with no end
    bool isCounted = true;                       // our servers learn what it earns
};

// The same source below a mediation that counts for itself.
constexpr AdSource Uncounted(AdSource source) {
    source.isCounted = false;
    return source;
}

namespace AdSources {
using enum AdFormat;
inline constexpr AdSource
    mediatedBanner      {Banner,       "applovin", "max",           0,  32},
    mediatedInterstitial{Interstitial, "applovin", "max",           3,  32},
    waterfall           {Interstitial, "applovin", "max",           0,  64},
    mediatedRewarded    {Rewarded,     "applovin", "max",           5,  32},
    networkBanner       {Banner,       "admob",    "admob",         0,  64},
    networkInterstitial {Interstitial, "admob",    "admob",         3,  32, 2},
    networkRewarded     {Rewarded,     "admob",    "admob",         5,  64, 3},
    backfillBanner      {Banner,       "admob",    "admobbackfill", 0,   2},
    backfillInterstitial{Interstitial, "admob",    "admobbackfill", 8,  32},
    backfillRewarded    {Rewarded,     "admob",    "admobbackfill", 18, 64},
    appOpen             {AppOpen,      "appopen",  nullptr,         0,  64},
    display             {Display,      "immersiveads", nullptr,     0,   0, 1, 5};
}

// A source, and what the game has there.
struct AdSupply {
    AdSource source;
    std::vector<std::string> units;              // the dearest first: the next is asked when one has nothing
    int index = 0;                               // in the operator's lists, where it has one
};

// Where a game's advertisements come from. A helper without the game's id there isn't used.
struct AdPlan {
    std::vector<AdSupply> supplies;
    std::string bids = {};                       // before places are loaded
    std::map<AdFormat, std::string> slots = {};
    std::string optimiser = {};                  // it chooses between the mediation's unit and a second one
    std::map<AdFormat, std::string> seconds = {};
};

// What has become of one advertisement, for a tester who reads along.
struct AdNews {
    const char* event;                           // LOADED, LOAD_FAILED, SHOWN, SHOW_FAILED or REVENUE
    const AdSupply& supply;
    std::string unit;
    double seconds = 0;                          // that it took to load
    AdPayment payment = {};
    AdReport report = {.well = true};
};
