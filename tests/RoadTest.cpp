/*
 * Plays the game through taps, keys and passing time, then checks which screen is shown, what the
 * player owns and what is on disk. The fixture keeps one folder per process in which game after
 * game can be launched, so a test can end a game and see what the next start makes of its
 * leftovers. Levels are named by their index in the level order, and index 0 is the start screen.
 * The tests of Outside near the end need no game and drive that class directly.
 */
#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/LevelOrder.h"
#include "game/core/Outside.h"
#include "game/levels/framework/LevelBase.h"
#include "services/TellTale.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>
#include <unistd.h>


// The folder outlives the game inside it. A test that launches twice sees the progress of the
// first game in the second, unless it calls Forget in between.
class RoadTest : public testing::Test {
protected:
    // The process id keeps test processes that run side by side apart. Tests in one process share
    // the path, which is why TearDown has to empty it.
    const std::filesystem::path home = testing::TempDir() + "road" + std::to_string(getpid());
    std::optional<TestGame> game;

    void TearDown() override { Forget(); }
    // Ends the game before its folder goes, so that no running game loses its files or writes new
    // ones afterwards.
    void Forget() {
        game.reset();
        std::filesystem::remove_all(home);
    }

    void Launch(const std::string& services = "") {
        game.reset();
        game.emplace(services, home);
    }
    // Starts from a fresh launch, so open popups and running advertisements are gone, while stored
    // coins and progress stay.
    void OpenLevel(int index, const std::string& services = "") {
        Launch(services);
        game->app.game.OpenLevel(index);
        game->Run(1);
    }

    // What a new start would find if the game were killed now.
    Preferences Stored() const { return Preferences(home / "preferences.json"); }
    const std::string& Shown() const { return game->app.Shown(); }
    // The number in a scene's name comes from the level order and needn't equal the index. It is
    // looked up in the running game, so Launch must come first.
    std::string Level(int index) const { return "Level" + std::to_string(game->app.order.Levels()[size_t(index)]); }
};

// A visit and an opening differ in what a win leaves behind. After the visit to level 3 the player
// moves on to 4, yet the last unlocked level stays 1. The road from the start screen therefore
// still leads through level 1, and winning that one raises the mark to 2.
TEST_F(RoadTest, WhoOnlyLooksAtALevelKeepsHerPlace) {
    Launch();
    game->app.game.VisitLevel(3);
    game->Run(1);
    game->Tap("answer");
    game->Run(2);
    game->Tap("next");
    EXPECT_EQ(Shown(), Level(4));
    EXPECT_EQ(game->app.game.LastUnlockedLevel(), 1);
    game->app.game.OpenLevel(0);
    game->Run(1);
    game->Tap("ready");
    game->Tap("answer");
    game->Run(2);
    EXPECT_EQ(Shown(), "NextLevel");
    EXPECT_EQ(game->app.game.LastUnlockedLevel(), 2);
}

TEST_F(RoadTest, FromTheSplashToTheSecondLevel) {
    Launch();
    game->app.Show("Splash");
    // The splash is still there after 3 seconds and gone after 4.
    game->Run(3);
    EXPECT_EQ(Shown(), "Splash");
    game->Run(1);
    EXPECT_EQ(Shown(), "StartScreen");
    game->Tap("ready");
    // A wrong answer doesn't end the level: two seconds later it is still level 1 that is shown.
    game->Tap("mistake");
    game->Run(2);
    EXPECT_EQ(Shown(), Level(1));
    game->Tap("answer");
    EXPECT_FALSE(game->Seen("skip"));            // nobody pays to skip what is won
    game->Run(2);
    EXPECT_EQ(Shown(), "NextLevel");
    game->Tap("next");
    EXPECT_EQ(Shown(), Level(2));
    // A second launch without opening a level, so both numbers can only come from the folder.
    Launch();
    EXPECT_EQ(game->app.game.LastUnlockedLevel(), 2);
    EXPECT_EQ(game->app.game.SafeReachedLevel(), 2);
}

