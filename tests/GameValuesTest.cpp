/*
 * Checks how operator settings become game values when they are missing, malformed or out of
 * range. ReadFrom writes them to a file, RemoteFetch gets them through a local service, and
 * GameValues reads what is active. One GameValues serves a whole test, so a later reading may
 * depend on an earlier one.
 */
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "game/core/GameValues.h"
#include "sdk/RemoteFetch.h"

#include <gtest/gtest.h>

class GameValuesTest : public testing::Test {
protected:
    const GameValues& ReadFrom(const std::string& json) {
        ReplaceFile(file, json);
        Fetch();
        return values;
    }
    // The answer comes by way of waits, so time has to pass between asking and reading.
    void Fetch() {
        remote.Fetch();
        waits.Step(1);
        values.Read(remote.Active(), preferences);
    }
    void TearDown() override { std::filesystem::remove(file); }

    // Declared ahead of the service, which is built from it.
    std::filesystem::path file = testing::TempDir() + "remote-values.json";
    Preferences preferences{""};
    Waits waits;
    StandIns standIns{waits};
    LocalRemoteConfig service{standIns, file};
    RemoteFetch remote{service, preferences};
    GameValues values;
};

TEST_F(GameValuesTest, DefaultsStandWithoutAFile) {
    Fetch();
    EXPECT_EQ(values.levelChallengeReward, 75);
    EXPECT_TRUE(values.rateLevelIndexes->empty());
}

TEST_F(GameValuesTest, NumbersAndSwitches) {
    // Numbers and switches count with or without quotes. What can't be used, such as 0, "12
    // levels", a number too big for an int or a broken file, gives the default 30 and not the 12
    // read before. The key for ios is ignored here.
    struct { const char* json; int levelCount; bool onNext; } cases[] = {
        {R"({"level_challenge_level_count_android": "12", "interstitial_on_next_btn_android": "Yes"})", 12, true},
        {R"({"level_challenge_level_count_android": 12, "interstitial_on_next_btn_android": true})", 12, true},
        {R"({"level_challenge_level_count_android": 0, "interstitial_on_next_btn_android": 2})", 30, false},
        {R"({"level_challenge_level_count_android": "12 levels", "interstitial_on_next_btn_android": ""})", 30, false},
        {R"({"level_challenge_level_count_android": 99999999999, "interstitial_on_next_btn_ios": true})", 30, false},
        {R"({"level_challenge_level_count_android": 12)", 30, false},
    };
    for (auto& [json, levelCount, onNext] : cases) {
        EXPECT_EQ(ReadFrom(json).levelChallengeLevelCnt, levelCount) << json;
        EXPECT_EQ(values.interstitialOnNextBtn, onNext) << json;
    }
}

TEST_F(GameValuesTest, Lists) {
    // An entry that is no number becomes 0 and keeps its place.
    EXPECT_EQ(*ReadFrom(R"({"rate_level_indexes_android": "4,x,35"})").rateLevelIndexes, (std::vector{4, 0, 35}));

    using Amounts = std::array<int, 4>;
    // Four amounts are needed: a fifth is dropped, but a short list, a negative amount or a string
    // brings back all four defaults.
    struct { std::string list; Amounts amounts; } cases[] = {
        {"[10,15,20,50,90]", {10, 15, 20, 50}},
        {"[10,15,20]", {20, 25, 30, 40}},
        {"[10,15,20,-50]", {20, 25, 30, 40}},
        {"\"10,15,20,50\"", {20, 25, 30, 40}},
        {"\"\"", {20, 25, 30, 40}},
    };
    for (auto& [list, amounts] : cases) {
        EXPECT_EQ(*ReadFrom(R"({"rewarded_multiplier_values_android": )" + list + "}").rewardedMultiplierValues, amounts) << list;
    }
}

TEST_F(GameValuesTest, SignInSettingsFallBackToTheLastGoodOnes) {
    EXPECT_TRUE(ReadFrom(R"({"social_login_config": "no JSON"})").socialLogin->google);

    // Fields are judged one by one: null leaves enabled at true, 0 is raised to level 1 and -4 to
    // a cap of 0.
    SocialLogin login = ReadFrom(R"({"social_login_config":
        {"google": false, "enabled": null, "promoFirstLevel": 0, "promoDailyCap": -4}})").socialLogin;
    EXPECT_TRUE(login.enabled);
    EXPECT_FALSE(login.google);
    EXPECT_EQ(login.promoFirstLevel, 1);
    EXPECT_EQ(login.promoDailyCap, 0);

    // "maybe" keeps the false read just before, whereas a file without the setting brings back the
    // default true.
    EXPECT_FALSE(ReadFrom(R"({"social_login_config": {"google": "maybe"}})").socialLogin->google);
    EXPECT_TRUE(ReadFrom("{}").socialLogin->google);
}

TEST_F(GameValuesTest, TheLastOnesHoldUntilNewOnesHaveCome) {
    ReadFrom(R"({"level_challenge_reward_android": 80})");
    RemoteFetch next(service, preferences);
    EXPECT_TRUE(next.HasCached());
    for (Manner manner : {Manner::Silent, Manner::Wrong, Manner::Late, Manner::Twice}) {
        standIns.manners["remote-values"] = manner;
        int ended = 0;
        auto connection = next.fetched.Add([&](bool) { ended++; });
        next.Fetch();
        EXPECT_EQ(next.Active().at("level_challenge_reward_android"), "80");
        waits.Step(1);
        // With the second above this makes 61 seconds, enough for the silent service to be given
        // up. However it behaves, fetched is called exactly once.
        for (int seconds = 0; seconds < 60; seconds += 10) waits.Step(10);
        EXPECT_EQ(ended, 1);
        // The handler refers to this round's ended, so it has to go before the round does.
        next.fetched.Remove(connection);
    }
}

TEST_F(GameValuesTest, OnlySafeLinksReplaceTheOwnOnes) {
    SocialMediaUrls own = values.socialMediaUrls;
    SocialMediaUrls urls = ReadFrom(R"({"social_media_urls": {"facebook": {"app": "", "web": "https://a.example"},
        "youtube": {"web": "file:///etc/passwd"}, "tiktok": "?"}})").socialMediaUrls;
    // An empty app link gives way to the web one. The other three keep their own: a file address,
    // a text in place of an object, and no entry at all.
    EXPECT_EQ(urls["facebook"], "https://a.example");
    EXPECT_EQ(urls["youtube"], own["youtube"]);
    EXPECT_EQ(urls["tiktok"], own["tiktok"]);
    EXPECT_EQ(urls["instagram"], own["instagram"]);
}
