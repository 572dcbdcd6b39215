/*
 * Keeps numbers and texts in a map that is read from a JSON file at the start. Put and Delete only
 * mark a change; Store then writes everything at once. A getter gives its default when the key is
 * missing or holds another type, so an int isn't found by Float.
 */
#include "engine/base/Preferences.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <nlohmann/json.hpp>

Preferences::Preferences(std::filesystem::path file) : file(std::move(file)) {
    if (std::filesystem::exists(this->file)) Read();
}

void Preferences::Read() {
    try {
        // Also throws when the text is good JSON but no object, which then counts as damaged too.
        auto stored = nlohmann::json::parse(ReadFile(file)).get<std::map<std::string, nlohmann::json>>();
        for (auto& [key, value] : stored) {
            // Asked first, because is_number is true for whole numbers as well. A float of 4 is
            // stored as 4.0 and so stays a float.
            if (value.is_number_integer()) values[key] = value.get<int>();
            else if (value.is_number()) values[key] = value.get<float>();
            else if (value.is_string()) values[key] = value.get<std::string>();
            else LogWarning("the stored \"{}\" is neither a number nor a text: {}", key, value.dump());
        }
    } catch (const std::exception& error) {
        LogError("{} can't be read and is kept as .damaged: {}", file.string(), error.what());
        std::filesystem::path damaged = file;
        std::error_code ignored;
        // Moved away, as the next Store would write over it. The run goes on without stored
        // values.
        std::filesystem::rename(file, damaged += ".damaged", ignored);
    }
}

int Preferences::Int(const std::string& key, int otherwise) const {
    auto found = values.find(key);
    const int* value = found == values.end() ? nullptr : std::get_if<int>(&found->second);
    return value ? *value : otherwise;
}

float Preferences::Float(const std::string& key, float otherwise) const {
    auto found = values.find(key);
    const float* value = found == values.end() ? nullptr : std::get_if<float>(&found->second);
    return value ? *value : otherwise;
}

std::string Preferences::Text(const std::string& key, const std::string& otherwise) const {
    auto found = values.find(key);
    const std::string* value = found == values.end() ? nullptr : std::get_if<std::string>(&found->second);
    return value ? *value : otherwise;
}

void Preferences::Put(const std::string& key, Value value) {
    auto [place, added] = values.try_emplace(key, value);
    // Setting the same value again causes no write. The type counts too: 1 and 1.0 differ.
    if (!added && place->second == value) return;
    place->second = std::move(value);
    changed = true;
}

void Preferences::Store() {
    constexpr int pause = 600;
    // After a failed write this counts down 600 frames, 10 s at 60 a second, and then tries again
    // without a new change. A change in between is tried at once.
    if (framesToNextTry > 0 && --framesToNextTry == 0) changed = true;
    if (!changed || file.empty()) return;
    nlohmann::json all = nlohmann::json::object();
    for (auto& [key, value] : values) std::visit([&, &name = key](auto& v) { all[name] = v; }, value);
    framesToNextTry = ReplaceFile(file, all.dump(1)) ? 0 : pause;
    // Also after a failure, or each frame would try the full disk again.
    changed = false;
}
