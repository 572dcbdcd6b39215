/*
 * Plays the daily levels and the level challenge through their screens, as a player would: by
 * taps, swipes and the back key on a whole TestGame, with days and hours passed by its clock. The
 * tests compare what is shown with the coins, the state of the challenge and the count of
 * refusals. PassLevel() expects an open level and ends on NextLevel, from where the caller goes
 * on; the challenge tests first need Begin(), which builds a game with a short challenge.
 */
#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "services/StandIns.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>
#include <unistd.h>

using namespace std::chrono_literals;
using enum LevelChallengeState;

static void PassLevel(TestGame& game) {
    game.Tap("answer");
    game.Run(2);
    if (game.app.layers.Find("HouseAd")) game.Tap("close");          // between two levels
    game.Run(1);
    EXPECT_EQ(game.app.Shown(), "NextLevel");
}

// Six seconds have to pass before the tap on close, so that the view counts as a whole one.
static void WatchToEnd(TestGame& game) {
    game.Run(6);
    game.Tap("close");
}

TEST(DailyLevelsTest, AWeek) {
    TestGame game;
    game.Tap("weekly", "1");
    game.Tap("day", "DAY 1");
    // Leaves the level unsolved; opening it a second time must still work and earn its coins.
    game.Tap("levels");
    game.Tap("day", "DAY 1");
    PassLevel(game);
    // The player starts with 50 coins and a daily level brings 20, so 70 here and 90 after DAY 6.
    EXPECT_EQ(game.app.game.Coins(), 70);
    game.Tap("next");
    EXPECT_EQ(game.app.Shown(), "StartScreen");       // nothing else waits today
    EXPECT_FALSE(game.Seen("weekly", "!"));
    game.PassDays(1);
    game.Run(2);
    EXPECT_TRUE(game.Seen("weekly", "2"));            // the countdown has ended under the player's eyes
    EXPECT_TRUE(game.Seen("weekly", "!"));

    // With the day passed above this makes DAY 7 today, so DAY 8 is still to come and DAY 6 lies
    // behind.
    game.PassDays(5);
    game.Tap("weekly");
    game.Tap("day", "DAY 8");
    game.Tap("day", "DAY 6");
    EXPECT_EQ(game.app.Shown(), "WeeklyLevels");      // one is locked, one was missed
    game.Tap("watch");
    WatchToEnd(game);
    game.Tap("day", "DAY 6");
    PassLevel(game);
    EXPECT_EQ(game.app.game.Coins(), 90);
    game.Tap("next");
    EXPECT_EQ(game.app.Shown(), "WeeklyLevels");      // there is more to play
    game.Tap("day", "DAY 6");
    PassLevel(game);
    EXPECT_EQ(game.app.game.Coins(), 90);             // a second pass earns nothing
    game.Tap("next");
    game.Tap("day", "DAY 7");
    PassLevel(game);
    game.Back();
    EXPECT_TRUE(game.Seen("weekly", "All solved for today!"));
    EXPECT_TRUE(game.Seen("weekly", "!"));            // others were missed
}

TEST(DailyLevelsTest, PagesTurnByArrowDotAndSwipe) {
    TestGame game;
    game.Tap("weekly");
    game.Tap("next");
    EXPECT_TRUE(game.Seen("day", "DAY 10"));
    // Eight swipes to the left go on from the second page; the missing next button shows that the
    // last page is reached.
    for (int page = 1; page < 9; page++) {
        game.Swipe({300, 0}, {-300, 0});
        EXPECT_EQ(game.app.Shown(), "WeeklyLevels");
    }
    EXPECT_TRUE(game.Seen("day", "DAY 45"));
    EXPECT_FALSE(game.Seen("next"));
    game.Tap("page");
    EXPECT_TRUE(game.Seen("day", "DAY 1"));
    game.Swipe({-300, 450}, {300, 450});              // there is no page before, and today's level wasn't tapped
    EXPECT_EQ(game.app.Shown(), "WeeklyLevels");
    game.Tap("day", "DAY 1");
    EXPECT_TRUE(game.Seen("answer"));
}

TEST(DailyLevelsTest, ALevelThatCantBeHadWaits) {
    TestGame game;
    game.app.scenes.Remove("Level299");
    game.Tap("weekly");
    // The first round tries today's level. PassDays(1) at its end turns that into a missed one, so
    // the second round can ask for it by watch.
    for (const char* button : {"day", "watch"}) {     // nor does anybody watch an advertisement for it
        game.Tap(button);
        EXPECT_TRUE(game.Seen("refresh"));
        game.Tap("close");
        game.Tap("close");
        game.PassDays(1);
        game.Tap("weekly");
        EXPECT_TRUE(game.Seen("watch"));
    }
}

// Two levels within two hours, from level 8.
class ChallengeScreensTest : public testing::Test {
protected:
    void Begin(const std::string& services = "") {
        // The old game goes before its folder is emptied, and remote.json must be there before the
        // new one starts and reads it.
        game.reset();
        std::filesystem::remove_all(home);
        // The 1000 keeps advertisements between levels away, since one of them would take the
        // moment in which the challenge is offered.
        ReplaceFile(home / "remote.json", R"({"level_challenge_level_count_android": 2, "show_interstitial_after_level_android": 1000})");
        game.emplace(services, home);
        App& app = game->app;
        game->Run(8);                            // the operator's values have come
        app.preferences.Set("lastUnlockedLevel", 8);
        // Opens the start screen again, now that the player has reached level 8, from which the
        // challenge is offered.
        app.game.OpenLevel(0);
        game->Run(1);
    }
    void Accept() {
        game->Tap("challenge", "NEW!");
        game->Tap("accept");
        EXPECT_EQ(State(), Active);
    }
    // Levels 8 and 9 are the two that the challenge asks for. The last second lets the reward
    // appear, which the callers tap next.
    void Win() {
        game->Tap("level", "LEVEL 8");
        PassLevel(*game);
        game->Tap("next");
        PassLevel(*game);
        EXPECT_EQ(State(), RewardEarned);
        game->Run(1);
    }
    LevelChallengeState State() { return game->app.challenge.State(); }
    int Coins() { return game->app.game.Coins(); }

