#include "engine/draw/Window.h"
#include "game/commands/Commands.h"
#include "game/commands/MousePlayer.h"
#include "game/levels/framework/LevelBase.h"
#include "game/screens/Popup.h"

#include <cstdio>

// Screens and popups are drawn as they are after the first level or over it.
static Scene& Open(App& app, const std::string& scene) {
    if (!app.Read(scene)->root.Get<Screen>()) return app.Show(scene);
    app.game.OpenLevel(1);
    app.Step(StepPlayer::frame);
    return app.Read(scene)->root.Get<Popup>() ? app.OpenPopup(scene) : app.Show(scene);
}

int DrawScene(const std::filesystem::path& packs, Words words) {
    std::string after = TakeOption(words, "--after"), size = TakeOption(words, "--size"), language = TakeOption(words, "--lang");
    bool mouse = std::erase(words, "--mouse") > 0;
    int width = 800, height = 1422;
    if (!size.empty() && std::sscanf(size.c_str(), "%dx%d", &width, &height) != 2) throw std::runtime_error("no size: " + size);
    if (words.size() != 2) throw std::runtime_error("zindle picture Level112 out.png [--after N] [--mouse] [--size 800x1067] [--lang ar]");

    Clock clock;
    App app({.packs = packs, .home = {}, .silent = true}, clock);
    if (!language.empty()) app.strings.SetCurLang(LanguageOf(language));
    Window window("Zindle", {float(width), float(height)}, false);
    Scene& scene = Open(app, words[0]);
    auto run = [&](float seconds) {
        for (float passed = 0; passed < seconds; passed += StepPlayer::frame) app.Step(StepPlayer::frame);
    };
    run(1);
    if (!after.empty()) {
        SceneReader::Json won = SceneReader::Parse(app, words[0]).at("won");
        if (won[0].is_array()) won = SceneReader::Json(won[0]);
        auto steps = won.get<Words>();
        steps.resize(std::min(steps.size(), size_t(std::stoul(after))));
        std::unique_ptr<StepPlayer> player = MakePlayer(app, scene, mouse, false);
        player->Begin(steps);
        auto& level = *scene.root.Get<LevelBase>();
        // The list may go on after the end, but the level leaves once its mark has been seen.
        for (float over = 0; !player->IsDone() && over < 0.9f; over += level.IsOver() ? StepPlayer::frame : 0) {
            player->Frame();
            app.Step(StepPlayer::frame);
        }
        if (player->IsDone() && !player->Failure().empty()) LogError("{}", player->Failure());
    }
    window.GetRenderer().Show(app.layers.Draw());
    window.GetRenderer().Save(words[1]);
    return LoggedErrors() ? 1 : 0;
}
