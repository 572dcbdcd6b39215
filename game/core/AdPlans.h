#pragma once
#include "sdk/ads/AdSupply.h"

// Where the game's advertisements come from; one of these plans is used. Whoever publishes the game puts its own units
// in place of the stand-in's.
namespace AdPlans {
using namespace AdSources;

inline const AdSupply welcome{appOpen, {"welcome"}}, frame{display, {"frame"}};

inline const std::vector<AdSupply> networkAlone = {
    {networkBanner, {"banner"}},
    {networkInterstitial, {"break"}},
    {backfillInterstitial, {"spare-break"}},
    {networkRewarded, {"reward"}},
    {backfillRewarded, {"spare-reward"}, 1},
    {backfillRewarded, {"last-reward"}, 2},
    welcome,
    frame};

inline const std::vector<AdSupply> mediationWithBackfill = {
    {mediatedBanner, {"banner"}},
    {backfillBanner, {"spare-banner"}},
    {waterfall, {"dear-break", "fair-break", "break"}},
    {backfillInterstitial, {"spare-break"}},
    {mediatedRewarded, {"reward"}},
    {backfillRewarded, {"spare-reward"}, 1},
    {backfillRewarded, {"last-reward"}, 2},
    welcome,
    frame};
}
