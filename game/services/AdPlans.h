/*
 * Holds three plans for where advertisements come from and picks one by name. They range from the
 * network alone to mediation with bids or with an optimiser. AdManager keeps a reference to the
 * plan it gets, which these constants allow, and takes an empty optimiser as a sign to skip that
 * step.
 */
#pragma once
#include "sdk/ads/AdSupply.h"

// Where the game's advertisements come from; one of these plans is used. Whoever publishes the game puts its own units
// in place of the stand-in's.
namespace AdPlans {
using namespace AdSources;

// Shared by all three plans; AdManager::HasFrames also asks about frame directly.
inline const AdSupply welcome{appOpen, {"welcome"}}, frame{display, {"frame"}};

inline const AdPlan networkAlone{.supplies = {
    {networkBanner, {"banner"}},
    {networkInterstitial, {"break"}},
    {backfillInterstitial, {"spare-break"}},
    {networkRewarded, {"reward"}},
    {backfillRewarded, {"spare-reward"}, 1},
    {backfillRewarded, {"last-reward"}, 2},
    welcome,
    frame}};

// The numbers behind the rewarded backfills tell two supplies of one source apart, for example in
// the block lists.
inline const AdPlan mediationWithBackfill{.supplies = {
    {mediatedBanner, {"banner"}},
    {backfillBanner, {"spare-banner"}},
    {waterfall, {"dear-break", "fair-break", "break"}},
    {backfillInterstitial, {"spare-break"}},
    {mediatedRewarded, {"reward"}},
    {backfillRewarded, {"spare-reward"}, 1},
    {backfillRewarded, {"last-reward"}, 2},
    welcome,
    frame}, .bids = "zindle", .slots = {{Rewarded, "rewarded"}, {Banner, "banner"}, {Interstitial, "interstitial"}}};

inline const AdPlan optimisedMediation{.supplies = {
    {mediatedBanner, {"banner"}},
    {backfillBanner, {"spare-banner"}},
    {mediatedInterstitial, {"break"}},
    {backfillInterstitial, {"spare-break"}},
    {mediatedRewarded, {"reward"}},
    {backfillRewarded, {"spare-reward"}, 1},
    {backfillRewarded, {"last-reward"}, 2},
    welcome,
    frame}, .optimiser = "zindle", .seconds = {{Interstitial, "second-break"}, {Rewarded, "second-reward"}}};

// As the command line names them.
inline const AdPlan& Named(const std::string& name) {
    // An unknown or empty name gives networkAlone.
    return name == "mediated" ? mediationWithBackfill : name == "optimised" ? optimisedMediation : networkAlone;
}
}
