#include "game/core/App.h"

#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/PieceKeys.h"
#include "game/screens/Screen.h"

App::App(const Options& options, const Clock& clock)
    : Engine(options.packs, clock, options.seed, options.silent),
      preferences(options.home.empty() ? "" : options.home / "preferences.json"),
      texts(options.packs / "texts.pack"),
      strings(texts, preferences, options.locale),
      order(texts, preferences, strings, options.home),
      remoteConfig(options.home / "remote.json"),
      economy(clock, preferences),
      weekly(clock, preferences, strings, analytics),
      game(*this),
      challenge(clock, preferences, values, analytics, [this] { return game.LastUnlockedLevel(); },
                [this] { return int(order.Levels().size()) - 2; }),
      layers(*this),
      keys(LevelPieceKeys()) {
    text = [this](const std::string& sceneName, const std::string& key) { return LevelText(sceneName, key); };
    auto useLanguage = [this] { language = CodeOf(strings.CurLang()); };
    strings.languageChanged.Add(useLanguage);
    useLanguage();
    remoteConfig.fetched.Add([this] { values.Read(remoteConfig, preferences); });
}

// A scene's "{question}", "{hint}" and "{endText}" are its own level's; every other key is the game's.
std::string App::LevelText(const std::string& sceneName, const std::string& key) const {
    bool ofLevel = key == "question" || key == "hint" || key == "endText";
    return strings.Text(ofLevel ? key + "_" + std::to_string(std::atoi(sceneName.c_str() + 5)) : key);
}

std::unique_ptr<Scene> App::Read(const std::string& sceneName) {
    return SceneReader(*this, keys).Read(sceneName);
}

Scene& App::Show(const std::string& sceneName) {
    std::unique_ptr<Scene> scene = Read(sceneName);
    layers.CloseBelow(controlsHeight);
    shown = sceneName;
    if (auto* level = scene->root.Get<LevelBase>()) {
        level->passed.Add([this] { game.LevelPassed(); });
        level->failed.Add([this] { game.ReopenLevel(); });
        Scene& bars = OpenBar("LevelBars");
        if (scene->root.Find("question")) bars.root.Find("question")->Hide();        // the level plays with it
    }
    return layers.Open({std::move(scene), 0, false, [this] { return game.Back(); }});
}

Scene& App::Open(const std::string& sceneName, int height, bool covers) {
    std::unique_ptr<Scene> scene = Read(sceneName);
    auto* script = scene->root.Get<Screen>();
    return layers.Open({std::move(scene), height, covers, [script] { return script && script->Back(); }});
}

void App::Step(float seconds) {
    layers.Step(seconds);
    preferences.Store();
}