TEST_F(RoadTest, TheStartHasItsAdvertisementHoweverTheSplashEnds) {
    for (bool escapes : {false, true}) {
        // Without this the second round would find the preferences of the first. The settings file
        // must then be in place before the launch, for the game to start with it.
        Forget();
        ReplaceFile(home / "remote.json", R"({"app_open_ad_active_android": true, "app_open_ad_onstart_active_android": true})");
        Launch();
        game->app.preferences.Set("safe_reached_level", 2);
        game->app.Show("Splash");
        game->Run(1);
        EXPECT_FALSE(game->app.layers.Find("HouseAd"));
        // Either the key cuts the splash short after 1 second, or it runs its full 4, 1 before and
        // 3 here.
        if (escapes) game->Back();
        else game->Run(3);
        EXPECT_EQ(Shown(), "StartScreen");
        EXPECT_TRUE(game->app.layers.Find("HouseAd"));
    }
}

TEST_F(RoadTest, EveryLossIsMarkedAndOpensTheLevelAgain) {
    OpenLevel(1);
    for (int expected : {1, 1}) {
        int marks = 0;
        // Found anew in each round, because the loss in the round before has opened the level
        // again. The second round shows that a reopened level still marks a loss once, not twice.
        game->app.layers.Find(Shown())->root.Get<LevelBase>()->marked.Add([&](bool) { marks++; });
        game->Tap("slip");
        game->Run(4);
        EXPECT_EQ(marks, expected);
        EXPECT_TRUE(game->Seen("slip")) << "it hasn't opened again";
        EXPECT_EQ(game->app.layers.Find(Shown())->root.Get<LevelBase>()->reading, 1);        // nobody waits for the question once more
    }
}

TEST_F(RoadTest, TheBackKeyMeansNothingThatIsAboutToBeCovered) {
    OpenLevel(3);
    // The test lets no time pass between the popup and the key. The key may then neither go back
    // to level 2 underneath nor close the popup.
    game->app.OpenPopup("ExitPopup");
    game->Back();
    EXPECT_EQ(Shown(), Level(3));
    EXPECT_TRUE(game->app.layers.Find("ExitPopup"));
}

TEST_F(RoadTest, TheOperatorLearnsOfEveryLevel) {
    Launch();
    game->Run(5);                                // until the start has been told
    std::vector<std::string> told;
    game->app.tellTale.told.Add([&](const std::string& line) {
        // Lines about the platform's games and achievements are left out, so that the comparison
        // below is about the level alone.
        if (!line.starts_with("the platform's games") && !line.starts_with("achievement")) told.push_back(line);
    });
    game->app.game.OpenLevel(5);
    game->Run(5);
    // Called directly, without the button and its price, so 50 bulbs are told at the start and at
    // the end. The 5 seconds run before it are the duration=5 in the expected lines.
    game->app.game.SkipLevel();
    std::vector<std::string> expected = {"the player joins the messages for \"main\"", "c_StartLevel_005",
                                         "c_start_level level=0005 bulb=50", "c_level_complete_5",
                                         "c_complete_level level=0005 duration=5 bulb=50", "Level_Completed_EN Level=5",
                                         "the social network learns of Level_Completed_005_EN: 1"};
    EXPECT_EQ(told, expected);
}

// Whenever the game is killed, the player has the bulbs or what they buy.
TEST_F(RoadTest, AHintIsPaidOnceAndNeverForNothing) {
    OpenLevel(6);
    // Reads the file, not the running game, so a moment in which just one of the two changes was
    // stored would fail. The hint costs 25: 50 without it, 25 with it. The default of 50 covers a
    // file that has no coins yet.
    game->afterFrame = [&] {
        Preferences stored = Stored();
        EXPECT_EQ(stored.Int("coins", 50), stored.Has("hint_already_opened_6") ? 25 : 50);
    };
    // The second round opens the hint that is already paid for, and the check above still demands
    // 25, not 0.
    for (int opened = 0; opened < 2; opened++) {
        game->Tap("hint");
        EXPECT_TRUE(Stored().Has("hint_already_opened_6"));
        EXPECT_TRUE(game->app.layers.IsCovered());
        game->Back();
    }
    game->Tap("skip");                           // for which 25 aren't enough
    EXPECT_EQ(Shown(), "Shop");
}

