/*
 * Holds the order of levels for the current language, taken from the packed list or from a remote
 * one merged with it. TryPersistRemote checks a remote list and keeps it in a file, but doesn't
 * use it yet. TryLockSource later decides once between "remote" and "local", and Load follows that
 * decision at each start and change of language. Remote orders count only in the original
 * language.
 */
#include "game/core/LevelOrder.h"

#include "engine/base/Archive.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"

#include <nlohmann/json.hpp>
#include <ranges>
#include <set>

static std::vector<int> Parse(std::string_view text) {
    auto json = nlohmann::json::parse(text);
    bool whole = std::all_of(json.begin(), json.end(), [](auto& id) { return id.is_number_integer(); });
    // The array test is needed as well: an object holding only whole numbers would pass the other
    // one.
    if (!json.is_array() || !whole) throw std::runtime_error("it isn't a list of whole numbers");
    auto order = json.get<std::vector<int>>();
    // Entry 0 stands for the start screen, so the n-th level has index n.
    if (order.empty() || order[0] != 0) throw std::runtime_error("it doesn't begin at the start screen");
    return order;
}

static std::vector<int> ReadPacked(const Archive& packed, Language language) {
    return Parse(packed.Get("levels_" + CodeOf(language) + ".json"));
}

// Level 999 once was the end of the game. As a last entry it still may mean that.
static constexpr int formerEnd = 999;

static void Check(const std::vector<int>& remote, const std::vector<int>& packed) {
    if (remote.size() < 2 || remote[1] != packed[1]) throw std::runtime_error("it begins with another level");
    if (remote.back() != LevelOrder::end && remote.back() != formerEnd) throw std::runtime_error("it has no end");
    // The start screen is left out: 0,4,9,4 has three entries after it but two different ones, and
    // is refused.
    if (std::set(remote.begin() + 1, remote.end()).size() < remote.size() - 1) throw std::runtime_error("it repeats a level");
}

// The remote order without levels that this version lacks, then those that are new in this version.
static std::vector<int> Merge(const std::vector<int>& remote, const std::vector<int>& packed) {
    // Holds the packed levels not placed yet. Erasing succeeds once for each, which drops both
    // unknown and repeated ids. Remote 0,3,9,1 with packed 0,3,5,1 gives 0,3,1 and then the
    // leftover 5.
    std::set<int> missing(packed.begin() + 1, packed.end());
    std::vector<int> merged = {0};
    for (int id : remote | std::views::drop(1)) {
        // The end marker is held back here and comes from the packed list, after the remote
        // levels.
        if (id != LevelOrder::end && missing.erase(id)) merged.push_back(id);
    }
    std::ranges::copy_if(packed | std::views::drop(1), std::back_inserter(merged), [&](int id) { return missing.contains(id); });
    return merged;
}

LevelOrder::LevelOrder(const Archive& packed, Preferences& preferences, Strings& strings,
                       const std::filesystem::path& folder)
    : packed(packed), preferences(preferences), strings(strings),
      originalLang(StoredLanguage(preferences, "original_lang", strings.CurLang())),
      sourceKey("level_order_source_" + CodeOf(originalLang)),
      remoteFile(folder / ("remote_levels_" + CodeOf(originalLang) + ".json")) {
    preferences.Set("original_lang", int(originalLang));
    strings.languageChanged.Add([this] { Load(); });
    Load();
}

void LevelOrder::Load() {
    levels = ReadPacked(packed, strings.CurLang());
    // The packed order is already loaded, so each return from here on leaves a usable list.
    if (strings.CurLang() != originalLang || preferences.Text(sourceKey) != "remote") return;
    std::vector<int> remote = ReadRemote();
    if (remote.empty()) return;
    levels = Merge(remote, levels);
    // Levels that were added or dropped are written back, so the next start finds the same order.
    if (levels != remote) ReplaceFile(remoteFile, nlohmann::json(levels).dump());
}

int LevelOrder::IndexOf(const std::string& scene) const {
    int id = -1;
    std::sscanf(scene.c_str(), "Level%d", &id);
    // Searching from the second entry leaves 0 free to mean "not found". "Level12_DE" is read as
    // 12.
    auto found = std::find(levels.begin() + 1, levels.end(), id);
    return found == levels.end() ? 0 : int(found - levels.begin());
}

std::vector<int> LevelOrder::ReadRemote() const {
    try {
        return Parse(ReadFile(remoteFile));
    } catch (const std::exception& error) {
        LogWarning("the remote level order can't be used: {}", error.what());
        // Parse never returns an empty list, so empty clearly means failure.
        return {};
    }
}

bool LevelOrder::HasRemote() const {
    return std::filesystem::exists(remoteFile) && !ReadRemote().empty();
}

void LevelOrder::TryPersistRemote(const std::string& json) {
    // Set even if the text is empty or refused, since TryLockSource may then use a file from an
    // earlier run.
    remoteReady = true;
    bool open = strings.CurLang() == originalLang && preferences.Text(sourceKey).empty();
    // A usable file is never replaced, nor is one written once the source is decided.
    if (json.empty() || !open || HasRemote()) return;
    try {
        std::vector<int> remote = Parse(json), own = ReadPacked(packed, originalLang);
        Check(remote, own);
        // Check has made sure that the last entry is one of the two ends. Without the present
        // marker it must be 999, here an end and not a level.
        if (std::ranges::count(remote, end) == 0) remote.pop_back();
        ReplaceFile(remoteFile, nlohmann::json(Merge(remote, own)).dump());
    } catch (const std::exception& error) {
        LogWarning("the remote level order is refused: {}", error.what());
    }
}

void LevelOrder::TryLockSource(int lastUnlocked) {
    if (strings.CurLang() != originalLang || !preferences.Text(sourceKey).empty()) return;
    // Past level 2, or before TryPersistRemote was called in this run, the packed order is chosen
    // for good, because a stored source ends this method early.
    bool remote = remoteReady && lastUnlocked <= 2 && HasRemote();
    preferences.Set(sourceKey, remote ? "remote" : "local");
    if (remote) Load();
}
