/*
 * Lets two simulated devices share one JSON document and checks how their progress is merged. Meet
 * captures a device's preferences, merges them with the cloud's copy and writes the result to
 * both, so a test is a series of changes to preferences and of meetings. What one device has done
 * reaches the other after both have met the cloud in that order, which is why several tests let
 * the phone, the tablet and the phone again meet it before they compare.
 */
#include "engine/base/Preferences.h"
#include "game/core/GameValues.h"
#include "game/services/ProgressSnapshot.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using Json = ProgressSnapshot::Json;

// A device of the player: its preferences, and how it meets the copy in the cloud.
struct PlayersDevice {
    explicit PlayersDevice(const std::string& name) { preferences.Set("progress_device", name); }

    Preferences preferences{""};
    GameValues values;
    bool joined = false;

    // A device that has stored no count has 50 bulbs, so Earn(100) on a new one leaves 150.
    int Coins() const { return preferences.Int("coins", 50); }
    void Earn(int bulbs) { preferences.Set("coins", Coins() + bulbs); }
    void Claim(const std::string& key, int bulbs) {
        preferences.Set(key, 1);
        Earn(bulbs);
    }
    // A null cloud is one that holds no copy yet. For any other, value() throws if Read refuses
    // the copy, so a test with doubtful copies has to ask Read first.
    void Meet(Json& cloud) {
        ProgressSnapshot local = ProgressSnapshot::CaptureLocal(preferences, values);
        ProgressSnapshot copy = cloud.is_null() ? ProgressSnapshot::nothing : ProgressSnapshot::Read(cloud, values).value();
        // The last argument differs between a device's first meeting and later ones. In
        // NobodyOwesBulbs the phone has 10 bulbs and the tablet 0 when they first meet; adding up
        // the changes would give 50 - 40 - 50 = -40, but the larger count, 10, is passed here and
        // is what the player keeps. Later meetings pass 0.
        local.Merge(copy, FakeClock().Now(), joined ? 0 : std::max(local.coinCount, copy.coinCount));
        joined = true;
        local.ApplyToLocal(preferences);
        // Going through text makes the next reader see what could really have travelled, not the
        // object that Write built.
        cloud = Json::parse(local.Write(FakeClock().Now(), "EN").dump());
    }
};

class ProgressSnapshotTest : public testing::Test {
protected:
    PlayersDevice phone{"phone"}, tablet{"tablet"};
    Json cloud;
};

TEST_F(ProgressSnapshotTest, BulbsOfTwoDevicesAddUpOnce) {
    phone.Earn(100);
    phone.Claim("facebookClaimed", 50);
    phone.Claim("weekly_level_completed_3", 20);
    tablet.Earn(30);
    tablet.Claim("facebookClaimed", 50);         // a second time, before she signed in there
    for (PlayersDevice* device : {&phone, &tablet}) {
        // Both devices claim this reward too, and the merge can learn its size, 75, from the
        // values read here.
        device->values.Read({{"cash_link_config", R"({"freecash": {"link_reward": 75}})"}}, device->preferences);
        device->Claim("korvo.cashLink.freecash.rewardGranted", 75);
    }
    phone.Meet(cloud);
    tablet.Meet(cloud);
    // The phone has 295 and the tablet 205. The 50 of the start, the 50 for Facebook and the 75
    // for the cash link are in both but count once: 295 + 205 - 175 = 325.
    EXPECT_EQ(tablet.Coins(), 50 + 100 + 50 + 20 + 30 + 75);
    struct { PlayersDevice& played; int earned, both; } evenings[] = {
        {phone, 20, 345}, {tablet, -100, 245}, {tablet, 0, 245}, {phone, -25, 220}, {phone, 40, 260}};
    // The phone met the cloud before the tablet did, so it has to meet it again to learn of the
    // 325 from which the table goes on: 345, 245, 245, 220, 260.
    phone.Meet(cloud);
    for (auto& [played, earned, both] : evenings) {
        played.Earn(earned);
        played.Meet(cloud);
        PlayersDevice& other = &played == &phone ? tablet : phone;
        other.Meet(cloud);
        EXPECT_EQ(phone.Coins(), both);
        EXPECT_EQ(tablet.Coins(), both);
    }
}

