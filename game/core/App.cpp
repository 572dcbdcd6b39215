#include "game/core/App.h"

#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/PieceKeys.h"

App::App(const Options& options, const Clock& clock)
    : Engine(options.packs, clock, options.seed, options.silent),
      preferences(options.home.empty() ? "" : options.home / "preferences.json"),
      texts(options.packs / "texts.pack"),
      strings(texts, preferences, options.locale),
      order(texts, preferences, strings, options.home),
      remoteConfig(options.home / "remote.json"),
      economy(clock, preferences),
      weekly(clock, preferences, strings, analytics),
      layers(*this),
      game(*this),
      challenge(clock, preferences, values, analytics, [this] { return game.LastUnlockedLevel(); },
                [this] { return int(order.Levels().size()) - 2; }),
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
    std::unique_ptr<Scene> next = Read(sceneName);
    if (auto* level = next->root.Get<LevelBase>()) {
        level->passed.Add([this] { game.LevelPassed(); });
        level->failed.Add([this] { game.ReopenLevel(); });
    }
    if (scene) layers.Close(*scene);
    shown = sceneName;
    scene = &layers.Open({std::move(next), 0, false, [this] { return game.Back(); }});
    return *scene;
}

void App::Step(float seconds) {
    layers.Step(seconds);
    preferences.Store();
}