TEST_F(RoadTest, AHintCostsWhatItsButtonSays) {
    Launch();
    game->app.economy.Grant(Sale50);
    game->app.game.OpenLevel(6);
    game->Run(1);
    // Half of 25, rounded down, is 12, and 50 - 12 leaves 38. The day passes with the level
    // already open, and the charge must still match the button.
    game->PassDays(1);
    game->Tap("hint", "12");
    EXPECT_EQ(game->app.game.Coins(), 38);
}

TEST_F(RoadTest, WhoClosesTheGameLeavesItOnce) {
    for (bool isMinimised : {false, true}) {
        Launch();
        int left = 0;
        game->app.outside.left.Add([&] { left++; });
        // When minimised, hiding has already told that the player left, and Finish must not tell
        // it again. Otherwise Finish is the one to tell it.
        game->app.outside.SetHidden(isMinimised);
        game->app.Finish();
        EXPECT_EQ(left, 1);
    }
}

TEST_F(RoadTest, AKillCostsSecondsOfTheTimeOfPlay) {
    OpenLevel(1);
    int before = Stored().Int("KorvoTimer.SecondsPast");
    game->Run(60);
    // The game is still running when the file is read, as if it were killed now. Of 60 seconds
    // played, at most 5 may be missing.
    EXPECT_GE(Stored().Int("KorvoTimer.SecondsPast"), before + 55);
}

// One finger lets go of that button and another of the answer, in one frame.
TEST_F(RoadTest, NobodyPaysForWhatIsWon) {
    for (auto& [first, second] : std::vector<std::pair<const char*, const char*>>{
             {"skip", "answer"}, {"answer", "skip"}, {"hint", "answer"}, {"answer", "hint"}}) {
        SCOPED_TRACE(first);
        OpenLevel(3);
        // Both places are taken before the first press, since a press may change what can be seen.
        Vec2 places[] = {game->Seen(first)->Place(), game->Seen(second)->Place()};
        for (int finger : {0, 1}) game->app.pointers.Press(finger + 1, places[finger]);
        game->Run(0.1f);
        // No frame runs between the two releases, so the game gets both at once. Each pair comes
        // in both orders because the win must count whichever is handled first: no bulbs spent,
        // and the level not marked as skipped.
        for (int finger : {0, 1}) game->app.pointers.Release(finger + 1);
        game->Run(4);
        EXPECT_EQ(Shown(), "NextLevel");
        EXPECT_EQ(game->app.game.Coins(), 50);
        EXPECT_FALSE(game->app.game.IsLevelSkipped(3));
    }
}

TEST_F(RoadTest, NoOfferCoversAWin) {
    OpenLevel(7);
    // Level 7 is where an offer is due by default. The answer comes 2.5 seconds after the opening,
    // 1 in OpenLevel and 1.5 here, and from then on nothing may cover the level.
    game->Run(1.5f);
    game->Tap("answer");
    EXPECT_FALSE(game->app.layers.IsCovered());
}

TEST_F(RoadTest, ASkipIsPaidTogetherWithTheNextLevel) {
    OpenLevel(6);
    // The price of 50 and the unlocking of level 7 must reach the file together: 0 coins with
    // level 7, 50 before it.
    game->afterFrame = [&] {
        Preferences stored = Stored();
        EXPECT_EQ(stored.Int("coins", 50), stored.Int("lastUnlockedLevel") == 7 ? 0 : 50);
    };
    // The first tap only asks, and level 6 stays shown. The second, on the panel, pays and skips.
    game->Tap("skip");
    EXPECT_EQ(Shown(), Level(6));
    game->Tap("skip");
    EXPECT_EQ(Shown(), "NextLevel");
    EXPECT_TRUE(game->app.game.IsLevelSkipped(6));
}

