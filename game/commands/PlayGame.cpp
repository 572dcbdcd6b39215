#include "game/commands/Commands.h"
#include "game/commands/GameWindow.h"
#include "game/commands/OnlyGame.h"
#include "game/core/Strings.h"
#include "sdk/Sdk.h"
#include "services/DesktopNotifications.h"

#include <random>

// Where a Linux program keeps what its player does.
std::filesystem::path Home() {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (data && *data ? std::filesystem::path(data) : std::filesystem::path(home ? home : ".") / ".local/share") / "zindle";
}

int PlayGame(const std::filesystem::path& packs, Words words) {
    std::string levels = TakeOption(words, "--levels"), services = TakeOption(words, "--services");
    std::string backend = TakeOption(words, "--backend"), pair = TakeOption(words, "--pair");
    bool mediated = TakeOption(words, "--ads") == "mediated";
    OnlyGame only(Home());
    if (!only.IsFirst()) {
        LogInfo("The game is open already.");
        return 0;
    }
    DesktopNotifications desktop;
    Clock clock;
    GameWindow game({.packs = packs, .home = Home(), .locale = SystemLocale(), .seed = std::random_device()(), .levels = levels,
                     .backend = backend, .mediated = mediated, .services = services, .pair = pair, .desktop = &desktop,
                     .teaches = true}, clock);
    game.app.audio.PlayMusic("music");
    ShowScene(game.app, words.empty() ? "Splash" : words[0]);
    game.app.sdk.Start();
    while (game.Frame()) {
        if (only.WasCalled()) game.window.Restore();
        desktop.Hear();
    }
    game.window.Hide();
    only.CloseWindow();
    game.app.Finish();
    return 0;
}
