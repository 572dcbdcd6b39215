#include "backend/Backend.h"
#include "backend/StandIn.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "game/GameManager.h"
#include "game/services/CashLinkManager.h"
#include "game/services/CashLinkScheduler.h"
#include "sdk/Sdk.h"
#include "services/CashRewards.h"
#include "services/TellTale.h"
#include "tests/TestFolder.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>

static CashLinkConfig Read(const std::string& text) {
    CashLinkConfig config;
    ReadRemote(text, config);
    return config;
}

TEST(CashLinkConfigTest, EachMemberThatMakesNoSenseHasItsDefault) {
    // A wrong member falls back alone, while a text that isn't one JSON object gives up
    // everything. Halves are rounded to the even number, so 12.5 gives 12 and 13.5 gives 14, and
    // 1e12 doesn't fit and gives 10. Names count by case. A priority list without freecash
    // switches it off, and the 3 in such a list is passed over.
    struct { const char* text; int startLevel, reward; bool active; } cases[] = {
        {"", 10, 0, false},
        {"[1]", 10, 0, false},
        {"{} {}", 10, 0, false},
        {R"({"freecash": {"active": true, "link_reward": 75}})", 10, 75, true},
        {R"({"common": {"start_level": 12.5}, "freecash": {"active": "yes", "link_reward": -50}})", 12, 0, false},
        {R"({"common": {"start_level": 13.5, "show_info_first": 0}, "freecash": {"active": true}})", 14, 0, true},
        {R"({"common": {"start_level": "12"}, "Freecash": {"active": true}})", 10, 0, false},
        {R"({"common": {"start_level": 1e12}, "freecash": 7})", 10, 0, false},
        {R"({"selection": {"priority": ["other"]}, "freecash": {"active": true}})", 10, 0, false},
        {R"({"selection": {"priority": ["other", 3, "freecash"]}, "freecash": {"active": true}})", 10, 0, true},
    };
    for (auto& [text, startLevel, reward, active] : cases) {
        CashLinkConfig config = Read(text);
        EXPECT_EQ(config.startLevel, startLevel) << text;
        EXPECT_EQ(config.linkReward, reward) << text;
        EXPECT_EQ(config.active, active) << text;
        EXPECT_TRUE(config.showInfoFirst) << text;
    }
}

// Sixty days of somebody who passes ten levels a day and is asked after each.
TEST(CashLinkSchedulerTest, ComesOnSomeDaysOnly) {
    // By default the first day has one show, day 3 has two, and so has each seventh day after it.
    // An interval of 0 ends it after the first. Where nine a day are allowed only four come in ten
    // levels, which fits a show at every third level: 0, 3, 6 and 9.
    struct { const char* common; std::map<int, int> shows; } cases[] = {
        {"{}", {{0, 1}, {3, 2}, {10, 2}, {17, 2}, {24, 2}, {31, 2}, {38, 2}, {45, 2}, {52, 2}, {59, 2}}},
        {R"({"reshow_interval_days": 0})", {{0, 1}}},
        {R"({"reshow_after_days": 20, "reshow_interval_days": 30, "daily_show_count": 9})", {{0, 1}, {20, 4}, {50, 4}}},
        {R"({"session_delay_minutes": 5})", {{0, 1}}},
    };
    for (auto& [common, expected] : cases) {
        Preferences preferences("");
        CashLinkScheduler scheduler(preferences);
        CashLinkConfig config = Read(fmt::format(R"({{"common": {}}})", common));
        std::map<int, int> shows;
        for (int level = 0; level < 600; level++) {
            // Ten levels make a day and each takes a minute: level 37 falls on day 3, seven
            // minutes in.
            WallTime now = FakeClock().now + std::chrono::hours(24 * (level / 10)) + std::chrono::minutes(level % 10);
            // Adding 10 begins at the default start level, so the very first call may show. The
            // 299 is one short of the seconds in five minutes, so with a session delay of 5
            // nothing follows the first show.
            if (!scheduler.ShouldAutoShow(config, now, level + 10, 299)) continue;
            scheduler.RecordShow(now, level + 10);
            shows[level / 10]++;
        }
        EXPECT_EQ(shows, expected) << common;
    }
}

class CashLinkTest : public testing::Test {
protected:
    // The document has to lie in the home folder before a game starts there. Start level 1 lets a
    // new player link at once.
    CashLinkTest() {
        ReplaceFile(home / "remote.json", R"({"cash_link_config": {"common": {"start_level": 1}, "freecash": {"active": true, "link_reward": 75}}})");
    }

    std::unique_ptr<TestGame> Start(const std::string& services = "") {
        auto game = std::make_unique<TestGame>(services, home, servers.Address());
        // Both games of a test add to the same counter, so it also catches a success told again
        // after a restart.
        game->app.tellTale.told.Add([this](const std::string& line) { successes += line.starts_with("c_cash_link_success"); });
        EXPECT_TRUE(game->Until([&] { return game->app.backend.IsAuthenticated(); }));
        game->Run(1);
        return game;
    }
    static void Link(TestGame& game) {
        game.Run(3);
        game.Tap(game.Seen("goOn") ? "goOn" : "button");     // it may have come by itself
        game.Run(2);
        game.Tap("link");
        game.Tap("choice");
    }

    const TestFolder home;
    StandIn servers{home / "servers"};
    int successes = 0;
};