TEST_F(RoadTest, TheBackKeyActsOnce) {
    Launch();
    // Taken before the loop, while a game is running to give the names.
    std::string sixth = Level(6), fifth = Level(5);
    // Each case gives the screen, the popup over it, the screen expected after the key and whether
    // something covers it then. Level 6 is opened first in each case, so NextLevel and Levels lead
    // back to it.
    struct { std::string shown, popup, expected; bool covered; } cases[] = {
        {"StartScreen", "", "StartScreen", true},            // asks whether to leave
        {"StartScreen", "ExitPopup", "StartScreen", false},
        {sixth, "ShowHintPanel", sixth, false},
        {sixth, "SkipLevelPanel", sixth, false},
        {sixth, "WatchAdPanel", sixth, false},
        {sixth, "", fifth, false},
        {"NextLevel", "", sixth, false},
        {"Levels", "", sixth, false},
        {"OtherGames", "", "Settings", false},
    };
    for (auto& [shown, popup, expected, covered] : cases) {
        SCOPED_TRACE(shown + " " + popup);
        OpenLevel(6);
        if (shown != sixth) game->app.Show(shown);
        game->Run(1);
        if (!popup.empty()) game->app.OpenPopup(popup);
        game->Run(1);
        // Two back keys with no time in between count as one: from level 6 to 5, not on to 4.
        game->app.layers.Back();
        game->Back();
        EXPECT_EQ(Shown(), expected);
        EXPECT_EQ(game->app.layers.IsCovered(), covered);
    }
}

// Whatever the advertisement after a level does, one success screen follows, at once when there is none.
TEST_F(RoadTest, ABreakEndsOnceAndNeverKeepsThePlayer) {
    // The seconds are the wait after the answer, and opens says whether an advertisement is there
    // by then. A late one has come within 10 seconds, a silent one is given up within 13, and the
    // other failures lead on within 3.
    struct { const char* services; float seconds; bool opens; } cases[] = {
        {"", 3, true}, {"ad-shows=twice", 3, true}, {"ads=wrong", 3, false}, {"ads=silent", 3, false}, {"ad-shows=wrong", 3, false},
        {"ad-shows=late", 10, true}, {"ad-shows=silent", 13, false},
    };
    for (auto& [services, seconds, opens] : cases) {
        SCOPED_TRACE(services);
        OpenLevel(6, services);
        game->Tap("answer");
        game->Run(seconds);
        EXPECT_EQ(Shown(), opens ? Level(6) : "NextLevel");
        if (opens) game->Tap("close");
        EXPECT_EQ(Shown(), "NextLevel");
        // An advertisement that turns up after it was given up would be found here.
        game->Run(10);
        EXPECT_FALSE(game->app.layers.Find("HouseAd") || game->app.layers.Find("AdComing"));
    }
}

TEST_F(RoadTest, NobodyIsCalledBackFromElsewhereAfterABreak) {
    OpenLevel(6);
    game->Tap("answer");
    game->Run(2);
    // Leaves while the advertisement is still open. Closing it afterwards must not fetch the
    // player back to the success screen of level 6.
    game->app.game.OpenLevel(0);
    game->Tap("close");
    EXPECT_EQ(Shown(), "StartScreen");
}

TEST_F(RoadTest, HastyFingersOpenOneLevel) {
    OpenLevel(4);
    game->app.Show("NextLevel");
    game->Run(1);
    for (int tap = 0; tap < 6; tap++) {
        // Pressed by place, not by name, since Next may be gone after the first tap. Six taps,
        // each a frame down and a frame up, must lead from level 4 to 5 and no further.
        game->app.pointers.Press(1, {0, -400});              // on Next
        game->Run(TestGame::frame);
        game->app.pointers.Release(1);
        game->Run(TestGame::frame);
    }
    EXPECT_EQ(game->app.game.CurrentLevel(), 5);
}

TEST_F(RoadTest, AGiftTakesNoClickThatWasMeantForWhatItCovers) {
    Launch();
    Scene& gift = game->app.OpenPopup("DailyGiftPanel");
    // The press comes 0.35 seconds after the panel opened and the release at 0.4, too early to
    // count. A second later the same button works.
    game->Run(0.35f);
    game->app.pointers.Press(1, gift.root.Find("ad")->Place());
    game->Run(0.05f);
    game->app.pointers.Release(1);
    game->Run(1);
    EXPECT_FALSE(game->app.layers.Find("HouseAd"));
    game->Tap("ad");
    EXPECT_TRUE(game->app.layers.Find("HouseAd"));
}

