#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "game/core/LevelOrder.h"

#include <nlohmann/json.hpp>
#include <regex>
#include <set>

using nlohmann::json;
using Table = std::map<std::string, std::string>;
using Levels = std::map<int, json>;     // scenes by id

template <class T> static T Read(const std::filesystem::path& file) {
    try {
        return json::parse(ReadFile(file)).get<T>();
    } catch (const json::exception& error) {
        throw std::runtime_error(file.string() + ": " + error.what());
    }
}

static Levels ReadLevels(const std::filesystem::path& game) {
    static const std::regex level("Level(\\d{1,4})\\.json");
    Levels levels;
    for (auto& entry : std::filesystem::recursive_directory_iterator(game)) {
        std::string name = entry.path().filename();
        if (std::smatch found; std::regex_match(name, found, level)) levels[std::stoi(found[1])] = Read<json>(entry.path());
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

static std::set<int> Order(const Levels& levels, const std::string& code, const std::set<int>& weeklyOnly) {
    std::set<int> order = {0, LevelOrder::end};
    for (auto& [id, scene] : levels) {
        json languages = scene.contains("languages") ? scene["languages"] : json::array({code});
        bool offered = std::find(languages.begin(), languages.end(), code) != languages.end();
        if (offered && !weeklyOnly.contains(id)) order.insert(id);
    }
    return order;
}

std::map<std::string, std::string> PackTexts(const std::filesystem::path& texts, const std::filesystem::path& game) {
    Levels levels = ReadLevels(game);
    std::set<int> weeklyOnly = Read<json>(texts / "orders.json").at("weeklyOnly");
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
        packed["levels_" + code + ".json"] = json(Order(levels, code, weeklyOnly)).dump();
    }
    return packed;
}
