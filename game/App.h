#pragma once
#include "engine/base/Preferences.h"
#include "engine/base/Waits.h"
#include "engine/scene/Layers.h"

class AchievementManager;
class AdjustEventController;
class AdManager;
class Ads;
class Analytics;
class Backend;
class BackendServices;
class CashLinkManager;
class CrashReports;
class CrossPromo;
class Economy;
class GameManager;
struct GameValues;
class Gifts;
class Http;
class InternetGate;
class LevelChallenge;
class LevelOrder;
class LocalAdNetwork;
class LocalAnalytics;
class LocalCashRewards;
class LocalConsent;
class LocalGameServices;
class LocalPushMessages;
class LocalSocialSignIn;
class Mouse;
class MyNotificationController;
class Notifications;
class Outside;
class PlayGamesStats;
class ProgressSyncService;
class Qa;
class RemoteLevels;
class Sdk;
class SocialLoginPromoOfficer;
class SocialLoginService;
class StandIns;
class Strings;
class SuccessRoute;
class TellTale;
class Weekly;

// Owns everything that lives as long as the game. Whoever speaks with a part includes that part's header.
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
        std::string ads = {};                    // where they come from: "mediated", "optimised" or one network alone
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
    void Finish();                               // she closes the game

    static constexpr const char* version = "1.0";
    static constexpr int barsHeight = 10, controlsHeight = 15, popupHeight = 20, changeHeight = 25, adHeight = 40,
                         signHeight = 45;

    float foot = 0;                              // canvas units below the canvas, for a banner
    const bool teaches;
    Waits waits;                                 // in real time, for what outlives a screen
    Preferences preferences;
    const Archive texts;

private:
    template <class Part, class... Args> Part& Make(Args&&... args);
    struct Parts : std::vector<std::shared_ptr<void>> {
        ~Parts() { while (!empty()) pop_back(); }                // the last one first
    } parts;

public:
    // In the order in which they are made.
    Http& http;
    Backend& backend;
    BackendServices& backendServices;
    Strings& strings;
    LevelOrder& order;
    StandIns& standIns;
    TellTale& tellTale;
    LocalAnalytics& localAnalytics;
    LocalConsent& localConsent;
    GameValues& values;
    Sdk& sdk;
    Analytics& analytics;
    Economy& economy;
    Gifts& gifts;
    Weekly& weekly;
    SuccessRoute& successRoute;
    Outside& outside;
    Mouse& mouse;
    GameManager& game;
    LocalAdNetwork& adNetwork;
    AdManager& adManager;
    Ads& ads;
    LevelChallenge& challenge;
    RemoteLevels& remoteLevels;
    LocalGameServices& gameServices;
    PlayGamesStats& stats;
    AchievementManager& achievements;
    AdjustEventController& adjustEvents;
    Notifications& notifications;
    MyNotificationController& reminders;
    InternetGate& internetGate;
    LocalSocialSignIn& socialSignIn;
    ProgressSyncService& progressSync;
    SocialLoginService& socialLogin;
    SocialLoginPromoOfficer& loginPromo;
    LocalCashRewards& cashRewards;
    CashLinkManager& cashLink;
    LocalPushMessages& pushMessages;
    CrashReports& crashes;
    CrossPromo& crossPromo;
    Qa& qa;                                      // after all that it hears
    Layers layers;                               // last: what is open still speaks with all others

private:
    void Connect();
    void ConnectServices();
    void ConnectTester(const std::string& code);
    std::string LevelText(const std::string& sceneName, const std::string& key) const;
    Scene& Open(const std::string& sceneName, int height, bool covers);

    std::string shown;
    long changes = 0;                            // of the screen
    double leftAt = 0;                           // when the player was away the last time
};
