/*
 * Plays the step lists written in the levels and compares how each ends with what the list
 * promises. CasesOf or CasesIn gathers the cases, PlayCases hands them to one Stage, and its Judge
 * plays each in a fresh level and returns an empty string or a complaint. PlayLists also looks for
 * texts that lack a translation, LookOn tests what happens to a player who only waits. CheckLevels
 * picks one kind of check from the options and turns its score into the exit code.
 */
#include "engine/base/Files.h"
#include "engine/draw/Text.h"
#include "game/App.h"
#include "game/commands/Commands.h"
#include "game/commands/FreshLevel.h"
#include "game/commands/LevelTexts.h"
#include "game/commands/Levels.h"
#include "game/commands/ScriptTexts.h"
#include "game/commands/ShareOut.h"
#include "game/core/Strings.h"
#include "game/levels/framework/LevelBase.h"

#include <algorithm>
#include <set>

using Json = SceneReader::Json;

// One list to play. What it expects is compared with the how of an End: "won", "lost" or "open".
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
        // A key such as "won_de" adds "de": all after the first bar counts. Arrays are searched as
        // well, but their keys are mere indices.
        if (value.is_object() && bar != std::string::npos) found.insert(key.substr(bar + 1));
        FindLanguages(part, found);
    }
}

static std::set<std::string> WholeLanguages(const App& app) {
    return Json::parse(app.texts.Get("complete.json")).get<std::set<std::string>>();
}

// What is won with a word is won with another one elsewhere.
static bool NamesValues(const Json& scene) {
    // Searches the list as written out, so a brace at any depth counts. A scene without "won"
    // throws here.
    return scene.at("won").dump().find('{') != std::string::npos;
}

static std::vector<Case> CasesOf(App& app, const std::string& level) {
    std::string_view packed = app.scenes.Get(level);
    // The first line of a packed scene isn't part of the JSON.
    Json scene = Json::parse(packed.substr(packed.find('\n') + 1));
    std::set<std::string> languages{"en"};
    FindLanguages(scene, languages);
    if (NamesValues(scene)) languages.merge(WholeLanguages(app));
    // A scene's own list replaces all that was gathered before, even English.
    if (scene.contains("languages")) languages = scene["languages"].get<std::set<std::string>>();
    std::string plain = MainLanguage(scene);
    std::vector<Case> cases;
    for (const std::string& language : languages) {
        // Parse isn't told the language but gets the app, so this has to be set before it. The app
        // stays in the last language afterwards.
        app.language = language;
        Json chosen = SceneReader::Parse(app, level);
        auto add = [&](const char* expect) {
            for (const Words& steps : ListsOf(chosen, expect)) cases.push_back({level, language, expect, steps});
        };
        add("won");
        // Losing lists are played in the main language and where the scene has its own. With "en"
        // as the main one and "de" without "lost_de", "won" is played twice and "lost" once.
        if (language == plain || scene.contains("lost_" + language)) add("lost");
    }
    if (cases.empty()) throw std::runtime_error(level + " has no list that wins it");
    return cases;
}

static std::vector<Case> CasesIn(const std::string& file) {
    std::vector<Case> cases;
    // Level, expect and do must be there, or at throws; language and hurry may be missing.
    for (const Json& one : Json::parse(ReadFile(file)))
        cases.push_back({one.at("level"), one.value("lang", "en"), one.at("expect"), one.at("do").get<Words>(), one.value("hurry", false)});
    return cases;
}

// The outcome stays "open" until the level reports something; then it is "won", "lost" or "again".
struct End {
    std::string how = "open", failure = {};
    Words left = {};                     // steps after it
};

// Plays lists, one after the other. Those of one level share its pictures, which would be drawn anew, and its texts.
class Stage {
public:
    explicit Stage(const std::filesystem::path& packs) : app({.packs = packs, .home = {}, .silent = true}, clock) {
        // The usual translation is copied into the lambda before the lambda takes its place. For
        // English it notes each text of the current level that has letters and differs from its
        // piece's name; Unknown looks through these after a play.
        app.translate = [this, usual = app.translate](auto& scene, auto& piece, auto& english) {
            static const std::set<std::string> others = {"", "entry", "key", "question"};        // values, what is typed, and what is taken apart
            if (app.language != "en") return usual(scene, piece, english);
            if (scene == level && !others.contains(piece) && piece != english && HasLetters(english)) shown.insert(english);
            return english;
        };
        DrawText({.text = "Hello!"});        // the fonts are found once for all processes
    }

