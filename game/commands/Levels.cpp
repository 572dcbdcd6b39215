/*
 * Finds levels in the packed scenes, opens them and reads their lists of steps. StepsOf turns a
 * wish into steps: the first list from ListsOf for "won" or "lost", else the wish itself, cut at
 * its commas. RefuseStale compares the times of scene files with those of the packs, and of
 * scripts with that of the running program.
 */
#include "game/commands/Levels.h"

#include "game/levels/framework/LevelBase.h"

#include <algorithm>
#include <sstream>

std::vector<std::string> AllLevels(const Archive& scenes) {
    std::vector<std::string> levels;
    for (auto& [name, scene] : scenes.Entries())
        if (name.starts_with("Level") && name.size() > 5 && std::isdigit(name[5])) levels.emplace_back(name);
    return levels;
}

std::string MainLanguage(const SceneReader::Json& level) {
    auto languages = level.value("languages", std::vector<std::string>{"en"});
    // Without English it is the first by the alphabet: "pl" and "de" give "de". The list must not
    // be empty.
    return std::ranges::count(languages, "en") ? "en" : std::ranges::min(languages);
}

LevelBase& LevelIn(const Scene& scene) {
    auto* level = scene.root.Get<LevelBase>();
    if (!level) throw std::runtime_error(scene.name + " is no level");
    return *level;
}

Scene& OpenAlone(App& app, const std::string& level) {
    return app.layers.Open({app.Read(level), 0, false, {}});
}

static bool IsNewer(const std::filesystem::path& file, const std::filesystem::path& built) {
    std::error_code isGone;
    // A file that is gone gets the earliest time and so doesn't count as newer: a scene may do
    // without a script. What was built must exist, or this throws.
    return last_write_time(file, isGone) > last_write_time(built);
}

void RefuseStale(const std::filesystem::path& packs, const std::vector<std::string>& scenes) {
    const Archive packed(packs / "scenes.pack");
    for (auto& [name, scene] : packed.Entries()) {
        if (!scenes.empty() && !std::ranges::count(scenes, name)) continue;
        std::filesystem::path file = scene.substr(0, scene.find('\n')), script = file;
        script.replace_extension(".cpp");
        bool isStale = IsNewer(file, packs / "scenes.pack") || IsNewer(file, packs / "texts.pack");
        if (isStale || IsNewer(script, "/proc/self/exe"))
            throw std::runtime_error(fmt::format("{} has changed since the last build that succeeded: build first, with ./setup build", name));
    }
}

// One list of steps may stand there, or several.
std::vector<std::vector<std::string>> ListsOf(const SceneReader::Json& level, const std::string& end) {
    auto list = level.find(end);
    if (list == level.end()) return {};
    if (!list->empty() && list->front().is_array()) return *list;
    // A plain list becomes the only one.
    return {*list};
}

std::vector<std::string> StepsOf(const Engine& engine, const std::string& level, const std::string& wish) {
    if (wish == "won" || wish == "lost") {
        auto lists = ListsOf(SceneReader::Parse(engine, level), wish);
        if (lists.empty()) throw std::runtime_error(level + " has no list that ends " + wish);
        return lists[0];
    }
    std::vector<std::string> steps;
    std::istringstream in(wish);
    // The space before a step is dropped, so "push ball, wait 2" gives "push ball" and "wait 2".
    for (std::string step; std::getline(in >> std::ws, step, ',');) steps.push_back(step);
    return steps;
}