TEST_F(RoadTest, TwoFingersOpenOneGift) {
    OpenLevel(4);
    game->app.Show("Shop");
    game->Run(1);
    Vec2 box = game->Seen("box")->Middle();
    for (int finger : {1, 2}) game->app.pointers.Press(finger, box);
    game->Run(0.1f);
    for (int finger : {1, 2}) game->app.pointers.Release(finger);
    game->Run(1);
    // One close has to be enough. A second gift would still cover the shop.
    game->Tap("close");
    EXPECT_FALSE(game->app.layers.IsCovered());
}

TEST_F(RoadTest, ALevelThatIsNotPackedIsFetchedAndChecked) {
    // An empty text means that no file is served. The others are served but can't become a level,
    // except the first.
    struct { const char *name, *served; bool plays; } cases[] = {
        {"good", R"({"question": "?", "script": "EasyLevel", "pieces": {"answer": {"art": "cow"}, "mistake": {"art": "pig"}, "slip": {"art": "cat"}}})", true},
        {"missing", "", false},
        {"no scene", "<html>", false},
        {"an unknown script", R"({"script": "Level6000"})", false},
        {"no level", R"({"pieces": {}})", false},
    };
    for (auto& [name, served, plays] : cases) {
        SCOPED_TRACE(name);
        Forget();
        Launch();
        App& app = game->app;
        // Takes the level out of the packed scenes, so the game has to fetch it; the file in the
        // home folder is what it can get.
        app.scenes.Remove(Level(4));
        if (*served) ReplaceFile(home / (Level(4) + ".json"), served);
        app.game.OpenLevel(4);
        // Fetching takes real time, so a millisecond of sleep goes with each frame. The wait ends
        // with the level, with the refresh button of a failed fetch, or after 1000 tries.
        for (int tries = 0; tries < 1000 && Shown() != Level(4) && !game->Seen("refresh"); tries++) {
            usleep(1000);
            game->Run(TestGame::frame);
        }
        EXPECT_EQ(Shown(), plays ? Level(4) : "StartScreen");
        EXPECT_EQ(app.game.CurrentLevel(), plays ? 4 : 0);
        if (plays) continue;
        // After a failure the player is at index 0 and can still go on to level 1.
        game->Tap("close");
        game->Tap("ready");
        EXPECT_EQ(Shown(), Level(1));
    }
}

TEST(OutsideTest, OpensPagesAndMailsAndNothingElse) {
    Outside outside;
    std::vector<std::string> opened;
    // Collects the links instead of starting a program. Of the five below only the https one comes
    // through.
    outside.launch = [&](const std::string& link) { opened.push_back(link); };
    for (const char* link : {"https://zindle.example/a?b=c&d", "file:///etc/passwd", "-x", "http://zindle.example", "javascript:1"})
        outside.Open(link);
    // In the mail's fields, characters with a meaning in a link are escaped: & becomes %26 and #
    // becomes %23. The ü takes two bytes in UTF-8, hence %C3%BC.
    outside.Open(MailLink("help@zindle.example", "1 & 2", "a#b\nü"));
    std::vector<std::string> expected = {"https://zindle.example/a?b=c&d",
                                         "mailto:help@zindle.example?subject=1%20%26%202&body=a%23b%0A%C3%BC"};
    EXPECT_EQ(opened, expected);
}

