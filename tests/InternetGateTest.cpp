/*
 * Runs the whole game with a made-up connection state and checks when the popup that asks for
 * internet blocks it, and that it leaves once it isn't needed.
 */
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>

class InternetGateTest : public testing::Test {
protected:
    bool IsBlocked() { return game.app.layers.Find("InternetCheckPopup"); }
    void Configure(const std::string& config) {
        game.app.values.isUserPropertySet.Read("true");          // so that no others are fetched meanwhile
        game.app.values.internetCheck.Read(config);
        // Called last, when both settings are already in place.
        game.app.game.levelUnlocked();
    }
    TestGame game;
};

TEST_F(InternetGateTest, NobodyNeedsAConnectionUnlessTheOperatorSaysSo) {
    // Only a real true turns the check on, though the key's case doesn't matter. Without a limit
    // given, level 10 is still free and 11 is not; with -5 even level 1 is blocked.
    struct { const char* config; int level; bool blocked; } cases[] = {
        {"", 500, false},
        {"nonsense", 500, false},
        {R"({"enabled": "yes"})", 500, false},
        {R"({"enabled": true})", 10, false},
        {R"({"enabled": true})", 11, true},
        {R"({"ENABLED": true, "offlineLevelLimit": -5, "checkIntervalSeconds": 0})", 1, true},
        {R"({"enabled": true, "offlineLevelLimit": 20, "verificationUrl": null})", 20, false},
    };
    game.app.outside.isOnline = [] { return false; };
    for (auto& [config, level, blocked] : cases) {
        game.app.preferences.Set("lastUnlockedLevel", level);
        Configure(config);
        game.Run(4);
        EXPECT_EQ(IsBlocked(), blocked) << config << " at " << level;
        // Takes the block away again, so that each row starts without one.
        Configure("");
        game.Run(1);
        EXPECT_FALSE(IsBlocked());
    }
}

TEST_F(InternetGateTest, TheGameGoesOnWithTheConnection) {
    bool online = true;
    game.app.outside.isOnline = [&] { return online; };
    game.app.preferences.Set("lastUnlockedLevel", 11);
    Configure(R"({"enabled": true})");
    game.Run(10);
    EXPECT_FALSE(IsBlocked());
    online = false;
    game.Run(4);
    EXPECT_TRUE(IsBlocked());
    // Neither going back nor another popup may get the player past the block.
    game.Back();
    EXPECT_TRUE(IsBlocked());
    game.app.Show("NextLevel");                  // it came while an advertisement was open before that
    game.Run(0.1f);
    EXPECT_TRUE(IsBlocked());
    // Still offline, so the button has to stay for another try.
    game.Tap("refresh");
    EXPECT_TRUE(game.Seen("refresh"));
    online = true;
    game.Tap("refresh");
    EXPECT_FALSE(IsBlocked());
}
