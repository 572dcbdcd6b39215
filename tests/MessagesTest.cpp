/*
 * Runs whole games to check what is told to the outside: joining and leaving the operator's
 * messages, and faults of the game. A separate table checks which screens count as a tablet's.
 */
#include "engine/base/DeviceKind.h"
#include "engine/base/ErrorEar.h"
#include "engine/base/Files.h"
#include "game/GameManager.h"
#include "sdk/Sdk.h"
#include "services/TellTale.h"
#include "tests/TestFolder.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>

// Whatever the service answers, it is told once of each change.
TEST(MessagesTest, WhoLetsTheGameRemindHerHearsTheOperatorToo) {
    for (const char* manner : {"well", "late", "wrong", "silent", "twice"}) {
        SCOPED_TRACE(manner);
        TestGame game(std::string("messages=") + manner);
        std::string told;
        // One character stands for each change, so told is the whole history in order. A line with
        // this ending has at least 19 characters, so index 11 exists.
        game.app.tellTale.told.Add([&](const std::string& line) { if (line.ends_with("messages for \"main\"")) told += line[11]; });
        game.Run(40);
        EXPECT_EQ(told, "");
        game.app.game.OpenLevel(1);
        game.app.game.LevelPassed();
        game.Run(40);
        EXPECT_EQ(told, "j");
        game.app.Show("Settings");
        game.Run(1);
        game.Tap("notifications");
        game.Tap("notifications");
        EXPECT_EQ(told, "jlj");
    }
}

TEST(CrashReportsTest, AnErrorIsToldOnceWithoutSecretsAndOnlyIfSheAllowsIt) {
    TestFolder home;
    TestGame game("", home);
    for (int i = 0; i < 2; i++) LogFault(game.app.sdk.origin.DeviceId() + " fell over");
    LogError("a server is ill");                 // that is no fault of the game
    game.Run(1);
    game.app.preferences.Set("IABTCF_gdprApplies", 1);
    game.app.sdk.consent.Publish();
    LogFault("nobody's business");
    game.Run(1);
    // The first 20 characters are skipped, the rest is compared to the end of the file. So it also
    // proves that the repeated fault, the plain error and the fault after the change of consent
    // left nothing.
    EXPECT_EQ(ReadFile(home / "crashes.txt").substr(20), "... fell over\n");
}

TEST(DeviceKindTest, TabletsByTheirScreens) {
    // The diagonal alone doesn't decide: 1080 x 2340 at 380 measures 6.8 inches and is no tablet,
    // 1536 x 2048 at 390 measures 6.6 and is one. A density of 0 must give an answer too.
    struct { int width, height; float dotsPerInch; bool isTablet; } cases[] = {
        {1080, 1920, 400, false}, {1200, 1920, 320, true}, {1536, 2048, 390, true}, {1080, 2340, 380, false}, {1080, 1920, 0, true}};
    for (auto& [width, height, dotsPerInch, isTablet] : cases) EXPECT_EQ(IsTablet(width, height, dotsPerInch), isTablet) << width << ' ' << height;
}
