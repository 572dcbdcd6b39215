/*
 * Runs the game in its window, frame after frame, until Frame returns false. Before that PlayGame
 * takes its options, checks the scene and makes sure that no other game has the home folder.
 * Between frames it answers calls from games that were started later. A word that it doesn't
 * understand ends in an exception before a window opens or a running game is called.
 */
#include "engine/base/Archive.h"
#include "game/commands/Commands.h"
#include "game/commands/GameWindow.h"
#include "game/commands/OnlyGame.h"
#include "game/core/Strings.h"
#include "sdk/CrashReports.h"
#include "services/DesktopNotifications.h"

#include <random>

// Where a Linux program keeps what its player does.
std::filesystem::path Home() {
    // An empty variable counts as unset. With only HOME=/home/me the folder is
    // /home/me/.local/share/zindle, and with neither it lies below the current folder.
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (data && *data ? std::filesystem::path(data) : std::filesystem::path(home ? home : ".") / ".local/share") / "zindle";
}

// Levels that aren't packed are known only to the game itself.
static std::string SceneIn(const std::filesystem::path& packs, const Words& words, bool arePacked) {
    if (words.empty()) return "";
    bool isKnown = arePacked ? Archive(packs / "scenes.pack").Has(words[0]) : !words[0].starts_with('-');
    if (!isKnown) throw std::runtime_error("there is no command, level or screen \"" + words[0] + "\", see zindle --help");
    if (words.size() > 1) throw std::runtime_error(words[1] + " means nothing here, see zindle --help");
    return words[0];
}

int PlayGame(const std::filesystem::path& packs, Words words) {
    std::string levels = TakeOption(words, "--levels"), services = TakeOption(words, "--services");
    std::string backend = TakeOption(words, "--backend"), pair = TakeOption(words, "--pair");
    std::string ads = TakeOption(words, "--ads");
    if (!ads.empty() && ads != "mediated" && ads != "optimised") throw std::runtime_error("--ads can only be mediated or optimised");
    // The options must be out of the words by now, since whatever follows the scene is refused.
    const std::string scene = SceneIn(packs, words, levels.empty());
    // Declared before the game and so destroyed after it: the home folder stays locked until the
    // game is gone.
    OnlyGame only(Home(), packs, scene);
    if (!only.IsFirst()) {
        LogInfo("The game is open already.");
        return 0;
    }
    DesktopNotifications desktop;
    Clock clock;
    GameWindow game({.packs = packs, .home = Home(), .locale = SystemLocale(), .seed = std::random_device()(), .levels = levels,
                     .backend = backend, .ads = ads, .services = services, .pair = pair, .desktop = &desktop,
                     .teaches = true}, clock);
    game.app.audio.PlayMusic("music");
    ShowScene(game.app, scene.empty() ? "Splash" : scene);
    game.app.sdk.Start();
    try {
        while (game.Frame()) {
            if (only.WasCalled()) {
                game.window.Restore();
                // A call without a scene only brings the window back and leaves the player where
                // he is.
                if (std::string wanted = only.Wanted(); !wanted.empty()) Guarded([&] { ShowScene(game.app, wanted); });
            }
            desktop.Hear();
        }
    } catch (const std::exception& error) {
        game.app.crashes.Report(error.what());
        throw;
    }
    game.window.Hide();
    // Comes before Finish, so that a newcomer waits for the home folder from now on instead of
    // calling a game that is about to end.
    only.CloseWindow();
    game.app.Finish();
    return 0;
}
