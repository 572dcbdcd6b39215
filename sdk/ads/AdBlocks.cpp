/*
 * Turns the operator's two JSON texts into maps of blocked models and memory ranges, and looks a
 * device up in them. Readers and lookup meet in the keys: a network in lower case, a space, then
 * "all", a format or a single unit. A key written in another way would never be found.
 */
#include "sdk/ads/AdBlocks.h"

#include "backend/Models.h"

#include <algorithm>
#include <charconv>
#include <nlohmann/json.hpp>
#include <optional>
#include <sstream>

using nlohmann::json;

static std::string Lower(std::string text) {
    // Taken as unsigned char, since tolower isn't defined for negative values.
    std::ranges::transform(text, text.begin(), [](unsigned char c) { return std::tolower(c); });
    return text;
}

// What the operator writes for a network and a format, whatever the case of their names.
static void ForEachEntry(const std::string& text, const std::function<void(const std::string& network, const std::string& format, const json&)>& take) {
    static const std::set<std::string> formats = {"all", "banner", "inter", "rewarded"};
    static const std::set<std::string> networks = {"admob", "applovin", "amazonaps", "odeeo", "immersiveads", "appopen", "audiomob", "adinmo", "playgap"};
    // Blank text means no entries. Other text must be JSON of the expected shape, or the exception
    // goes to the caller.
    if (Trimmed(text).empty()) return;
    for (auto& [network, entries] : json::parse(text).get<std::map<std::string, json>>()) {
        // Unknown names and nulls are skipped singly, so the remaining entries still count.
        if (!networks.contains(Lower(network)) || entries.is_null()) continue;
        for (auto& [format, entry] : entries.get<std::map<std::string, json>>())
            if (formats.contains(Lower(format)) && !entry.is_null()) take(Lower(network) + ' ', Lower(format), entry);
    }
}

void ReadBlockedModels(const std::string& text, BlockedModels& blocked) {
    ForEachEntry(text, [&](const std::string& network, const std::string& format, const json& models) {
        // The models stand in one string with commas between them. They are trimmed but keep their
        // case, and must equal the device's model exactly.
        std::istringstream list(models.get<std::string>());
        for (std::string model; std::getline(list, model, ',');) blocked[network + format].insert(Trimmed(model));
    });
}

static std::optional<int> ReadNumber(const std::string& text) {
    std::string digits = Trimmed(text);
    int number = 0;
    auto [rest, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    // The number must fill the whole text: for "20x" the rest points to the x, and nothing is
    // returned.
    return error == std::errc() && !*rest ? std::optional(number) : std::nullopt;
}

// Ranges look like "0-2048". Others block nothing.
static std::vector<std::pair<int, int>> ReadRanges(const json& list) {
    std::vector<std::pair<int, int>> ranges;
    for (const std::string& text : list.get<std::vector<std::string>>()) {
        size_t hyphen = text.find('-');
        // Exactly one hyphen is accepted, so neither "2048" nor "-1-5" becomes a range.
        if (hyphen == std::string::npos || text.find('-', hyphen + 1) != std::string::npos) continue;
        auto from = ReadNumber(text.substr(0, hyphen)), to = ReadNumber(text.substr(hyphen + 1));
        if (from && to) ranges.emplace_back(*from, *to);
    }
    return ranges;
}

void ReadBlockedMemory(const std::string& text, BlockedMemory& blocked) {
    ForEachEntry(text, [&](const std::string& network, const std::string& format, const json& entry) {
        // These two have their ranges directly. The other formats have them by unit: for admob and
        // inter, "all" gives the key "admob inter", and "inter_2" gives "admob inter_2". Unlike
        // models, which add up, a later list replaces an earlier one under the same key.
        if (format == "all" || format == "banner") blocked[network + format] = ReadRanges(entry);
        else for (auto& [unit, ranges] : entry.get<std::map<std::string, json>>())
            blocked[network + (unit == "all" ? format : unit)] = ReadRanges(ranges);
    });
}

bool IsBlocked(const DeviceKind& device, const BlockedModels& models, const BlockedMemory& memory, const std::string& network,
               const std::string& format, int index) {
    // From the widest key to the narrowest; one hit is enough. A narrower entry can therefore
    // block more, but never lift a wider block.
    for (const std::string& key : {network + " all", network + ' ' + format, network + ' ' + format + '_' + std::to_string(index)}) {
        auto named = models.find(key);
        if (named != models.end() && named->second.contains(device.model)) return true;
        auto ranges = memory.find(key);
        if (ranges == memory.end()) continue;
        // Both ends belong to the range: "0-2048" blocks a device with 2048 megabytes, but not one
        // with 2049.
        for (auto& [from, to] : ranges->second)
            if (from <= device.megabytes && device.megabytes <= to) return true;
    }
    return false;
}
