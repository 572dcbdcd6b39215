#pragma once
#include "engine/base/Preferences.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneReader.h"
#include "game/core/Economy.h"
#include "game/core/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/LevelOrder.h"
#include "game/core/Strings.h"
#include "game/modes/LevelChallenge.h"
#include "game/modes/Weekly.h"
#include "services/Ads.h"
#include "services/Analytics.h"
#include "services/RemoteConfig.h"

// Owns everything that lives as long as the game, in the order in which it is made.
class App : public Engine {
public:
    struct Options {
        std::filesystem::path packs;             // beside the program
        std::filesystem::path home;              // what the player keeps; none: only for this run
        std::string locale = "en";
        uint32_t seed = 1;
        bool silent = false;
    };
    App(const Options& options, const Clock& clock);

    // Puts a screen or a level in place of the present one and all that is open over it, at the end of the frame.
    Scene& Show(const std::string& sceneName);
    const std::string& Shown() const { return shown; }
    Scene& OpenBar(const std::string& sceneName) { return Open(sceneName, barsHeight, false); }
    Scene& OpenPopup(const std::string& sceneName) { return Open(sceneName, popupHeight, true); }      // what is below stands still
    std::unique_ptr<Scene> Read(const std::string& sceneName);

    void Step(float seconds);                    // one frame; what changed in it is stored at its end

    Action minimise = [] {};                     // sends the game to the background

    static constexpr int barsHeight = 10, popupHeight = 20, controlsHeight = 30, adHeight = 40;

    Preferences preferences;
    const Archive texts;
    Strings strings;
    LevelOrder order;
    LocalRemoteConfig remoteConfig;
    GameValues values;
    LocalAnalytics localAnalytics;
    Analytics& analytics = localAnalytics;
    Economy economy;
    Weekly weekly;
    GameManager game;
    LevelChallenge challenge;
    Layers layers;                               // last: what is open still speaks with all others

private:
    std::string LevelText(const std::string& sceneName, const std::string& key) const;

    Scene& Open(const std::string& sceneName, int height, bool covers);

    const PieceKeys keys;
    std::string shown;
};
