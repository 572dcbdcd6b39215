/*
 * Checks a store of named values kept in one file: how much of a damaged file it still serves, and
 * how it behaves while its file can't be written. Both tests change values through one object and
 * read them back through a second one on the same path, so what is compared at the end has been on
 * disk.
 */
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"

#include <gtest/gtest.h>
#include <unistd.h>

// What a file holds that somebody or something has damaged.
TEST(PreferencesTest, KeepsWhatCanBeRead) {
    struct Case {
        const char* stored;
        int level;
        const char* language;
        bool setAside;
    };
    const Case cases[] = {
        {R"({"language": "de", "level": 7})", 7, "de", false},
        {R"({"language": null, "level": 7})", 7, "", false},
        {R"({"language": "de", "lev)", 0, "", true},
        {"[7]", 0, "", true},
        {"", 0, "", true},
    };
    std::filesystem::path file = testing::TempDir() + "preferences" + std::to_string(getpid()), damaged = file;
    damaged += ".damaged";
    for (const Case& c : cases) {
        SCOPED_TRACE(c.stored);
        ReplaceFile(file, c.stored);
        Preferences preferences(file);
        EXPECT_EQ(preferences.Int("level"), c.level);
        EXPECT_EQ(preferences.Text("language"), c.language);
        // The call returns whether there was a file to remove, so it checks for the damaged copy
        // and clears it away for the next case.
        EXPECT_EQ(std::filesystem::remove(damaged), c.setAside);
        preferences.Set("level", 8);
        preferences.Store();
        EXPECT_EQ(Preferences(file).Int("level"), 8);
    }
    std::filesystem::remove(file);
}

TEST(PreferencesTest, WhatCannotBeStoredIsToldOnceAndTriedAgain) {
    std::filesystem::path noFolder = testing::TempDir() + "noFolder" + std::to_string(getpid());
    // A plain file stands where a folder is needed, so nothing below this path can be written
    // until it is removed.
    ReplaceFile(noFolder, "");
    Preferences preferences(noFolder / "preferences");
    int before = LoggedErrors();
    preferences.Set("level", 8);
    for (int frame = 0; frame < 60; frame++) preferences.Store();
    EXPECT_EQ(LoggedErrors(), before + 1);
    std::filesystem::remove(noFolder);
    // No further Set comes before these calls: the 8 from above must still be waiting to be
    // stored.
    for (int frame = 0; frame < 600; frame++) preferences.Store();
    EXPECT_EQ(Preferences(noFolder / "preferences").Int("level"), 8);
    std::filesystem::remove_all(noFolder);
}