    // The process number keeps tests that run at the same time out of each other's folder.
    const std::filesystem::path home = testing::TempDir() + "challenge" + std::to_string(getpid());
    std::optional<TestGame> game;

public:
    ~ChallengeScreensTest() override { std::filesystem::remove_all(home); }
};

TEST_F(ChallengeScreensTest, WonAndClaimed) {
    Begin();
    Accept();
    Win();
    game->Tap("claim", "x75");
    // 50 coins from the start and 75 of reward; the two levels themselves bring none.
    EXPECT_EQ(Coins(), 125);
    EXPECT_EQ(State(), RewardClaimed);
    game->Back();
    game->Back();
    game->app.game.OpenLevel(0);
    game->Run(1);
    EXPECT_FALSE(game->Seen("challenge"));
}

// The network tells of the whole view when the player has taken the plain reward, or has gone.
TEST_F(ChallengeScreensTest, TheRewardIsDoubledOnceHoweverLate) {
    // Who left without claiming has 50 coins and gets the whole 150 later. Who claimed has 125
    // already and gets just the other 75. Both end at 200.
    for (bool claims : {false, true}) {
        Begin("ad-rewards=late");
        Accept();
        Win();
        game->Tap("doubleIt", "x150");
        WatchToEnd(*game);
        if (claims) game->Tap("claim");
        else game->app.game.OpenLevel(0);
        game->Run(StandIns::lateness);
        EXPECT_EQ(Coins(), 200);
        EXPECT_EQ(State(), RewardClaimed);
        EXPECT_FALSE(game->Seen("claim"));
    }
}

TEST_F(ChallengeScreensTest, LeavingTheOfferIsOneRefusal) {
    // No button is called "the key", so the last round takes the branch with Back(). It presses
    // twice, a tenth of a second apart, and the second press must not count as another refusal.
    for (const char* way : {"close", "noThanks", "the key"}) {
        Begin();
        game->Tap("ready");
        PassLevel(*game);
        EXPECT_TRUE(game->Seen("accept"));            // unasked
        if (game->Seen(way)) game->Tap(way);
        else for (int i : {1, 2}) game->app.layers.Back(), game->Run(0.1f * float(i));
        game->Run(1);
        EXPECT_EQ(game->app.preferences.Int("level_challenge_rejectcnt"), 1) << way;
        game->Tap("next");
        PassLevel(*game);
        EXPECT_FALSE(game->Seen("accept"));
        game->app.game.OpenLevel(0);
        game->Run(1);
        Accept();                                     // the button still offers it
        // Closing the panel after accepting is no refusal and leaves the challenge running.
        game->Tap("close");
        EXPECT_EQ(State(), Active);
    }
}

TEST_F(ChallengeScreensTest, TheFirstAdvertisementIsEnoughForThatMoment) {
    Begin();
    // Lowered to 1, an advertisement follows the very first level, and the offer waits for the
    // next one.
    game->app.values.firstInterstitialShow.Read("1");
    game->Tap("ready");
    PassLevel(*game);
    EXPECT_FALSE(game->Seen("accept"));
    game->Tap("next");
    PassLevel(*game);
    EXPECT_TRUE(game->Seen("accept"));
}

TEST_F(ChallengeScreensTest, TimeRunsOut) {
    // Two hours are exactly the time of a challenge; the three seconds after them let the open
    // screen notice it.
    auto runOut = [&] {
        game->clock.now += 2h;
        game->Run(3);
    };
    Begin("ads=wrong");                             // so that each Next leads to a level
    game->Tap("challenge");
    runOut();                                         // an offer has no end
    game->Tap("accept");
    EXPECT_TRUE(game->Seen("level"));
    runOut();                                         // with the progress open
    // A challenge that was accepted and lost doesn't count as refused when its panel is closed.
    EXPECT_EQ(game->app.preferences.Int("level_challenge_rejectcnt"), 0);
    game->Tap("close");
    Accept();
    game->Tap("close");
    runOut();                                         // on the start screen
    // Another two hours pass over the news of the loss, and goOn must still be there.
    runOut();
    game->Tap("goOn");
    EXPECT_TRUE(game->Seen("answer"));

    game->app.game.OpenLevel(0);
    game->Run(1);
    Accept();
    game->Tap("level");
    runOut();                                         // within a level
    // One more level passed after the time is up doesn't save the challenge.
    PassLevel(*game);
    game->Tap("goOn");
    EXPECT_TRUE(game->Seen("answer"));

    game->app.game.OpenLevel(0);
    game->Run(1);
    Accept();
    game->Tap("level");
    PassLevel(*game);
    game->Tap("next");
    PassLevel(*game);
    game->Run(1);
    runOut();                                         // the reward waits
    game->Tap("claim");
    // The lost rounds before brought nothing, so this is again 50 + 75.
    EXPECT_EQ(Coins(), 125);
}