    // Empty when it ends as expected and no sooner, else what happened.
    std::string Judge(Case wanted) {
        Language language = LanguageOf(wanted.language);
        if (app.strings.CurLang() != language) app.strings.SetCurLang(language);
        // The level's name has to change before the scene is read, because the translation above
        // compares with it. The texts belong to the old level and are fetched anew when Unknown
        // needs them.
        if (std::exchange(level, wanted.level) != wanted.level) {
            texts.reset();
            scene = app.Read(level);
        }
        End end = Play(wanted);
        if (end.failure.empty()) end.failure = Unknown();
        // Who has to start again hasn't won, which is enough for a list that expects "lost" or
        // "open".
        bool fits = end.how == wanted.expect || (end.how == "again" && wanted.expect != "won");
        if (!fits && end.failure.empty()) return "ended " + end.how + ", not " + wanted.expect;
        if (!end.failure.empty() || wanted.expect != "won" || wanted.mouse) return end.failure;
        // Waits may be left over when the level is won, other steps may not.
        auto spare = std::ranges::find_if_not(end.left, StepPlayer::IsWait);
        if (spare != end.left.end()) return "is won before \"" + *spare + '"';
        while (!wanted.steps.empty() && StepPlayer::IsWait(wanted.steps.back())) wanted.steps.pop_back();
        if (wanted.steps.empty()) return "";             // waiting is the answer
        // The second play shows whether the last real step is needed: "tap boat, wait 1, tap moon,
        // wait 2" is played again as "tap boat, wait 1" and must not win.
        wanted.steps.pop_back();
        return Play(wanted).how == "won" ? "is won without its last step" : "";
    }

private:
    End Play(const Case&);

    // A text that translators don't get.
    std::string Unknown() {
        // Texts are noted in English only, so other languages stop here, and so do levels that
        // name their own languages.
        if (shown.empty() || SceneReader::Parse(app, level).contains("languages")) return "";
        if (!texts) texts = TextsOf(app, level);
        auto unknown = std::ranges::find_if_not(shown, [this](const std::string& text) { return texts->Have(text); });
        return unknown == shown.end() ? "" : "nobody can translate \"" + *unknown + '"';
    }

    // The order counts: the app is built with the clock, and the scene, declared later, is
    // destroyed before the app.
    Clock clock;
    App app;
    std::string level;
    std::unique_ptr<Scene> scene;
    std::optional<LevelTexts> texts;
    std::set<std::string> shown;                 // in English
};

End Stage::Play(const Case& wanted) {
    constexpr float patience = 15;
    // Counted before the level is built, so that errors while it is built fail the list too.
    int errors = LoggedErrors();
    End end;
    bool over = false;
    Words left = wanted.steps;
    shown.clear();
    // Declared after the variables that its handlers refer to, so it is gone before they are.
    FreshLevel game(app, level, wanted.mouse, wanted.hurry);
    // The first of the steps left is the one under way and doesn't count as spare. If the level
    // ends during b of "a, b, c", {b, c} is left and {c} is kept.
    game.level.ended.Add([&](bool) { end.left = {left.begin() + !left.empty(), left.end()}; });
    game.level.passed.Add([&] { over = true, end.how = "won"; });
    game.level.failed.Add([&] {
        over = true;
        if (end.how == "open") end.how = "again";            // no wrong mark for who has only looked on
    });
    game.level.marked.Add([&](bool right) { if (!right) end.how = "lost"; });
    game.player.did.Add([&](const std::string&) { left.erase(left.begin()); });
    game.player.Begin(wanted.steps);
    // Patience runs only once the player has done all steps, however long these take; then the
    // level has 15 seconds to end.
    for (float after = 0; !over && after < patience; after += game.player.IsDone() ? StepPlayer::frame : 0) {
        game.Frame();
        if (!game.player.Failure().empty() && game.player.IsDone()) return {.failure = game.player.Failure()};
    }
    if (LoggedErrors() != errors) end.failure = "a script failed";
    return end;
}