TEST(OutsideTest, GivesTheAddressWhereNoProgramOpensIt) {
    const std::filesystem::path folder = testing::TempDir() + "openers" + std::to_string(getpid());
    // Takes the place of the system's opener. Its exit status is that of test: success for the
    // good address, failure for anything else.
    ReplaceFile(folder / "xdg-open", "#!/bin/sh\ntest $1 = https://zindle.example/good");
    permissions(folder / "xdg-open", std::filesystem::perms::owner_all);
    // Copied, because setenv may invalidate the pointer that getenv returned. The old value is put
    // back at the end for the tests that follow.
    const std::string path = std::getenv("PATH");
    setenv("PATH", (folder.string() + ':' + path).c_str(), 1);
    Outside outside;
    std::vector<std::string> told;
    outside.notOpened.Add([&] { told.push_back(outside.Address()); });
    // Patience is in tries of about a millisecond. Silence has to be waited out in full, so the
    // good link gets 300; the others stop at the first message. Where an address is given, as
    // "words" is, it is told instead of the link.
    struct { const char *link, *address; std::vector<std::string> told; int patience; } cases[] = {
        {"https://zindle.example/good", "", {}, 300},
        {"https://zindle.example/bad", "", {"https://zindle.example/bad"}, 10'000},
        {"mailto:?body=words", "words", {"words"}, 10'000},
    };
    for (auto& [link, address, expected, patience] : cases) {
        told.clear();
        outside.Open(link, address);
        for (int tries = 0; tries < patience && told.empty(); tries++) {
            usleep(1000);
            outside.Step();
        }
        EXPECT_EQ(told, expected);
    }
    setenv("PATH", path.c_str(), 1);
    std::filesystem::remove_all(folder);
}

TEST(OutsideTest, ThePlayerIsAwayWhenTheWindowIsHiddenOrALinkWasFollowed) {
    Outside outside;
    outside.launch = [](const std::string&) {};
    std::string told;
    outside.left.Add([&] { told += "left "; });
    outside.cameBack.Add([&] { told += "back "; });
    // The steps build on each other. Losing the focus alone isn't leaving; being hidden is, and so
    // is losing it after a link was opened. The last step shows that a link counts for one
    // absence: the next loss of focus tells nothing.
    struct { std::function<void()> happens; const char* expected; } steps[] = {
        {[&] { outside.SetHidden(false), outside.SetFocused(true); }, ""},       // the window opens
        {[&] { outside.SetFocused(false), outside.SetFocused(true); }, ""},
        {[&] { outside.SetFocused(false), outside.SetHidden(true); }, "left "},
        {[&] { outside.SetHidden(false), outside.SetFocused(true); }, "back "},
        {[&] { outside.Open("https://zindle.example"), outside.SetFocused(false); }, "left "},
        {[&] { outside.SetFocused(true), outside.SetFocused(false); }, "back "},
    };
    for (auto& [happens, expected] : steps) {
        told.clear();
        happens();
        EXPECT_EQ(told, expected);
    }
}

// Whoever taps anywhere at any time, in a game that others left anywhere, finds a way on.
TEST_F(RoadTest, RestlessHandsAreNeverStuck) {
    // Nothing is forgotten between evenings, so each begins with what the one before left. Eight
    // evenings go through the four kinds of services twice.
    for (int evening = 0; evening < 8; evening++) {
        SCOPED_TRACE(evening);
        Launch(std::array{"", "ads=wrong", "ad-shows=late", "ad-rewards=silent"}[size_t(evening % 4)]);
        App& app = game->app;
        app.outside.launch = [](const std::string&) {};
        // Seeded by the evening, so a failure can be repeated.
        Random hands(uint32_t(evening + 1));
        int errors = LoggedErrors();
        for (int i = 0; i < 200; i++) {
            if (hands.Below(20) == 0) app.layers.Back();
            // Now and then the clock jumps by up to 49 hours, which brings daily things due in the
            // middle of play.
            if (hands.Below(50) == 0) game->clock.now += std::chrono::hours(hands.Below(50));
            app.pointers.Press(1, {hands.Between(-400, 400), hands.Between(-711, 711)});
            game->Run(0.05f);
            app.pointers.Release(1);
            game->Run(hands.Between(0, 2));
        }
        game->Run(20);                           // no advertisement takes longer
        // Walks back to the start screen. Gifts don't close on the back key, so they are claimed
        // instead. Twenty steps must be enough.
        for (int i = 0; i < 20 && !game->Seen("ready"); i++) game->Seen("claim") ? game->Tap("claim") : game->Back();
        EXPECT_TRUE(game->Seen("ready")) << Shown();
        EXPECT_GE(app.game.Coins(), 0);
        EXPECT_EQ(LoggedErrors(), errors);
    }
}
