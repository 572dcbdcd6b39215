#pragma once
#include "game/core/Strings.h"

#include <filesystem>

// The ids of the current language's levels in the order of play. Position 0 is the start screen, the last one the end
// of the game; level 0 has a place like any other. For the language in which the player began, the remote configuration
// may send another order. The first level passed settles for good which of the two counts, so that levels once played
// keep their places. Who has passed others before, on another device or in another language, keeps the packed one.
class LevelOrder {
public:
    static constexpr int end = 9999;

    LevelOrder(const Archive& packed, Preferences& preferences, Strings& strings, const std::filesystem::path& folder);
    LevelOrder(const LevelOrder&) = delete;

    const std::vector<int>& Levels() const { return levels; }
    int IndexOf(const std::string& scene) const;        // of a level; 0 when it isn't among them
    Language OriginalLang() const { return originalLang; }

    // The remote configuration has come, with this under "level_order_" and the code of OriginalLang; often nothing.
    void TryPersistRemote(const std::string& json);
    // A level was passed or skipped, and up to this one all are open.
    void TryLockSource(int lastUnlocked);

private:
    void Load();
    std::vector<int> ReadRemote() const;                // empty, with a log line, when it can't be read
    bool HasRemote() const;

    const Archive& packed;
    Preferences& preferences;
    Strings& strings;
    const Language originalLang;
    const std::string sourceKey;
    const std::filesystem::path remoteFile;
    bool remoteReady = false;
    std::vector<int> levels;
};