// The firm may tell of it at once, late, twice, or only after the game was closed.
TEST_F(CashLinkTest, ALinkIsPaidOnceForEver) {
    for (const char* manner : {"well", "late", "twice", "wrong", "silent"}) {
        SCOPED_TRACE(manner);
        // Without its preferences the next game knows of no earlier link or payment, though the
        // folder stays the same.
        std::filesystem::remove(home / "preferences.json");
        successes = 0;
        auto game = Start(std::string("cash-rewards=") + manner);
        Link(*game);
        // In these two manners the 120 seconds below pass without a payment, and the 75 come after
        // the restart.
        bool isToldLater = manner == std::string("wrong") || manner == std::string("silent");
        game->Run(120);
        EXPECT_EQ(game->app.game.Coins(), isToldLater ? 50 : 125);

        // The old game has to be gone first. An assignment alone would build the new one while the
        // old still used the same folder.
        game.reset();
        game = Start();
        game->app.cashRewards.showPage = [](auto chosen) { chosen(true); };
        game->app.cashRewards.StartLinking();                // it was done then; the firm tells now
        game->Run(1);
        EXPECT_EQ(game->app.game.Coins(), 125);
        // Linking anew after Forget must not pay again: what was granted is remembered apart from
        // the link itself.
        game->app.cashRewards.Forget();
        game->app.cashRewards.StartLinking();
        game->Run(1);
        EXPECT_EQ(game->app.game.Coins(), 125);
        EXPECT_EQ(successes, 1);
    }
}

TEST_F(CashLinkTest, WhoWasLinkedElsewhereIsNotPaidHere) {
    auto game = Start();
    game->app.cashRewards.showPage = [](auto chosen) { chosen(true); };
    // This links without the invitation, so no reward was promised here. The coins stay at 50, and
    // the entry is hidden because there is nothing left to link.
    game->app.cashRewards.StartLinking();
    game->Run(1);
    EXPECT_EQ(game->app.game.Coins(), 50);
    EXPECT_EQ(game->app.cashLink.EvaluateEntry(), CashLinkManager::Entry::Hidden);
}

TEST_F(CashLinkTest, WhatWasPromisedIsPaidThoughTheCampaignIsOver) {
    auto game = Start("cash-rewards=silent");
    Link(*game);
    // The campaign is switched off twice, by the priority list and by active, but the document
    // still names the 75. That is all a promised reward needs.
    ReplaceFile(home / "remote.json", R"({"cash_link_config": {"selection": {"priority": ["other"]}, "freecash": {"active": false, "link_reward": 75}}})");
    game.reset();
    game = Start();
    game->app.cashRewards.showPage = [](auto chosen) { chosen(true); };
    game->app.cashRewards.StartLinking();                    // the firm tells only now
    game->Run(1);
    EXPECT_EQ(game->app.game.Coins(), 125);
}

TEST_F(CashLinkTest, WhatWasPromisedWaitsForADocumentThatTellsItsWorth) {
    const std::string whole = ReadFile(home / "remote.json");
    // The first document holds a text that is no JSON, the second is sound but has no freecash and
    // so no reward. In both the worth is unknown, and paying 0 would use up the promise.
    for (const char* damaged : {R"({"cash_link_config": "{"})", R"({"cash_link_config": {"common": {"start_level": 1}}})"}) {
        SCOPED_TRACE(damaged);
        std::filesystem::remove(home / "preferences.json");
        ReplaceFile(home / "remote.json", whole);
        // The firm's delay leaves time to put the damaged document in place before it tells of the
        // link.
        auto game = Start("cash-rewards=late");
        Link(*game);
        ReplaceFile(home / "remote.json", damaged);
        game->app.sdk.remote.Fetch();
        game->Run(120);
        EXPECT_EQ(game->app.game.Coins(), 50);
        ReplaceFile(home / "remote.json", whole);
        game->app.sdk.remote.Fetch();
        // The player does nothing more: the arrival of a whole document is enough to pay what was
        // waiting.
        game->Run(1);
        EXPECT_EQ(game->app.game.Coins(), 125);
    }
}

TEST_F(CashLinkTest, OnlyWhatWillBePaidIsPromised) {
    for (bool paid : {false, true}) {                        // on another device, with the same progress
        Preferences preferences(home / "preferences.json");
        preferences.Set("korvo.cashLink.freecash.rewardGranted", int(paid));
        preferences.Store();
        auto game = Start();
        Scene& invitation = game->app.OpenPopup("FreeCashLinkPopup");
        game->Run(3);
        EXPECT_EQ(invitation.root.Find("reward")->IsShown(), !paid);
    }
}

// Whoever has it is the player.
TEST_F(CashLinkTest, NobodyElseLearnsTheDevicesId) {
    auto game = Start();
    Link(*game);
    std::string told = ReadFile(home / "told.txt");
    // This makes sure that something was told at all, or the next check would pass on an empty
    // file.
    EXPECT_NE(told.find("the cash rewards know the player as "), told.npos);
    EXPECT_EQ(told.find(game->app.sdk.origin.DeviceId()), told.npos) << told;
}

TEST_F(CashLinkTest, TestersTryAConfigurationOfTheirOwn) {
    auto game = Start();
    CashLinkManager& cashLink = game->app.cashLink;
    // Blanks are no configuration but the end of the override. Read as a document they would give
    // an inactive link, so Entry::Link shows that the fetched document counts again.
    for (auto& [config, entry] : {std::pair(R"({"freecash": {"active": false}})", CashLinkManager::Entry::Hidden), {" ", CashLinkManager::Entry::Link}}) {
        cashLink.SetConfigJsonOverride(config);
        EXPECT_EQ(cashLink.EvaluateEntry(), entry) << config;
    }
    // The list keeps 30 events. The click of type 0 is pushed out by the last one, which leaves
    // type 1 in front.
    for (int i = 0; i < 31; i++) cashLink.OpenLink(std::to_string(i));
    EXPECT_EQ(cashLink.qa.lastEvents.size(), 30u);
    EXPECT_EQ(cashLink.qa.lastEvents.front(), "c_cash_link_click provider=freecash type=1");
}
