#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/LevelChallenge.h"
#include "sdk/Sdk.h"
#include "sdk/ads/AdRevenue.h"
#include "sdk/ads/Ads.h"
#include "services/TellTale.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>
#include <unistd.h>

// Where the player gets something for an advertisement, and how one comes there.
struct RewardButton {
    // The name is for the trace of a failure, the button is what gets tapped, and open brings a
    // new game to the place where it is.
    const char *name, *button;
    int bulbs;                                   // 0: something else, or not always the same
    std::function<void(App&)> open;
};
// The order matters in one place: the test of the late doubling takes the daily gift as
// buttons[3].
static const RewardButton buttons[] = {
    {"in a level", "ad", 25, [](App& app) { app.game.OpenLevel(4); }},
    {"after the shop", "watch", 25, [](App& app) { app.game.OpenLevel(4); app.OpenPopup("WatchAdPanel"); }},
    {"now and then", "watch", 40, [](App& app) { app.game.OpenLevel(4); app.OpenPopup("RewardedOffer"); }},
    {"daily gift", "ad", 40, [](App& app) { app.OpenPopup("DailyGiftPanel"); }},
    {"notification gift", "ad", 50, [](App& app) { app.OpenPopup("NotificationBulbGiftPanel"); }},
    {"bonus", "pack", 50, [](App& app) { app.Show("BonusScreen"); }},
    {"multiplier", "stop", 0, [](App& app) { app.Show("NextLevel"); }},
    {"wheel", "spin", 0, [](App& app) { app.Show("WheelScreen"); }},
    {"shop", "watch", 25, [](App& app) { app.Show("Shop"); }},
    {"missed day", "watch", 0, [](App& app) { app.Show("WeeklyLevels"); }},
    {"challenge", "doubleIt", 150, [](App& app) {
        // The popup is opened as if the challenge had just been won, without a challenge being
        // played.
        app.preferences.Set("level_challenge_state", int(LevelChallengeState::RewardEarned));
        app.OpenPopup("LevelChallengeSuccess");
    }},
};

class RewardsTest : public testing::Test {
protected:
    // The process id keeps test programs that run at the same time out of each other's files.
    const std::filesystem::path home = testing::TempDir() + "rewards" + std::to_string(getpid());
    std::optional<TestGame> game;

    void TearDown() override { Forget(); }
    // The game goes first, so that it can't write into the folder while or after it is removed.
    void Forget() {
        game.reset();
        std::filesystem::remove_all(home);
    }

    void Open(const RewardButton& button, const std::string& services) {
        // Every case starts with nothing stored, and so with 50 bulbs.
        Forget();
        game.emplace(services, home);
        game->PassDays(1);
        button.open(game->app);
        game->Run(1);
    }

    // All that the player would have if the game were killed now.
    std::string Owned() const {
        // Read from the file and not from the running game, so a reward that is in memory alone
        // doesn't count. Bulbs, perks and the opened weekly level go into one text: a change in
        // any of them shows, which the buttons without a fixed number of bulbs rely on.
        Preferences stored(home / "preferences.json");
        std::string owned = std::to_string(stored.Int("coins", 50));
        for (const Perk& perk : {TempVIP, Sale50, Sale20, Sale10}) owned += " " + stored.Text(perk.key);
        return owned + " " + std::to_string(stored.Int("weekly_level_opened_0"));
    }
};

