#include "engine/base/Files.h"
#include "engine/scene/SceneReader.h"
#include "game/App.h"
#include "game/commands/Commands.h"
#include "game/commands/MousePlayer.h"
#include "game/core/Strings.h"
#include "game/levels/framework/LevelBase.h"

#include <algorithm>
#include <set>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using Json = SceneReader::Json;

struct Case {
    std::string level, language = "en", expect;
    Words steps;
    bool hurry = false, mouse = false;

    std::string Name() const { return level + (language == "en" ? "" : " (" + language + ")"); }
};

// The languages whose forms differ: all codes with which a key of the scene ends.
static void FindLanguages(const Json& value, std::set<std::string>& found) {
    if (!value.is_structured()) return;
    for (auto& [key, part] : value.items()) {
        size_t bar = key.find('_');
        if (value.is_object() && bar != std::string::npos) found.insert(key.substr(bar + 1));
        FindLanguages(part, found);
    }
}

// A list of steps, or several such lists.
static void AddCases(std::vector<Case>& cases, const std::string& level, const std::string& language, const Json& scene,
                     const char* expect) {
    auto list = scene.find(expect);
    if (list == scene.end()) return;
    bool several = !list->empty() && list->front().is_array();
    for (const Json& steps : several ? *list : Json::array({*list})) cases.push_back({level, language, expect, steps.get<Words>()});
}

static std::vector<Case> CasesOf(App& app, const std::string& level) {
    std::string_view packed = app.scenes.Get(level);
    Json scene = Json::parse(packed.substr(packed.find('\n') + 1));
    std::set<std::string> languages{"en"};
    FindLanguages(scene, languages);
    if (scene.contains("languages")) languages = scene["languages"].get<std::set<std::string>>();
    std::string plain = languages.contains("en") ? "en" : *languages.begin();
    std::vector<Case> cases;
    for (const std::string& language : languages) {
        app.language = language;
        Json chosen = SceneReader::Parse(app, level);
        AddCases(cases, level, language, chosen, "won");
        if (language == plain || scene.contains("lost_" + language)) AddCases(cases, level, language, chosen, "lost");
    }
    if (cases.empty()) throw std::runtime_error(level + " has no list that wins it");
    return cases;
}

static std::vector<Case> CasesIn(const std::string& file) {
    std::vector<Case> cases;
    for (const Json& one : Json::parse(ReadFile(file)))
        cases.push_back({one.at("level"), one.value("lang", "en"), one.at("expect"), one.at("do").get<Words>(), one.value("hurry", false)});
    return cases;
}

// Plays it to its end. Empty when that is the expected one, else what happened.
static std::string PlayCase(const std::filesystem::path& packs, const Case& wanted) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    app.strings.SetCurLang(LanguageOf(wanted.language));
    int errors = LoggedErrors();
    Layers& layers = app.layers;
    Scene& scene = layers.Open({app.Read(wanted.level), 0, false, {}});
    if (wanted.mouse) app.OpenControls(scene);
    auto* level = scene.root.Get<LevelBase>();
    if (!level) return "is no level";
    std::string outcome = "open";
    bool over = false;
    level->passed.Add([&] { over = true, outcome = "won"; });
    level->failed.Add([&] { over = true, outcome = "lost"; });
    level->marked.Add([&](bool right) { if (!right) outcome = "lost"; });

    layers.Step(StepPlayer::frame);
    std::unique_ptr<StepPlayer> player = MakePlayer(app, scene, wanted.mouse, wanted.hurry);
    player->Begin(wanted.steps);
    constexpr float patience = 15;
    for (float after = 0; !over && after < patience; after += player->IsDone() ? StepPlayer::frame : 0) {
        player->Frame();
        layers.Step(StepPlayer::frame);
        if (!player->Failure().empty() && player->IsDone()) return player->Failure();
    }
    if (outcome != wanted.expect) return "ended " + outcome + ", not " + wanted.expect;
    return LoggedErrors() == errors ? "" : "a script failed";
}

// Cases are shared out among processes, so that one that crashes takes no other with it.
static Score PlayCases(const std::filesystem::path& packs, const std::vector<Case>& cases) {
    size_t workers = std::min(cases.size(), size_t(std::max(1u, std::thread::hardware_concurrency())));
    std::fflush(nullptr);
    std::vector<std::pair<pid_t, int>> running;
    for (size_t worker = 0; worker < workers; worker++) {
        int ends[2];
        if (pipe(ends) != 0) throw std::runtime_error("no pipe");
        pid_t process = fork();
        if (process != 0) {
            close(ends[1]);
            running.emplace_back(process, ends[0]);
            continue;
        }
        for (size_t i = worker; i < cases.size(); i += workers) {
            std::string told;
            try {
                told = PlayCase(packs, cases[i]);
            } catch (const std::exception& error) {
                told = error.what();
            }
            std::string line = std::to_string(i) + ' ' + told + '\n';
            if (write(ends[1], line.data(), line.size()) < 0) _exit(1);
        }
        _exit(0);
    }
    std::vector<std::string> results(cases.size(), "crashed");
    for (auto [process, end] : running) {
        std::string told;
        char part[4096];
        for (ssize_t size; (size = read(end, part, sizeof part)) > 0;) told.append(part, size_t(size));
        close(end);
        waitpid(process, nullptr, 0);
        for (size_t begin = 0, stop; (stop = told.find('\n', begin)) != std::string::npos; begin = stop + 1) {
            size_t space = told.find(' ', begin);
            results[std::stoul(told.substr(begin, space - begin))] = told.substr(space + 1, stop - space - 1);
        }
    }
    Score score;
    for (size_t i = 0; i < cases.size(); i++) {
        (results[i].empty() ? score.passed : score.failed)++;
        if (!results[i].empty()) fmt::print("{} [{}]: {}\n", cases[i].Name(), fmt::join(cases[i].steps, ", "), results[i]);
    }
    return score;
}

Score PlayLists(const std::filesystem::path& packs, Words levels, bool mouse) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    if (levels.empty())
        for (auto& [name, scene] : app.scenes.Entries())
            if (name.starts_with("Level") && name.size() > 5 && std::isdigit(name[5])) levels.emplace_back(name);
    std::vector<Case> cases;
    for (const std::string& level : levels) std::ranges::move(CasesOf(app, level), std::back_inserter(cases));
    if (mouse) std::erase_if(cases, [](const Case& one) { return one.expect != "won"; });
    for (Case& one : cases) one.mouse = mouse;
    return PlayCases(packs, cases);
}

int CheckLevels(const std::filesystem::path& packs, Words words) {
    std::string file = TakeOption(words, "--file");
    bool mouse = std::erase(words, "--mouse") > 0;
    Score score = file.empty() ? PlayLists(packs, std::move(words), mouse) : PlayCases(packs, CasesIn(file));
    fmt::print("{} passed, {} failed\n", score.passed, score.failed);
    return score.failed ? 1 : 0;
}
