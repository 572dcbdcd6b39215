#pragma once
#include "backend/BackendServices.h"
#include "engine/base/Preferences.h"
#include "engine/base/Waits.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneReader.h"
#include "game/cashlink/CashLinkManager.h"
#include "game/core/AdManager.h"
#include "game/core/Economy.h"
#include "game/core/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LevelOrder.h"
#include "game/core/Outside.h"
#include "game/core/RemoteLevels.h"
#include "game/core/Strings.h"
#include "game/core/SuccessRoute.h"
#include "game/modes/LevelChallenge.h"
#include "game/modes/Weekly.h"
#include "game/pc/Mouse.h"
#include "game/services/AchievementManager.h"
#include "game/services/AdjustEventController.h"
#include "game/services/InternetGate.h"
#include "game/services/MyNotificationController.h"
#include "game/services/PlayGamesStats.h"
#include "game/services/ProgressSyncService.h"
#include "game/services/SocialLoginPromoOfficer.h"
#include "game/services/SocialLoginService.h"
#include "sdk/Sdk.h"
#include "sdk/ads/AppOpenAds.h"
#include "services/CashRewards.h"
#include "services/LocalAdNetwork.h"
#include "services/Notifications.h"
#include "services/SocialSignIn.h"

class CrossPromo;
class Qa;

// Owns everything that lives as long as the game, in the order in which it is made.
class App : public Engine {
public:
    struct Options {
        std::filesystem::path packs;             // beside the program
        std::filesystem::path home;              // what the player keeps; none: only for this run
        std::string locale = "en";
        uint32_t seed = 1;
        bool silent = false;
        std::string levels = {};                 // the folder or web address of levels that aren't packed
        std::string backend = {};                // the address of our servers; none: the game does without
        std::string services = {};               // how their stand-ins answer: "consent=late attribution=silent"
        std::string pair = {};                   // the code of a tester who wants to read along
        Notifications* desktop = nullptr;        // none: nobody is reminded of anything
        bool teaches = false;                    // the mouse's controls, to a player who is new to them
    };
    App(const Options& options, const Clock& clock);
    ~App();

    // Puts a screen or a level in place of the present one and all that is open over it, at the end of the frame.
    Scene& Show(const std::string& sceneName);
    const std::string& Shown() const { return shown; }
    Scene& OpenBar(const std::string& sceneName) { return Open(sceneName, barsHeight, false); }
    Scene& OpenPopup(const std::string& sceneName) { return Open(sceneName, popupHeight, true); }    // below all rests
    Scene& OpenAd(const std::string& sceneName, bool covers) { return Open(sceneName, adHeight, covers); }
    Scene& OpenSign(const std::string& sceneName) { return Open(sceneName, signHeight, false); }
    void OpenControls(Scene& level);             // with which a mouse plays it
    std::unique_ptr<Scene> Read(const std::string& sceneName);

    void ApplySound();                           // the player's switches for sounds and music

    // For what follows a wait: it is dropped when another screen was shown meanwhile.
    Action IfStillHere(Action then) const;

    void Step(float seconds);                    // one frame; what changed in it is stored at its end
    void Rest();                                 // in place of a frame while the player is away

    static constexpr const char* version = "1.0";
    static constexpr int barsHeight = 10, controlsHeight = 15, popupHeight = 20, changeHeight = 25, adHeight = 40,
                         signHeight = 45;

    float foot = 0;                              // canvas units below the canvas, for a banner
    double played = 0;                           // seconds; the time away doesn't count
    Waits waits;                                 // in real time, for what outlives a screen
    Preferences preferences;
    Http http{loop};
    Backend backend;
    BackendServices backendServices{backend, version};
    const Archive texts;
    Strings strings;
    LevelOrder order;
    StandIns standIns;
    TellTale tellTale;
    LocalRemoteConfig remoteConfig;
    LocalAnalytics localAnalytics;
    LocalAttribution localAttribution;
    LocalConsent localConsent;
    LocalSocial localSocial;
    GameValues values;
    Sdk sdk;
    Analytics& analytics = sdk.analytics;
    LocalAdNetwork adNetwork;
    Ads ads;
    AppOpenAds appOpenAds;
    Economy economy;
    Gifts gifts;
    Weekly weekly;
    SuccessRoute successRoute;
    Outside outside;
    Mouse mouse{pointers};
    const bool teaches;
    GameManager game;
    AdManager adManager;
    LevelChallenge challenge;
    RemoteLevels remoteLevels;
    LocalGameServices gameServices;
    PlayGamesStats stats{gameServices};
    AchievementManager achievements;
    AdjustEventController adjustEvents;
    Notifications noDesktop;
    Notifications& notifications;
    MyNotificationController reminders;
    InternetGate internetGate;
    LocalSocialSignIn socialSignIn;
    SocialLoginService socialLogin;
    SocialLoginPromoOfficer loginPromo;
    ProgressSyncService progressSync;
    LocalCashRewards cashRewards;
    CashLinkManager cashLink;
    const std::unique_ptr<CrossPromo> crossPromo;
    std::unique_ptr<Qa> qa;                      // made after all that it hears
    Layers layers;                               // last: what is open still speaks with all others

private:
    void Connect();
    void ConnectTester(const std::string& code);
    std::string LevelText(const std::string& sceneName, const std::string& key) const;
    Scene& Open(const std::string& sceneName, int height, bool covers);

    const PieceKeys keys;
    std::string shown;
    long changes = 0;                            // of the screen
    double leftAt = 0;                           // when the player was away the last time
};
