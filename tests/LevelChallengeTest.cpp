/*
 * Plays the level challenge through its states on a fake clock: offered, active, won or lost,
 * claimed, and offered again. Each step builds a fresh challenge object, so whatever a later step
 * finds must have come through the shared preferences. Tests move the clock and the level reached,
 * let CheckState() draw the consequences and ask another object for the outcome.
 */
#include "engine/base/Preferences.h"
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "services/Analytics.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;
using enum LevelChallengeState;

class LevelChallengeTest : public testing::Test {
protected:
    LevelChallengeTest() {
        analytics.SetConsent({.analyticsStorage = true});
        tellTale.told.Add([this](auto& line) { events.push_back(line); });
    }
    // As after a new start of the game: only the preferences know what was.
    LevelChallenge Challenge() {
        return {clock, preferences, values, analytics, [this] { return reached; }, [] { return 400; }};
    }
    LevelChallengeState Check() {
        Challenge().CheckState();
        return Challenge().State();
    }
    // Being void, it may use ASSERT_EQ, but a failed one leaves just this helper and the test goes
    // on.
    void Accept(int level) {
        reached = level;
        ASSERT_EQ(Check(), Ready);
        Challenge().AcceptChallenge();
    }

    FakeClock clock;
    Preferences preferences{""};
    GameValues values;
    TellTale tellTale{clock, ""};
    Waits waits;
    StandIns standIns{waits};
    LocalAnalytics analytics{standIns, tellTale};
    std::vector<std::string> events;
    int reached = 1;
};

TEST_F(LevelChallengeTest, OfferedWhereAWholeOneFits) {
    // A challenge spans 30 levels, as 12 to 42 shows below: from 369 it ends at 399, under the 400
    // the fixture gives, from 370 it would end at 400 and no longer fits.
    struct { int reached; LevelChallengeState state; } cases[] = {{7, NotReady}, {8, Ready}, {369, Ready}, {370, NotReady}};
    for (auto& each : cases) {
        preferences.Delete("level_challenge_state");
        reached = each.reached;
        EXPECT_EQ(Check(), each.state) << reached;
    }
    preferences.Set("level_challenge_state", int(Ready));            // and was never taken up
    EXPECT_EQ(Check(), NotReady);
    preferences.Set("level_challenge_state", 7);
    EXPECT_EQ(Challenge().State(), NotReady);
}

TEST_F(LevelChallengeTest, WonAndClaimedOnce) {
    Accept(12);
    clock.now += 119min;
    reached = 41;
    EXPECT_EQ(Check(), Active);
    EXPECT_EQ(Challenge().GetRemainingTime(), 1min);
    reached = 42;
    EXPECT_EQ(Check(), RewardEarned);
    // An earned reward doesn't run out, and the two hours until the next offer count from the
    // claim, not from the win.
    clock.now += 48h;
    EXPECT_EQ(Check(), RewardEarned);
    EXPECT_TRUE(Challenge().SetRewardClaimed());
    EXPECT_FALSE(Challenge().SetRewardClaimed());
    clock.now += 119min;
    EXPECT_EQ(Check(), RewardClaimed);
    clock.now += 1min;
    EXPECT_EQ(Check(), Ready);
    std::vector<std::string> expected = {
        "c_level_challenge_start", "c_level_challenge_started level=012", "c_level_challenge_completed"};
    EXPECT_EQ(events, expected);
}

TEST_F(LevelChallengeTest, LostWhenTheTimeIsUpAlone) {
    // A clock set back makes the passed time negative, which must not count as time up.
    for (auto [passed, state] : {std::pair(120min, Failed), {-5min, RewardEarned}}) {        // another device's clock
        Accept(12);
        clock.now += passed;
        reached = 42;
        EXPECT_EQ(Check(), state);
        // The cast gives both branches the type void.
        state == Failed ? Challenge().SetReadyAfterFail() : void(Challenge().SetRewardClaimed());
        clock.now += 120min;
        EXPECT_EQ(Check(), Ready);
    }
}

TEST_F(LevelChallengeTest, OfferedUnaskedTwiceAtMost) {
    reached = 8;
    for (int refusals = 0; refusals < 2; refusals++) {
        EXPECT_EQ(Check(), Ready);
        EXPECT_TRUE(Challenge().IsReady2ShowStartPopup());
        Challenge().RejectChallenge();
        EXPECT_EQ(Check(), Ready);
        EXPECT_FALSE(Challenge().IsReady2ShowStartPopup());
        clock.now += 120min;
    }
    EXPECT_FALSE(Challenge().IsReady2ShowStartPopup());
    // Taking up a challenge and losing it forgets the two refusals, so the popup may come unasked
    // again.
    Challenge().AcceptChallenge();
    Challenge().SetReadyAfterFail();
    EXPECT_TRUE(Challenge().IsReady2ShowStartPopup());
}

TEST_F(LevelChallengeTest, OtherLanguageWithFewerLevelsCountsNone) {
    Accept(100);
    reached = 40;
    // 40 - 100 would be -60 levels, but the count stops at 0.
    EXPECT_EQ(Challenge().GetFinishedLevelCount(), 0);
}