// An answer that never came: the copy was stored, and the device doesn't know it. Or it was stored over another's.
TEST_F(ProgressSnapshotTest, NoBulbComesOfALostAnswerOrAnOverwrittenCopy) {
    phone.Earn(100);
    phone.Meet(cloud);
    tablet.Meet(cloud);
    // The copy as it was before the phone's next 10 bulbs, with both devices at 150.
    Json old = cloud;
    phone.Earn(10);
    phone.Meet(cloud);
    // Meeting again with nothing earned in between stands for the repeat after a lost answer: the
    // 10 must not be added twice.
    phone.Meet(cloud);
    tablet.Earn(5);
    tablet.Meet(old);                            // it had read before the phone wrote
    // Now the cloud has lost the phone's 10, and the phone has to bring them back at its next
    // meeting: 50 + 100 + 10 + 5 = 165.
    cloud = old;
    for (PlayersDevice* device : {&phone, &tablet, &phone}) device->Meet(cloud);
    EXPECT_EQ(phone.Coins(), 165);
    EXPECT_EQ(tablet.Coins(), 165);
}

TEST_F(ProgressSnapshotTest, NobodyOwesBulbs) {
    phone.Earn(-40);
    tablet.Earn(-50);
    phone.Meet(cloud);
    tablet.Meet(cloud);
    EXPECT_EQ(tablet.Coins(), 10) << "signing in costs none";
    // Both spend the same 10 bulbs, 20 in all. The count stops at 0, and the 10 too many aren't
    // taken from later earnings: the next 20 give 20, not 10.
    phone.Earn(-10);
    tablet.Earn(-10);
    for (PlayersDevice* device : {&phone, &tablet, &phone}) device->Meet(cloud);
    EXPECT_EQ(phone.Coins(), 0);
    phone.Earn(20);
    phone.Meet(cloud);
    EXPECT_EQ(phone.Coins(), 20);
}

TEST_F(ProgressSnapshotTest, TheFurtherProgressStays) {
    const char* may = "-8584870186803541241";
    phone.preferences.Set("lastUnlockedLevel", 300);
    phone.preferences.Set("safe_reached_level", 20);
    phone.preferences.Set("weekly_first_game_open", may);
    phone.preferences.Set("level_challenge_state", 3);
    phone.preferences.Set("level_challenge_starttime", "2024-05-01T18:00:00+00:00");
    phone.preferences.Set("level_challenge_startlevel", 290);
    tablet.preferences.Set("lastUnlockedLevel", 21);
    tablet.preferences.Set("safe_reached_level", 21);
    // Taken as a number this is greater than the phone's, and the lower one has to stay.
    tablet.preferences.Set("weekly_first_game_open", "-8584870100000000000");
    tablet.preferences.Set("weekly_level_completed_0", 1);
    tablet.preferences.Set("level_challenge_state", 6);
    tablet.preferences.Set("level_challenge_starttime", "2024-05-01T17:00:00+00:00");
    tablet.preferences.Set("level_challenge_rewardtime", "2024-05-01T17:30:00+00:00");
    // The level values are compared one by one, so 300 comes from the phone and 21 from the
    // tablet. The challenge is taken as a whole from the device where it began later, 18:00
    // against 17:00, although the tablet's state, 6, is the higher number. The tablet's reward
    // time must go with the rest of its challenge.
    for (PlayersDevice* device : {&phone, &tablet, &phone}) device->Meet(cloud);
    for (PlayersDevice* device : {&phone, &tablet}) {
        const Preferences& kept = device->preferences;
        EXPECT_EQ(kept.Int("lastUnlockedLevel"), 300);
        EXPECT_EQ(kept.Int("safe_reached_level"), 21);
        EXPECT_EQ(kept.Int("weekly_level_completed_0"), 1);
        EXPECT_EQ(kept.Text("weekly_first_game_open"), may);
        EXPECT_EQ(kept.Int("level_challenge_state"), 3) << "the one that began last";
        EXPECT_EQ(kept.Int("level_challenge_startlevel"), 290);
        EXPECT_FALSE(kept.Has("level_challenge_rewardtime"));
    }
}

