/*
 * Plays levels, hints and gifts in a test game and checks, by the lines of the tell-tale, what
 * others learn of them. The fixture keeps the lines about achievements and the platform's games
 * service, and its tests look for one exact line among them. The statistics are also tried without
 * a game, with waits that are stepped by hand.
 */
#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "game/core/Gifts.h"
#include "game/services/PlayGamesStats.h"
#include "services/StandIns.h"
#include "services/TellTale.h"
#include "tests/TestFolder.h"
#include "tests/TestGame.h"

#include <algorithm>
#include <gtest/gtest.h>

class AchievementTest : public testing::Test {
protected:
    TestGame game;
    std::vector<std::string> told;

    void SetUp() override {
        game.app.tellTale.told.Add([this](const std::string& line) {
            if (line.starts_with("achievement ") || line.starts_with("the platform's games service learns of ")) told.push_back(line);
        });
    }
    // Exactly once: a line that was told twice counts as not told.
    bool WasTold(const std::string& line) const { return std::ranges::count(told, line) == 1; }
    void Pass(int from, int to) {
        for (int level = from; level <= to; level++) {
            game.app.game.OpenLevel(level);
            game.Run(0.1f);
            game.app.game.LevelPassed();
        }
    }
};

TEST_F(AchievementTest, LevelsHintsAndBulbsCount) {
    Pass(1, 4);
    EXPECT_TRUE(WasTold("achievement FirstStep 1"));
    game.app.game.OpenLevel(5);
    game.Run(1);
    game.Tap("hint");
    game.Back();
    game.Tap("hint");                            // the same one
    game.app.game.LevelPassed();
    EXPECT_TRUE(WasTold("achievement HintPlease 1"));
    EXPECT_FALSE(WasTold("achievement ThinkingMachine 1"));
    // With this one, five levels were passed without a hint: 1 to 4 and 6. Level 5 had one and
    // didn't bring the achievement.
    Pass(6, 6);
    EXPECT_TRUE(WasTold("achievement ThinkingMachine 1"));
    game.app.game.AddCoins(-20);
    game.app.game.AddCoins(30);
    EXPECT_TRUE(WasTold("achievement FillingTheWallet 80")) << "what is spent stays counted";
    Pass(100, 100);
    EXPECT_TRUE(WasTold("achievement GeniusLimit 1"));
}

TEST_F(AchievementTest, ThreeDaysInARow) {
    // Each claim moves the clock by so many days and names the streak that follows. The same day
    // leaves it at 2, and a skipped day begins it anew. A clock set back by a day leaves it at 2
    // as well, but that earlier day is now the last claim, so two days later the streak is 1.
    struct { int days, streak; } claims[] = {{0, 1}, {1, 2}, {0, 2}, {2, 1}, {1, 2}, {-1, 2}, {2, 1}, {1, 2}, {1, 3}};
    for (auto& [days, streak] : claims) {
        EXPECT_FALSE(WasTold("achievement LoyalPlayer 1"));
        game.clock.now += std::chrono::days(days);
        game.app.gifts.Taken(Gift::Daily);
        EXPECT_EQ(game.app.preferences.Int("ach_daily_streak"), streak);
    }
    EXPECT_TRUE(WasTold("achievement LoyalPlayer 1"));
}

TEST(PlayGamesStatsTest, HearsOnceWhatThePlatformAnswersTwice) {
    const TestFolder home;
    TestGame game("games=twice", home);
    std::string told = ReadFile(home / "told.txt"), line = "progressUpdate";
    // If the word isn't there at all, the search below begins at 0 and finds nothing either, so
    // this check is needed as well.
    size_t first = told.find(line);
    EXPECT_NE(first, told.npos);
    EXPECT_EQ(told.find(line, first + 1), told.npos) << told;
}

// What happens before the platform has answered waits for it, as far as it fits, and is told only to those who listen.
TEST(PlayGamesStatsTest, WaitsForTheSignIn) {
    // Of the 31 calls before the answer 20 are kept, the earliest ones: the start of the level and
    // 19 hints. With the completed level after the sign-in that makes 21.
    struct { Manner manner; size_t told; } cases[] = {{Manner::Well, 21}, {Manner::Wrong, 0}, {Manner::Silent, 0}};
    for (auto& [manner, expected] : cases) {
        FakeClock clock;
        Waits waits;
        StandIns standIns(waits);
        TellTale tellTale(clock, "");
        LocalGameServices service(standIns, tellTale);
        PlayGamesStats stats(service);
        std::vector<std::string> told;
        tellTale.told.Add([&](const std::string& line) { told.push_back(line); });
        standIns.manners["games"] = manner;
        service.SignIn([&](bool well) { stats.SignInFinished(well); });
        stats.LevelStarted(7, 50, 9);
        for (int n = 0; n < 30; n++) stats.HintUsed(7);
        waits.Step(1);
        stats.LevelCompleted(7, 3.14, 25);
        ASSERT_EQ(told.size(), expected);
        if (told.empty()) continue;
        EXPECT_EQ(told.front(), "the platform's games service learns of level_started level_no=7 bulb_balance=50");
        EXPECT_EQ(told.back(), "the platform's games service learns of level_completed level_no=7 duration=3.14 bulb_spent=25");
    }
}

TEST(AdjustEventTest, MilestonesNeedLevelsAndTime) {
    // Level 10 needs about a minute of play and level 20 about two, while level 11 brings none
    // after any of these times.
    struct { int reached; float seconds; bool told; } cases[] = {{10, 61, true}, {10, 58, false}, {11, 500, false}, {20, 121, true}};
    for (auto& [reached, seconds, isTold] : cases) {
        TestGame game;
        int milestones = 0;
        game.app.tellTale.told.Add([&](const std::string& line) { milestones += line.starts_with("milestone "); });
        game.app.preferences.Set("safe_reached_level", reached);
        game.app.game.played = seconds;
        // Level 3 lies below the level reached and must bring nothing; if it did, the first case
        // would count 2.
        for (int level : {3, reached}) {
            game.app.game.OpenLevel(level);
            game.app.game.LevelPassed();
        }
        EXPECT_EQ(milestones, isTold) << reached << " after " << seconds;
    }
}