static Score PlayCases(const std::filesystem::path& packs, const std::vector<Case>& cases) {
    Stage stage(packs);
    std::vector<std::string> results = ShareOut(cases.size(), [&](size_t i) { return stage.Judge(cases[i]); });
    Score score;
    // A set, so that a fault shared by many lists is printed once, though each of them counts as
    // failed.
    std::set<std::string> faults;            // of scenes that can't be read: they begin with the file, and fail all its lists
    for (size_t i = 0; i < cases.size(); i++) {
        const std::string& result = results[i];
        (result.empty() ? score.passed : score.failed)++;
        if (result.starts_with('/')) faults.insert(result);
        else if (!result.empty()) fmt::print("{} [{}]: {}\n", cases[i].Name(), fmt::join(cases[i].steps, ", "), result);
    }
    for (const std::string& fault : faults) fmt::print("{}\n", fault);
    return score;
}

// Languages that are told from the first to the last level must stay so. A new level speaks English until somebody has told it.
static std::string Untranslated(App& app, const std::string& level) {
    std::string missing;
    const LevelTexts texts = TextsOf(app, level);
    for (const std::string& language : WholeLanguages(app)) {
        const Catalogue catalogue(app.texts.Get(language + ".mo"));
        auto isTold = [&](const LevelText& text) { return !catalogue.Find(text.context, text.english).empty(); };
        // A language without a single text of this level is passed over. As soon as one is told,
        // each missing one gets a line.
        if (std::ranges::none_of(texts.all, isTold)) continue;
        for (const LevelText& text : texts.all)
            if (!isTold(text)) missing += fmt::format("{} ({}): \"{}\" isn't translated\n", level, language, text.english);
    }
    return missing;
}

Score PlayLists(const std::filesystem::path& packs, Words levels, bool mouse) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    if (levels.empty()) levels = AllLevels(app.scenes);
    std::vector<Case> cases;
    for (const std::string& level : levels) std::ranges::move(CasesOf(app, level), std::back_inserter(cases));
    if (mouse) std::erase_if(cases, [](const Case& one) { return one.expect != "won"; });
    // Judge plays mouse cases once, without the search for needless steps.
    for (Case& one : cases) one.mouse = mouse;
    Score score = PlayCases(packs, cases);
    for (const std::string& missing : ShareOut(levels.size(), [&](size_t i) { return Untranslated(app, levels[i]); })) {
        // Each missing text ends with a line break, so these are counted.
        score.failed += std::ranges::count(missing, '\n');
        fmt::print("{}", missing);
    }
    return score;
}

Score LookOn(const std::filesystem::path& packs, const Words& levels) {
    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    std::vector<Case> cases;
    for (const std::string& level : levels.empty() ? AllLevels(app.scenes) : levels) {
        std::vector<Case> own = CasesOf(app, level);
        auto onlyWaits = [](const Case& one) { return one.expect == "won" && std::ranges::all_of(one.steps, StepPlayer::IsWait); };
        // Levels that waiting wins are left out. The others must survive 75 seconds and the
        // patience after them. CasesOf throws rather than return nothing, so there is a first
        // case.
        if (std::ranges::none_of(own, onlyWaits)) cases.push_back({level, own[0].language, "open", {"wait 75"}});
    }
    return PlayCases(packs, cases);
}

int CheckLevels(const std::filesystem::path& packs, Words words) {
    std::string file = TakeOption(words, "--file"), seed = TakeOption(words, "--wild");
    // All options are taken out before one is chosen, so that only names remain in the words. If
    // several are given, the order below decides, beginning with the file.
    auto asks = [&](const char* option) { return std::erase(words, option) > 0; };
    bool mouse = asks("--mouse"), idle = asks("--idle"), ground = asks("--ground"), accidents = asks("--accidents");
    bool screens = asks("--screens");
    RefuseStale(packs, words);
    Score score = !file.empty() ? PlayCases(packs, CasesIn(file)) : !seed.empty() ? PlayWildly(packs, words, uint32_t(std::stoul(seed)))
        : idle ? LookOn(packs, words) : ground ? CheckGround(packs, words) : accidents ? PlayAccidents(packs, words)
        : screens ? CheckScreens(packs, words) : PlayLists(packs, words, mouse);
    fmt::print("{} passed, {} failed\n", score.passed, score.failed);
    return score.failed ? 1 : 0;
}