// What lies in the cloud can be an older game's, a newer one's, or nonsense.
TEST_F(ProgressSnapshotTest, EveryCopyIsReadOrLeftAlone) {
    const int kept = 150;
    // No coins means that Read must refuse the copy. Otherwise the device, with 150 bulbs and
    // level 5, keeps the better of each: 300 replaces 150, 20 doesn't, and 1e300 is cut to
    // 1'000'000'000. A reached level of 0 makes the 900 bulbs beside it count for nothing.
    struct { const char* copy; std::optional<int> coins; int level = 5; } cases[] = {
        {R"({"schemaVersion": 1, "coinCount": 300, "lastUnlockedLevel": 9, "reachedLevel": 8, "socialRewards": null})", 300, 9},
        {R"({"schemaVersion": 1, "coinCount": 20, "lastUnlockedLevel": 2, "reachedLevel": 2})", kept},
        {R"({"coinCount": -5, "lastUnlockedLevel": 1e300, "reachedLevel": 1})", kept, 1'000'000'000},
        {R"({"coinCount": "many", "reachedLevel": 1, "gameplayState": {"ints": [], "strings": {"weekly_first_game_open": "soon"}}, "bulbs": 7})", kept},
        {"{}", kept},
        {R"({"schemaVersion": 1, "coinCount": 900, "reachedLevel": 0})", kept},
        {R"({"schemaVersion": 2, "coinCount": 900, "reachedLevel": 9})", {}},
        {"[1]", {}},
        {"7", {}},
    };
    for (auto& [copy, coins, level] : cases) {
        SCOPED_TRACE(copy);
        PlayersDevice device("phone");
        device.Earn(100);
        device.preferences.Set("lastUnlockedLevel", 5);
        cloud = Json::parse(copy);
        EXPECT_EQ(ProgressSnapshot::Read(cloud, device.values).has_value(), coins.has_value());
        // Meet would throw on a copy that Read refuses.
        if (!coins) continue;
        device.Meet(cloud);
        EXPECT_EQ(device.Coins(), *coins);
        EXPECT_EQ(device.preferences.Int("lastUnlockedLevel"), level);
        // One copy holds "soon" for this key, which must not get into the preferences.
        EXPECT_FALSE(device.preferences.Has("weekly_first_game_open"));
    }
}

TEST_F(ProgressSnapshotTest, OlderGamesCanReadTheCopy) {
    phone.Claim("shareClaimed", 25);
    phone.preferences.Set("weekly_level_completed_7", 1);
    phone.preferences.Set("level_challenge_rejecttime", "2024-05-01T17:00:00+00:00");
    phone.Meet(cloud);
    // The rest is compared as text, so the order of the fields counts as well as their values. The
    // 75 are the 50 of the start and the 25 claimed above.
    cloud.erase("bulbs");
    EXPECT_EQ(cloud.dump(), R"({"schemaVersion":1,"savedAtUtc":"2024-05-01T00:00:00.0000000Z","coinCount":75,"lastUnlockedLevel":1,)"
                            R"("reachedLevel":1,"langAtCapture":"EN","socialRewards":{"facebook":false,"instagram":false,"twitter":false,)"
                            R"("tiktok":false,"share":true},"gameplayState":{"ints":{"weekly_level_completed_7":1},)"
                            R"("strings":{"level_challenge_rejecttime":"2024-05-01T17:00:00+00:00"}}})");
}
