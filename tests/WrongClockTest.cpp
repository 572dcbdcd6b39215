/*
 * Checks that a clock which is wrong for a while neither takes away nor gives what depends on
 * dates. An Evening is one run of the game, and all of them share the fixture's clock and
 * preferences. A test plays under one time, moves the clock, starts again and looks at what the
 * new Evening makes of the stored dates. Expectations are measured from the right time.
 */
#include "engine/base/Archive.h"
#include "engine/base/Preferences.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "services/Analytics.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;
using enum LevelChallengeState;

// Everything in the game that waits for a date, from one start to the next.
struct Evening {
    // Members are made in the order of their declaration, not of this list: texts and values must
    // stand above strings and challenge, which use them.
    Evening(const Clock& clock, Preferences& preferences, Analytics& analytics, const char* language)
        : strings(texts, preferences, language), gifts(clock, preferences), economy(clock, preferences),
          weekly(clock, preferences, strings, analytics),
          challenge(clock, preferences, values, analytics, [] { return 8; }, [] { return 400; }) {
        challenge.CheckState();
    }
    // Starts what runs out or comes back: the VIP time, the wait for the next box and the
    // challenge.
    void Play() {
        economy.Grant(TempVIP);
        gifts.BoxOpened();
        challenge.AcceptChallenge();
    }

    const Archive texts{std::filesystem::canonical("/proc/self/exe").parent_path() / "texts.pack"};
    const GameValues values;
    Strings strings;
    Gifts gifts;
    Economy economy;
    Weekly weekly;
    LevelChallenge challenge;
};

class WrongClockTest : public testing::Test {
protected:
    // Whatever the last Evening held in memory is gone, so a new one knows just what the
    // preferences kept, as after a restart.
    std::unique_ptr<Evening> Start(const char* language = "en") {
        return std::make_unique<Evening>(clock, preferences, analytics, language);
    }
    // What has been won lasts as long as it should from now on, and what is due comes when it should.
    void ExpectTheUsual() {
        const WallTime start = clock.now;
        // Counted from now, in rising order, as the rows share their preferences. The odd 6
        // minutes leave room for a clock that was 5 minutes ahead: a challenge of 120 minutes
        // accepted then ends at 125 at the latest, and is looked at after 126.
        struct { WallTime::duration since; bool vip; LevelChallengeState challenge; bool gift, box; int today; } cases[] = {
            {0min, true, Active, false, false, 0},
            {9min, true, Active, false, false, 0},
            {16min, false, Active, false, false, 0},
            {126min, false, Failed, false, false, 0},
            {24h + 6min, false, Failed, true, true, 1},
            {48h + 6min, false, Failed, true, true, 2},
        };
        for (auto& [since, vip, challenge, gift, box, today] : cases) {
            clock.now = start + since;
            // Each row is a start of its own, so the answers come from what was stored.
            auto now = Start();
            EXPECT_EQ(now->economy.Has(TempVIP), vip) << since.count();
            EXPECT_EQ(now->challenge.State(), challenge) << since.count();
            EXPECT_EQ(now->gifts.DailyGiftReady(), gift) << since.count();
            EXPECT_EQ(now->gifts.CanOpenBox(), box) << since.count();
            EXPECT_EQ(now->weekly.GetCurrentWeek(), today) << since.count();
            EXPECT_LE(now->weekly.GetRemainingTime(), 24h) << since.count();
        }
    }

    FakeClock clock;
    // Must stay below clock, from which it is taken.
    const WallTime right = clock.now;
    Preferences preferences{""};
    TellTale tellTale{clock, ""};
    Waits waits;
    StandIns standIns{waits};
    LocalAnalytics analytics{standIns, tellTale};
};

TEST_F(WrongClockTest, AnEveningWithItCostsNothingAndGivesNothing) {
    // Ten years, a month and five minutes ahead, then 22 years behind.
    for (std::chrono::minutes wrong : std::initializer_list<std::chrono::minutes>{24h * 3650, 24h * 30, 5min, -24h * 365 * 22}) {
        SCOPED_TRACE(wrong.count());
        preferences = Preferences("");
        clock.now = right + wrong;
        // This Evening is gone at the end of the line, before the clock is put right.
        Start("hi")->Play();
        clock.now = right;
        ExpectTheUsual();
    }
}

TEST_F(WrongClockTest, AMomentInThePastCostsNothing) {
    // The comma makes the start come first, so that the date is read after it.
    const std::string day0 = (Start(), preferences.Text("weekly_first_game_open"));
    clock.now += 24h * 10;
    Start()->Play();
    clock.now -= 24h * 30;
    auto then = Start();
    EXPECT_EQ(then->weekly.GetCurrentWeek(), 0);
    EXPECT_TRUE(then->economy.Has(TempVIP));
    // Being 20 days before the first start shows day 0, but mustn't move the stored date, or day
    // 10 would be lost below.
    EXPECT_EQ(preferences.Text("weekly_first_game_open"), day0);
    clock.now += 24h * 30 + 5min;
    auto now = Start();
    EXPECT_EQ(now->weekly.GetCurrentWeek(), 10);
    EXPECT_TRUE(now->economy.Has(TempVIP));
    // The five minutes since Play are gone from the 120; the trip to the past took nothing.
    EXPECT_EQ(now->challenge.GetRemainingTime(), 115min);
}

// Whoever plays on in the past for more than a day has her own days back afterwards, and with them the levels that she hasn't missed.
// But a first start in the future isn't believed when its day comes.
TEST_F(WrongClockTest, DaysInThePastCostNoDailyLevel) {
    auto today = [this] { return Start()->weekly.GetCurrentWeek(); };
    auto playDays = [&](int count) {
        // Marks today's level as opened, then moves on a day, so the clock ends on the day after
        // the last one played.
        for (int day = 0; day < count; day++, clock.now += 24h) Start()->weekly.SetLevelOpened(today());
    };
    playDays(10);
    clock.now -= 24h * 200;
    playDays(2);
    clock.now += 24h * 200;
    // Ten days, then two in the past: back in the present the clock stands 12 days after the first
    // start.
    EXPECT_EQ(today(), 12);

    preferences = Preferences("");
    clock.now += 24h * 30;
    Start();
    clock.now -= 24h * 30;
    // Two days more than the false first start lay ahead. If that date were believed once it came,
    // today would be 2 and not 32.
    playDays(32);
    EXPECT_EQ(today(), 32);
}

// An empty battery: the computer starts in 2002, and finds the right time a little later.
TEST_F(WrongClockTest, WhatWasThereBeforeIsThereAfterwards) {
    Start()->Play();
    clock.now = right - 24h * 365 * 22;
    auto then = Start();
    EXPECT_FALSE(then->gifts.DailyGiftReady() || then->gifts.CanOpenBox());
    EXPECT_EQ(then->weekly.GetCurrentWeek(), 0);
    clock.now = right;
    ExpectTheUsual();
    // ExpectTheUsual has left the clock two days on, when the VIP time was long over. Going back
    // must not revive it.
    clock.now = right - 24h * 365 * 22;
    EXPECT_FALSE(Start()->economy.Has(TempVIP)) << "it had ended";
}
