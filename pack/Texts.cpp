#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "engine/base/JsonError.h"
#include "game/core/LevelOrder.h"

#include <functional>
#include <nlohmann/json.hpp>
#include <regex>
#include <set>

using nlohmann::json;
using Table = std::map<std::string, std::string>;
using Levels = std::map<int, json>;     // scenes by id

template <class T> static T Read(const std::filesystem::path& file) {
    std::string text = ReadFile(file);
    try {
        return json::parse(text).get<T>();
    } catch (const json::parse_error& error) {
        throw std::runtime_error(file.string() + ": " + InPlainWords(error, text));
    } catch (const json::exception& error) {
        throw std::runtime_error(file.string() + ": " + error.what());
    }
}

static void CheckWords(const std::set<std::string>& known, const json& words) {
    for (const json& word : words)
        if (!known.contains(word.get<std::string>())) throw std::runtime_error("there is no " + word.dump());
}

// Slips that would pass in silence: a level or a key for a language that doesn't exist, a need that no mouse player is told.
static void CheckLevel(const json& scene) {
    static const std::set<std::string> languages(languageCodes.begin(), languageCodes.end()),
        needs = {"ByHand", "FaceDown", "Pinch", "Shake", "Together", "TurnLeft", "TurnRight", "UpsideDown"};
    CheckWords(languages, scene.value("languages", json::array()));
    CheckWords(needs, scene.value("pc", json::array()));
    std::function<void(const json&)> checkKeys = [&](const json& part) {
        if (!part.is_structured()) return;
        for (auto& [key, inner] : part.items()) {
            if (size_t bar = key.find('_'); bar != std::string::npos) CheckWords(languages, key.substr(bar + 1));
            checkKeys(inner);
        }
    };
    checkKeys(scene);
}

static Levels ReadLevels(const std::filesystem::path& game) {
    static const std::regex level("Level(\\d{1,4})\\.json");
    Levels levels;
    for (auto& entry : std::filesystem::recursive_directory_iterator(game)) {
        std::string name = entry.path().filename();
        std::smatch found;
        if (!std::regex_match(name, found, level)) continue;
        json& scene = levels[std::stoi(found[1])] = Read<json>(entry.path());
        try {
            CheckLevel(scene);
        } catch (const std::exception& error) {
            throw std::runtime_error(entry.path().string() + ": " + error.what());
        }
    }
    return levels;
}

// What the scenes themselves say in one language: their plain texts are English, others carry its code behind the key.
static Table SceneTexts(const Levels& levels, const std::string& ending) {
    Table texts;
    for (auto& [id, scene] : levels) {
        for (std::string key : {"question", "hint", "endText"}) {
            auto text = scene.find(key + ending);
            if (text != scene.end() && text->is_string()) texts[key + '_' + std::to_string(id)] = *text;
        }
    }
    return texts;
}

// The listed levels, then those that have no place yet. A listed one without a scene comes from a server.
// What players have reached is stored by place, so whatever is released keeps its own, and new levels come after it.
static std::vector<int> ReadOrder(const std::filesystem::path& content, const Levels& levels) {
    const std::filesystem::path file = content / "order.json", copy = content / "released-order.json";
    json read = Read<json>(file);
    std::vector<int> order = read.at("levels"), weeklyOnly = read.at("weeklyOnly"), released;
    if (exists(copy)) released = Read<json>(copy).at("levels").get<std::vector<int>>();
    auto refuse = [&](int id, const char* why) { throw std::runtime_error(file.string() + ": level " + std::to_string(id) + why); };
    auto moved = std::ranges::mismatch(released, order).in1;
    if (moved != released.end()) refuse(*moved, " is released and must keep its place");
    std::set<int> listed;
    for (int id : order)
        if (!listed.insert(id).second) refuse(id, " is named twice");
    for (auto& [id, scene] : levels) {
        if (listed.contains(id) || std::ranges::count(weeklyOnly, id)) continue;
        if (!released.empty()) refuse(id, " has no place");
        order.push_back(id);
    }
    return order;
}

// For the start screen, each level that the language has, and the end.
static std::vector<int> OrderIn(const std::string& code, const std::vector<int>& order, const Levels& levels) {
    std::vector<int> offered = {0};
    std::ranges::copy_if(order, std::back_inserter(offered), [&](int id) {
        auto level = levels.find(id);
        if (level == levels.end() || !level->second.contains("languages")) return true;
        std::vector<std::string> languages = level->second["languages"];
        return std::ranges::count(languages, code) > 0;
    });
    offered.push_back(LevelOrder::end);
    return offered;
}

std::map<std::string, std::string> PackTexts(const std::filesystem::path& content, const std::filesystem::path& game) {
    const std::filesystem::path texts = content / "texts";
    Levels levels = ReadLevels(game);
    std::vector<int> order = ReadOrder(content, levels);
    Table english = SceneTexts(levels, "");
    english.merge(Read<Table>(texts / "en.json"));

    Table packed;
    for (std::string code : languageCodes) {
        std::filesystem::path file = code + ".json";
        // The first to have a text gives it.
        Table table = SceneTexts(levels, '_' + code);
        if (exists(texts / "levels" / file)) table.merge(Read<Table>(texts / "levels" / file));
        table.merge(Read<Table>(texts / file));
        table.merge(Table(english));
        packed["strings_" + code + ".json"] = json(table).dump();
        packed["levels_" + code + ".json"] = json(OrderIn(code, order, levels)).dump();
    }
    return packed;
}