TEST_F(RewardsTest, EachButtonGivesWhatWasEarnedWhateverTheNetworkDoes) {
    // The seconds decide whether the view was long enough: 5.2 earns the reward and 2 doesn't.
    // Where the advertisement is shown late, 12.2 are needed, 7 more. With silent rewards even a
    // full view earns nothing, since nobody tells the game of it.
    struct { const char* services; float watched; bool earned; } ways[] = {
        {"", 5.2f, true}, {"", 2, false}, {"ads=wrong", 2, false}, {"ads=silent", 2, false},
        {"ad-shows=wrong", 2, false}, {"ad-shows=late", 12.2f, true}, {"ad-shows=silent", 10, false}, {"ad-shows=twice", 5.2f, true},
        {"ad-rewards=late", 5.2f, true}, {"ad-rewards=silent", 5.2f, false}, {"ad-rewards=twice", 5.2f, true},
    };
    for (const RewardButton& button : buttons) {
        for (auto& [services, watched, earned] : ways) {
            SCOPED_TRACE(fmt::format("{}: {} {}", button.name, services, watched));
            Open(button, services);
            std::string before = Owned();
            if (!game->Seen(button.button)) continue;                        // nobody is offered what isn't there
            game->Tap(button.button);
            game->Run(watched);
            // The advertisement may have gone by itself or never have come, so it is closed only
            // if it is there. The wait after that lets late answers arrive before anything is
            // compared.
            if (game->app.layers.Find("HouseAd")) game->Tap("close");
            game->Run(StandIns::lateness);
            EXPECT_FALSE(game->app.layers.Find("HouseAd"));
            EXPECT_FALSE(game->app.ads.IsShowing());
            if (earned && button.bulbs) {
                // The exact sum is what notices a reward told twice: 25 bulbs must give 75, not
                // 100.
                EXPECT_EQ(game->app.game.Coins(), 50 + button.bulbs);
            }
            // Works both ways: what was earned must be on disk, and without a reward nothing may
            // have changed.
            EXPECT_EQ(Owned() != before, earned);
        }
    }
}

// The reward is told long after the advertisement was closed: before the player claims the gift without it, or after that.
TEST_F(RewardsTest, AGiftThatIsDoubledLateIsGivenOnce) {
    // With 0 the gift is claimed before the late reward is told, with the other value there was
    // time for the reward to come first. Both have to end at 90, the 50 of the start and the 40 of
    // the doubled gift.
    for (float patience : {0.f, StandIns::lateness}) {
        SCOPED_TRACE(patience);
        Open(buttons[3], "ad-rewards=late");
        game->Tap("ad");
        game->Run(5.2f);
        game->Tap("close");
        game->Run(0.5f + patience);
        // The panel may have closed already if the reward came first.
        if (game->Seen("claim")) game->Tap("claim");
        game->Run(StandIns::lateness);
        EXPECT_EQ(game->app.game.Coins(), 90);
        EXPECT_FALSE(game->app.layers.Find("DailyGiftPanel"));
    }
}

// The game is killed while the advertisement still covers it, after its reward or just before.
TEST_F(RewardsTest, AKillAfterTheViewTakesNothingAndGivesNothing) {
    for (const RewardButton& button : buttons) {
        for (bool isTold : {true, false}) {
            SCOPED_TRACE(fmt::format("{} {}", button.name, isTold));
            // Late rewards haven't been told after 5.2 seconds, which gives the case of a kill
            // just before the reward.
            Open(button, isTold ? "" : "ad-rewards=late");
            std::string before = Owned();
            game->Tap(button.button);
            game->Run(5.2f);
            ASSERT_TRUE(game->app.layers.Find("HouseAd"));
            // Taken while the advertisement is still open, so a reward that has been told must be
            // stored at once and not when the view is closed.
            std::string owned = Owned();
            EXPECT_EQ(owned != before, isTold);
            game.reset();
            game.emplace("", home);
            // Long enough for a late reward to turn up in the new run, where it must not be added.
            game->Run(StandIns::lateness + 1);
            EXPECT_EQ(Owned(), owned);
        }
    }
}

