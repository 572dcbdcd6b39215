/*
 * Checks prices, chances, reward logging, the route after a level and the gifts, on a clock that
 * moves only when a test adds to clock.now. Economy and Gifts are built on that clock and a
 * Preferences, and a second Gifts on the same Preferences plays the next start of the game. The
 * route tests need neither, because SuccessRoute counts its presses itself and a new one begins
 * again.
 */
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/Placements.h"
#include "game/core/Strings.h"
#include "game/core/SuccessRoute.h"
#include "game/core/Wheel.h"
#include "services/Analytics.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

class EconomyTest : public testing::Test {
protected:
    FakeClock clock;
    Preferences preferences{""};
    Economy economy{clock, preferences};
    Random random{1};
};

TEST_F(EconomyTest, PerksLowerPricesUntilTheyEnd) {
    // Each row grants its perk, checks the values and then waits. Sale50 still holds 30 + 10 = 40
    // minutes after its grant, so it runs on beneath TempVIP and shows again as 12 when that has
    // ended; at 60 minutes the hint is back at 25. Halves go down here: 22.5 costs 22 and 12.5
    // costs 12.
    struct { const Perk* won; int hint, skip, gift; bool noAds; std::chrono::minutes wait; } steps[] = {
        {nullptr, 25, 50, 20, false, 0min},
        {&Sale10, 22, 50, 20, false, 0min},
        {&Sale20, 20, 50, 20, false, 0min},
        {&Sale50, 12, 50, 20, false, 30min},
        {&TempVIP, 15, 25, 40, true, 10min},
        {nullptr, 12, 50, 20, false, 20min},
        {nullptr, 25, 50, 20, false, 0min},
    };
    int removed = 0;
    economy.adsRemoved.Add([&] { removed++; });
    for (auto& step : steps) {
        if (step.won) economy.Grant(*step.won);
        EXPECT_EQ(economy.HintCost(), step.hint);
        EXPECT_EQ(economy.SkipCost(), step.skip);
        EXPECT_EQ(economy.DailyGift(), step.gift);
        EXPECT_EQ(economy.DontShowAds(), step.noAds);
        clock.now += step.wait;
    }
    // Ads go off in the TempVIP row alone, so neither a sale nor the end of a perk may call this
    // again.
    EXPECT_EQ(removed, 1);
}

