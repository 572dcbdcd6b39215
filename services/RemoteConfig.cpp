#include "services/RemoteConfig.h"

#include "engine/base/Files.h"

#include <charconv>
#include <nlohmann/json.hpp>
#include <set>

void RemoteConfig::Read(const std::string& key, int& value, int least, int most) const {
    std::optional<std::string> text = Find(key);
    if (!text || text->empty()) return;
    int number = 0;
    auto [rest, error] = std::from_chars(text->data(), text->data() + text->size(), number);
    if (error == std::errc() && !*rest && number >= least && number <= most) value = number;
    else LogWarning("the remote value {} is no number from {} to {}: {}", key, least, most, *text);
}

void RemoteConfig::Read(const std::string& key, bool& value) const {
    static const std::set<std::string> yes = {"1", "true", "t", "yes", "y", "on"};
    static const std::set<std::string> no = {"0", "false", "f", "no", "n", "off", ""};
    std::optional<std::string> text = Find(key);
    if (!text) return;
    std::string word = *text;
    std::ranges::transform(word, word.begin(), [](unsigned char c) { return std::tolower(c); });
    if (yes.contains(word) || no.contains(word)) value = yes.contains(word);
    else LogWarning("the remote value {} is neither yes nor no: {}", key, *text);
}

void RemoteConfig::Read(const std::string& key, std::string& value) const {
    if (auto text = Find(key)) value = *text;
}

void LocalRemoteConfig::Fetch() {
    if (std::filesystem::exists(file)) {
        try {
            nlohmann::json set = nlohmann::json::parse(ReadFile(file));
            values.clear();
            for (auto& [key, value] : set.items())
                values[key] = value.is_string() ? value.get<std::string>() : value.dump();
        } catch (const std::exception& error) {
            LogWarning("{} can't be read: {}", file.string(), error.what());
        }
    }
    fetched();
}

std::optional<std::string> LocalRemoteConfig::Find(const std::string& key) const {
    auto found = values.find(key);
    return found == values.end() ? std::nullopt : std::optional(found->second);
}
