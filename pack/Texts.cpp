/*
 * Builds the texts and level lists for each language. PackTexts first reads and checks the scenes,
 * then settles the one order of levels, and from both makes three entries for each language: its
 * strings, the levels it offers and its translation catalogue. Where the catalogue has nothing for
 * a text, the English stands. A file that can't be parsed or breaks a rule ends the packing with
 * an exception.
 */
#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "engine/base/JsonError.h"
#include "game/core/Catalogue.h"
#include "game/core/LevelOrder.h"

#include <functional>
#include <nlohmann/json.hpp>
#include <regex>
#include <set>

using nlohmann::json;
using Table = std::map<std::string, std::string>;
using Levels = std::map<int, json>;     // scenes by id

// The text is kept outside the try, because InPlainWords needs it along with the error. A
// parse_error is itself a json::exception and must be caught first.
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
    // A single text works as well as a list: looping over a json value that is no container visits
    // the value itself once.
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
            // Whatever follows the first underscore of a key, at any depth, must be a language:
            // question_de passes if de is one, while my_key_de fails on key_de.
            if (size_t bar = key.find('_'); bar != std::string::npos) CheckWords(languages, key.substr(bar + 1));
            checkKeys(inner);
        }
    };
    checkKeys(scene);
}

static Levels ReadLevels(const std::filesystem::path& game) {
    // The whole name must fit, and four digits at most keep stoi in range.
    static const std::regex level("Level(\\d{1,4})\\.json");
    Levels levels;
    for (auto& entry : std::filesystem::recursive_directory_iterator(game)) {
        std::string name = entry.path().filename();
        std::smatch found;
        if (!std::regex_match(name, found, level)) continue;
        json& scene = levels[std::stoi(found[1])] = Read<json>(entry.path());
        // Read puts the path into its own errors, so only the check is wrapped here.
        try {
            CheckLevel(scene);
        } catch (const std::exception& error) {
            throw std::runtime_error(entry.path().string() + ": " + error.what());
        }
    }
    return levels;
}

// What a player reads around the levels. Where an answer hangs on the wording, the scene itself has it in that language.
static Table TextsIn(const std::string& code, const Table& menus, const Levels& levels, const Catalogue& translations) {
    auto translate = [&](const std::string& context, const std::string& english) {
        std::string_view found = translations.Find(context, english);
        return found.empty() ? english : std::string(found);
    };
    Table texts;
    for (auto& [key, english] : menus) texts[key] = translate(key, english);
    for (auto& [id, scene] : levels) {
        std::string number = std::to_string(id);
        for (std::string key : {"question", "hint", "endText"}) {
            // A wording in the scene itself, such as question_de, comes before the catalogue,
            // which is asked with the level as context. A level with neither that nor an English
            // text gets no entry.
            auto english = scene.find(key), own = scene.find(key + '_' + code);
            if (own != scene.end()) texts[key + '_' + number] = *own;
            else if (english != scene.end() && english->is_string()) texts[key + '_' + number] = translate("Level" + number, *english);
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
    // The released levels must be the beginning of the order. With 3, 5, 8 released, 3, 5, 8, 9
    // passes, while 3, 8, 5 is refused at 5, and a list that ends after 3, 5 is refused at 8.
    auto moved = std::ranges::mismatch(released, order).in1;
    if (moved != released.end()) refuse(*moved, " is released and must keep its place");
    std::set<int> listed;
    for (int id : order)
        if (!listed.insert(id).second) refuse(id, " is named twice");
    // The map runs by id, so levels without a place are added in ascending order, but only while
    // nothing is released; after that each must be listed or be weekly only.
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
        // A level without a scene, or without a list of languages, can't be ruled out and is
        // offered to all.
        if (level == levels.end() || !level->second.contains("languages")) return true;
        std::vector<std::string> languages = level->second["languages"];
        return std::ranges::count(languages, code) > 0;
    });
    offered.push_back(LevelOrder::end);
    return offered;
}

std::map<std::string, std::string> PackTexts(const std::filesystem::path& content, const std::filesystem::path& game,
                                             const std::filesystem::path& translations) {
    Levels levels = ReadLevels(game);
    std::vector<int> order = ReadOrder(content, levels);
    Table menus = Read<Table>(content / "texts/en.json"), packed;
    // Read and written again, so that anything other than a list of texts fails here.
    packed["complete.json"] = json(Read<std::vector<std::string>>(content / "texts/complete.json")).dump();
    for (std::string code : languageCodes) {
        std::filesystem::path file = translations / (code + ".mo");
        std::string catalogue = exists(file) ? ReadFile(file) : "";
        packed["strings_" + code + ".json"] = json(TextsIn(code, menus, levels, Catalogue(catalogue))).dump();
        packed["levels_" + code + ".json"] = json(OrderIn(code, order, levels)).dump();
        // Moved last, since the strings above still need it.
        packed[code + ".mo"] = std::move(catalogue);
    }
    return packed;
}