TEST_F(EconomyTest, ChanceKeepsItsWeights) {
    std::map<size_t, int> slots, rewards;
    EXPECT_EQ(economy.BonusReward(random), 50);
    for (int n = 0; n < 46'000; n++) {
        slots[DrawWheelSlot(random)]++;
        rewards[economy.BonusReward(random)]++;
    }
    for (size_t slot = 0; slot < wheelSlots.size(); slot++) {
        float expected = 10'000 * wheelSlots[slot].weight;
        // The square root of the expected count is close to its standard deviation, so four of
        // them are allowed: a slot of weight 1 may come 10'000 times, give or take 400.
        EXPECT_NEAR(slots[slot], expected, 4 * std::sqrt(expected)) << slot;
    }
    EXPECT_EQ(rewards.size(), 3u);
    // A share of 0.33 means 15'180 draws with a deviation of about 101, so 400 is again roughly
    // four deviations.
    EXPECT_NEAR(rewards[20], 0.33 * 46'000, 400);
    EXPECT_NEAR(rewards[30], 0.34 * 46'000, 400);
}

TEST_F(EconomyTest, RewardsAreLoggedWithTheirLevel) {
    TellTale tellTale(clock, "");
    Waits waits;
    StandIns standIns(waits);
    LocalAnalytics analytics(standIns, tellTale);
    analytics.SetConsent({.analyticsStorage = true});
    std::vector<std::string> lines;
    tellTale.told.Add([&](auto& line) { lines.push_back(line); });
    LogReward(analytics, Placements::Gameplay, 7);
    LogReward(analytics, Placements::ShopClose, 7);
    // Gameplay gives three lines, with the level padded to three digits, while ShopClose gives
    // just its own.
    std::vector<std::string> expected = {"c_Rewarded_Gameplay_Level007", "c_Rewarded_Gameplay", "c_Rewarded_Global", "c_Rewarded_ShopClose"};
    EXPECT_EQ(lines, expected);
}

TEST(SuccessRouteTest, EveryThirdNextOffersBulbs) {
    using enum NextRoute;
    SuccessRoute route;
    // The two weekly calls in each round must not count as presses, or the sequence would shift.
    // Offers come at presses 2, 5 and 8 and take turns: Wheel, Bonus, Wheel.
    for (NextRoute expected : {NextLevel, Wheel, NextLevel, NextLevel, Bonus, NextLevel, NextLevel, Wheel}) {
        EXPECT_EQ(route.Next({.afterWeekly = true, .unplayedWeekly = true, .adReady = true}), WeeklyLevels);
        EXPECT_EQ(route.Next({.afterWeekly = true, .rateLevel = true}), MainMenu);
        EXPECT_EQ(route.Next({.adReady = true, .wheelOffered = true}), expected);
    }
}

TEST(SuccessRouteTest, WhatIsMissingGivesWay) {
    using enum NextRoute;
    struct { SuccessRoute::Situation now; NextRoute second, fifth; } cases[] = {
        {{.adReady = true, .wheelOffered = false}, Bonus, Bonus},
        {{.adReady = false, .wheelOffered = true}, NextLevel, NextLevel},
        {{.rateLevel = true, .adReady = true, .wheelOffered = true}, RateLevel, RateLevel},
    };
    for (auto& [now, second, fifth] : cases) {
        SuccessRoute route;
        std::vector<NextRoute> taken;
        // Indexes 1 and 4 below are presses 2 and 5, the ones that make an offer.
        for (int press = 0; press < 5; press++) taken.push_back(route.Next(now));
        EXPECT_EQ(taken[1], second);
        EXPECT_EQ(taken[4], fifth);
    }
}

class GiftsTest : public testing::Test {
protected:
    FakeClock clock;
    Preferences preferences{""};
    Gifts gifts{clock, preferences};
};

TEST_F(GiftsTest, DailyGiftComesADayAfterTheLast) {
    EXPECT_EQ(gifts.Offer(Language::EN, true), Gift::None);
    clock.now += 24h + 1s;
    Gifts nextStart(clock, preferences);
    // A refused offer, for the flag or for the language, doesn't use the gift up: it is still
    // there two lines on.
    EXPECT_EQ(nextStart.Offer(Language::EN, false), Gift::None);
    EXPECT_EQ(nextStart.Offer(Language::CNT, true), Gift::None);
    EXPECT_EQ(nextStart.Offer(Language::EN, true), Gift::Daily);
    EXPECT_EQ(nextStart.Offer(Language::EN, true), Gift::Daily) << "it waits until it is taken";
    nextStart.Taken(Gift::Daily);
    EXPECT_EQ(nextStart.Offer(Language::EN, true), Gift::None);
}

TEST_F(GiftsTest, WhoeverStaysAwayFindsAGift) {
    // The starts span 355 hours together, but each comes 71 hours after the one before and begins
    // the wait anew. Only the last gap, 71 + 2 = 73 hours, is long enough.
    for (int start = 0; start < 5; start++) {
        Gifts nextStart(clock, preferences);
        EXPECT_FALSE(nextStart.NotificationGiftWaiting());
        clock.now += 71h;
    }
    clock.now += 2h;
    EXPECT_TRUE(Gifts(clock, preferences).NotificationGiftWaiting());
}

TEST_F(GiftsTest, NotificationGiftComesFirstAndPlansTheNext) {
    // After 73 hours both gifts are due. Taking the one by notification also puts off the daily
    // one, so the next offer is None.
    clock.now += 73h;
    EXPECT_EQ(gifts.Offer(Language::HU, true), Gift::Daily);      // no gift by notification there
    EXPECT_EQ(gifts.Offer(Language::EN, true), Gift::Notification);
    gifts.Taken(Gift::Notification);
    EXPECT_EQ(gifts.Offer(Language::EN, true), Gift::None);
    EXPECT_FALSE(gifts.NotificationGiftWaiting());
}

TEST_F(GiftsTest, BoxOpensOnceADay) {
    EXPECT_TRUE(gifts.CanOpenBox());
    gifts.BoxOpened();
    // Exactly 24 hours is still too early; the box needs more than that.
    clock.now += 24h;
    EXPECT_FALSE(gifts.CanOpenBox());
    clock.now += 1s;
    EXPECT_TRUE(gifts.CanOpenBox());
}
