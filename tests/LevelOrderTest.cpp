/*
 * Checks which order of levels counts, the packed one or a remote one, and that the choice
 * outlives a restart. Start() plays a new launch: it writes the pack anew and rebuilds the
 * objects, while the preferences and the folder stay. TryPersistRemote() offers a remote order,
 * TryLockSource() then settles the source for good, and Levels() shows the result merged with the
 * levels of the pack.
 */
#include "engine/base/Archive.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "game/core/LevelOrder.h"
#include "game/core/Strings.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>
#include <optional>

using nlohmann::json;
using Order = std::vector<int>;

class LevelOrderTest : public testing::Test {
protected:
    void SetUp() override { Start(); }

    void Start(const std::string& english = "[0,1,3,4,9999]") {
        std::map<std::string, std::string> entries;
        for (std::string code : languageCodes) {
            entries["strings_" + code + ".json"] = "{}";
            entries["levels_" + code + ".json"] = code == "en" ? english : "[0,1,9999]";
        }
        Archive::Write(folder / "texts.pack", entries);
        // The old order was built on the Archive and Strings that are replaced next, so it has to
        // go first.
        order.reset();
        packed.emplace(folder / "texts.pack");
        strings.emplace(*packed, preferences, "en");
        order.emplace(*packed, preferences, *strings, folder);
    }

    // Declared first, since remoteFile is built from it.
    const TestFolder folder;
    const std::filesystem::path remoteFile = folder / "remote_levels_en.json";
    Preferences preferences{""};
    std::optional<Archive> packed;
    std::optional<Strings> strings;
    std::optional<LevelOrder> order;
};

TEST_F(LevelOrderTest, RemoteOrderCountsFromTheFirstPassOn) {
    // In the second case 5 is dropped, which leaves 0, 1, 3, and the 4 that the remote order lacks
    // goes in before the end mark. In the third the end mark 999 becomes 9999.
    struct { const char* remote; Order levels; } cases[] = {
        {"[0,1,4,3,9999]", {0, 1, 4, 3, 9999}},
        {"[0,1,5,3,9999]", {0, 1, 3, 4, 9999}},       // 5 is unknown here, 4 is new
        {"[0,1,4,3,999]", {0, 1, 4, 3, 9999}},        // the former end
    };
    for (auto& [remote, levels] : cases) {
        // Both traces of the last case must go, because a source once locked and a file once
        // stored aren't replaced.
        preferences.Delete("level_order_source_en");
        std::filesystem::remove(remoteFile);
        Start();
        order->TryPersistRemote(remote);
        EXPECT_EQ(order->Levels(), Order({0, 1, 3, 4, 9999}));
        order->TryLockSource(2);
        EXPECT_EQ(order->Levels(), levels) << remote;
        Start();
        EXPECT_EQ(order->Levels(), levels) << remote;
    }
    EXPECT_EQ(preferences.Text("level_order_source_en"), "remote");
}

TEST_F(LevelOrderTest, BadRemoteOrderLeavesNoTrace) {
    // Refused are texts that don't parse, other things than arrays, entries that aren't whole
    // numbers, orders that don't begin with 0, 1 or lack the end mark, and a level named twice.
    for (const char* remote : {"", "[", "{}", "[]", "null", "[0]", "[0,\"1\",9999]", "[0,1,1e300,9999]",
                               "[0,2,1,9999]", "[1,0,9999]", "[0,1,3,4]", "[0,1,3,3,9999]"}) {
        order->TryPersistRemote(remote);
        EXPECT_FALSE(std::filesystem::exists(remoteFile)) << remote;
    }
    order->TryLockSource(2);
    EXPECT_EQ(preferences.Text("level_order_source_en"), "local");
}

TEST_F(LevelOrderTest, ChoiceIsMadeOnce) {
    order->TryPersistRemote("[0,1,4,3,9999]");
    order->TryPersistRemote("[0,1,3,4,9999]");
    EXPECT_EQ(ReadFile(remoteFile), "[0,1,4,3,9999]");

    Start();
    // The file from before the restart is still in the folder, and yet a lock that comes before
    // this launch's offer settles on the packed order; the later offer and lock change nothing.
    order->TryLockSource(2);       // before the remote configuration has come
    order->TryPersistRemote("[0,1,4,3,9999]");
    order->TryLockSource(2);
    EXPECT_EQ(preferences.Text("level_order_source_en"), "local");
    EXPECT_EQ(order->Levels(), Order({0, 1, 3, 4, 9999}));
}

TEST_F(LevelOrderTest, WhoComesFromAnotherDeviceKeepsThePlacesOfHerLevels) {
    order->TryPersistRemote("[0,1,4,3,9999]");
    // With 3 instead of 2 the first lock chooses the packed order, although a good remote one is
    // stored, and the second lock comes too late.
    order->TryLockSource(3);
    order->TryLockSource(2);
    EXPECT_EQ(order->Levels(), Order({0, 1, 3, 4, 9999}));
}

TEST_F(LevelOrderTest, OnlyTheFirstLanguageHasARemoteOrder) {
    strings->SetCurLang(Language::DE);
    EXPECT_EQ(order->Levels(), Order({0, 1, 9999}));
    order->TryPersistRemote("[0,1,4,3,9999]");
    order->TryLockSource(2);
    EXPECT_FALSE(preferences.Has("level_order_source_en") || preferences.Has("level_order_source_de"));

    Start();
    EXPECT_EQ(order->OriginalLang(), Language::EN);
    strings->SetCurLang(Language::EN);
    order->TryPersistRemote("[0,1,4,3,9999]");
    order->TryLockSource(2);
    EXPECT_EQ(order->Levels(), Order({0, 1, 4, 3, 9999}));
}

TEST_F(LevelOrderTest, NewVersionsAddTheirLevelsAtTheEnd) {
    order->TryPersistRemote("[0,1,4,3,9999]");
    order->TryLockSource(2);
    Start("[0,1,3,4,6,9999]");
    // After the first start the order is 0, 1, 4, 3, 6. Now 4 is gone and 5 is new, which gives 0,
    // 1, 3, 6, 5. Had the first result not been kept, 5 would stand before 6 as in the pack.
    Start("[0,1,3,5,6,9999]");
    EXPECT_EQ(order->Levels(), Order({0, 1, 3, 6, 5, 9999}));
}

TEST_F(LevelOrderTest, LostFileLeavesThePackedOrder) {
    preferences.Set("level_order_source_en", "remote");
    for (const char* damage : {"[0,1,", "[]", "[4,3]", "7"}) {
        ASSERT_TRUE(ReplaceFile(remoteFile, damage));
        Start();
        EXPECT_EQ(order->Levels(), Order({0, 1, 3, 4, 9999})) << damage;
    }
    std::filesystem::remove(remoteFile);
    Start();
    EXPECT_EQ(order->Levels(), Order({0, 1, 3, 4, 9999}));
}

TEST_F(LevelOrderTest, LevelZeroHasAPlaceLikeAnyOther) {
    Start("[0,1,3,0,4,9999]");
    // Level 0 stands at places 0 and 3 here, and the later one is its place as a level; names that
    // are no level get 0.
    EXPECT_EQ(order->IndexOf("Level0"), 3);
    for (const char* screen : {"StartScreen", "Levels", "LevelEnd"}) EXPECT_EQ(order->IndexOf(screen), 0) << screen;
    order->TryPersistRemote("[0,1,0,4,9999]");
    order->TryLockSource(2);
    EXPECT_EQ(order->Levels(), Order({0, 1, 0, 4, 3, 9999}));
}