// Each who has a share in it learns once what an advertisement has earned.
TEST_F(RewardsTest, EarningsAreToldByTheirSource) {
    // A stored offer id adds the ad-revenue-cfg line. Without one, or for an uncounted source, the
    // earning is told just once, and for an app open advertisement not at all, even with an offer.
    struct { AdSource source; const char* offer; std::string expected; } cases[] = {
        {AdSources::networkRewarded, "", "an advertisement of admob_sdk has earned 0.5 EUR\n"},
        {AdSources::networkRewarded, "o1", "an advertisement of admob_sdk has earned 0.5 EUR\nad-revenue-cfg admob rewarded o1 0.5 EUR\n"},
        {AdSources::backfillInterstitial, "o1", "an advertisement of admob_sdk has earned 0.5 EUR\nad-revenue-cfg admobbackfill interstitial o1 0.5 EUR\n"},
        {Uncounted(AdSources::backfillInterstitial), "o1", "an advertisement of admob_sdk has earned 0.5 EUR\n"},
        {AdSources::mediatedBanner, "o1", "ad_impression ad_platform=AppLovin ad_source=Fox ad_unit_name=u ad_format=BANNER value=0.5 currency=USD\n"
                                          "ad-revenue-cfg max banner o1 0.5 EUR\n"},
        {AdSources::appOpen, "o1", ""},
    };
    for (auto& [source, offer, expected] : cases) {
        TestGame game;
        std::string told;
        game.app.tellTale.told.Add([&](const std::string& line) { told += line + '\n'; });
        game.app.preferences.Set("Adj_OfferId_Info", offer);
        // A quarter of a second past midnight shows how the time is written: 250 milliseconds
        // become ".25", without the zero at the end.
        game.clock.now = std::chrono::sys_days(std::chrono::year(2024) / 5 / 1) + std::chrono::milliseconds(250);
        // The lambda adds to the same text as the listener above, so the comparison also covers
        // the order in which the two are told.
        TellRevenue(game.app.sdk, source, {{source.format, "u"}, 0.5, "EUR", "Fox", "Precise", "r7"}, [&](auto& index, auto& event) {
            EXPECT_EQ(event["type"], "AD_REVENUE");
            EXPECT_EQ(event["time"], "2024-05-01T00:00:00.25Z");
            EXPECT_EQ(event["sdkRequestId"], "r7");
            told += fmt::format("{} {} {} {} {} {}\n", index, event["mediation"].template get<std::string>(), event["adType"].template get<std::string>(),
                                event["offerId"].template get<std::string>(), event["revenue"].template get<double>(),
                                event["currency"].template get<std::string>());
        });
        EXPECT_EQ(told, expected);
    }
}

TEST_F(RewardsTest, AMediationKeepsToThePlayersAnswer) {
    // The two answers differ in whether 1301 is listed after the tilde. That decides what the
    // mediation is told about suiting the player; an advertisement has to be loaded in both cases.
    for (const char* providers : {"1~1301", "1~"}) {
        FakeClock clock;
        App app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = {}, .silent = true, .ads = "mediated"}, clock);
        std::string told;
        app.tellTale.told.Add([&](const std::string& line) { told += line + '\n'; });
        app.preferences.Set("IABTCF_gdprApplies", 1);
        app.preferences.Set("IABTCF_PurposeConsents", "1");
        app.preferences.Set("IABTCF_AddtlConsent", providers);
        app.sdk.Start();
        // There are no frames here: start-up moves on as the waits are stepped, one second at a
        // time.
        for (int second = 0; second < 15; second++) app.waits.Step(1);
        // The std::string makes this a comparison of text; two plain pointers would be compared by
        // address.
        bool allowed = providers == std::string("1~1301");
        EXPECT_NE(told.find(fmt::format("advertisements may suit the player: {}\n", allowed)), told.npos) << told;
        EXPECT_TRUE(app.ads.IsLoaded(AdFormat::Rewarded));
    }
}

TEST_F(RewardsTest, ASecondUnitIsLoadedWhereTheOperatorWantsIt) {
    // By default a second unit is planned and the optimiser learns of the player. Switching off
    // the optimisation removes the unit but not the learning; switching off the whole removes
    // both.
    struct { const char *remote, *units; bool learns; } cases[] = {
        {"{}", "break second-break spare-break ", true},
        {R"({"rc_nefta_config_json": {"is_optimization_enabled": false}})", "break spare-break ", true},
        {R"({"rc_nefta_config_json": {"is_active": false}})", "break spare-break ", false}};
    for (auto& [remote, expected, learns] : cases) {
        // Has to be there before the App is made on this home, so that the start finds the
        // operator's values.
        ReplaceFile(home / "remote.json", remote);
        FakeClock clock;
        App app({.packs = std::filesystem::canonical("/proc/self/exe").parent_path(), .home = home, .silent = true, .ads = "optimised"}, clock);
        std::string told, units;
        app.tellTale.told.Add([&](const std::string& line) { told += line + '\n'; });
        app.preferences.Set("IABTCF_gdprApplies", 0);
        app.sdk.Start();
        for (int second = 0; second < 15; second++) app.waits.Step(1);
        // Joins the first unit of each interstitial supply in the order of the plan, so the test
        // also notices a second unit in the wrong place.
        for (const AdSupply& supply : app.ads.Plan())
            if (supply.source.format == AdFormat::Interstitial) units += supply.units[0] + ' ';
        EXPECT_EQ(units, expected);
        EXPECT_EQ(told.find("the optimiser may know the player: true\n") != told.npos, learns) << told;
    }
}
