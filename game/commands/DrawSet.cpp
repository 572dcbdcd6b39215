#include "engine/base/Archive.h"
#include "engine/base/Clock.h"
#include "engine/draw/Figure.h"
#include "engine/scene/SceneReader.h"
#include "game/commands/Commands.h"
#include "game/commands/Sheet.h"
#include "game/App.h"

#include <algorithm>

// "cat" finds "black-cat" and "cats-eye", but no "location".
static bool Fits(std::string_view name, const std::string& word) {
    return name.starts_with(word) || name.find('-' + word) != std::string_view::npos;
}

// The set has most people in six colours.
static bool IsTinted(std::string_view name) {
    return name.ends_with("-light") || name.ends_with("-medium") || name.ends_with("-dark");
}

// What most scenes need around their people.
static constexpr const char* scenery[] = {
    "white-cloud", "grey-cloud", "sun", "full-moon", "deciduous-tree", "evergreen-tree", "palm-tree", "apple-tree", "tree-stump", "bush",
    "tuft-of-grass", "tulip", "hill", "mountain", "snow-capped-mountain", "boulder", "pond", "house", "house-with-garden", "hut", "castle",
    "office-building", "windmill", "garden-gate", "bench", "haystack"};

// "hisHouse" is called "his-house" in the set.
static std::string Dashed(std::string_view name) {
    std::string dashed;
    for (char letter : name) {
        if (std::isupper(letter)) dashed += '-';
        dashed += char(std::tolower(letter));
    }
    return dashed;
}

// The drawings that scenes have for themselves.
static void AddOwn(App& app, const std::string& word, std::vector<Exhibit>& found) {
    for (auto& [entry, text] : app.scenes.Entries()) {
        std::string scene(entry);
        SceneReader::Json drawings = SceneReader::Parse(app, scene).value("drawings", SceneReader::Json::object());
        for (auto& [name, drawing] : drawings.items())
            if (Fits(Dashed(name), word)) found.push_back({fmt::format("{} of {}", name, scene), app.pictures.Drawn(SceneReader::ShapesOf(drawing))});
    }
}

// Draws what the set, the game's own pictures and the scenes have for some words, each with its name. "people" are all that are
// composed.
int DrawSet(const std::filesystem::path& packs, Words words) {
    if (words.size() < 2) throw std::runtime_error("zindle drawings bucket cat ... out.png");
    std::string png = words.back();
    words.pop_back();
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    std::vector<Exhibit> found;
    for (const std::string& word : words) {
        size_t before = found.size();
        if (word == "people")
            for (auto& [name, look] : SamplesOfPeople()) found.push_back({name, app.pictures.Person(look)});
        if (word == "scenery")
            for (const char* name : scenery) found.push_back({name, app.pictures.Named(name)});
        for (auto& [entry, shapes] : app.drawings.Entries()) {
            std::string name(entry);
            if (name == word || (Fits(name, word) && !IsTinted(name))) found.push_back({name, app.pictures.Named(name)});
        }
        AddOwn(app, word, found);
        if (found.size() == before) fmt::print("nothing is called {}\n", word);
    }
    if (found.empty()) return 1;
    SavePng(*MakeSheet(std::move(found), {150, 150}), png);
    return 0;
}

int ListSounds(const std::filesystem::path& packs, Words) {
    const Archive sounds(packs / "sounds.pack");
    for (auto& [name, wav] : sounds.Entries()) fmt::print("{} ", name);
    fmt::print("\n");
    return 0;
}
