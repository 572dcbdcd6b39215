#pragma once
#include "engine/base/Preferences.h"
#include "engine/base/Waits.h"
#include "engine/scene/Layers.h"

class Notifications;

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
    const Options options;
    Waits waits;                                 // in real time, for what outlives a screen
    Preferences preferences;
    const Archive texts;

private:
    template <class Part, class... Args> Part& Make(Args&&... args);
    std::filesystem::path InHome(const char* name) const;        // nothing is kept there when there is no home
    struct Parts : std::vector<std::shared_ptr<void>> {
        ~Parts() { while (!empty()) pop_back(); }                // the last one first
    } parts;

public:
    // In the order in which they are made. A new part is told here, and App.cpp includes its header; what needs more than
    // other parts is made there.
    class Http& http = Make<Http>(loop);
    class Backend& backend;
    class BackendServices& backendServices = Make<BackendServices>(backend, version);
    class Strings& strings = Make<Strings>(texts, preferences, options.locale);
    class LevelOrder& order = Make<LevelOrder>(texts, preferences, strings, options.home);
    class StandIns& standIns = Make<StandIns>(waits, options.services);
    class TellTale& tellTale = Make<TellTale>(clock, InHome("told.txt"));
    class LocalAnalytics& localAnalytics = Make<LocalAnalytics>(standIns, tellTale);
    class LocalConsent& localConsent = Make<LocalConsent>(standIns, preferences);
    struct GameValues& values = Make<GameValues>();
    class Sdk& sdk;
    class Analytics& analytics;
    class Economy& economy = Make<Economy>(clock, preferences);
    class Gifts& gifts = Make<Gifts>(clock, preferences);
    class Weekly& weekly = Make<Weekly>(clock, preferences, strings, analytics);
    class SuccessRoute& successRoute = Make<SuccessRoute>();
    class Outside& outside = Make<Outside>();
    class Mouse& mouse = Make<Mouse>(pointers);
    class GameManager& game = Make<GameManager>(*this);
    class LocalAdNetwork& adNetwork = Make<LocalAdNetwork>(standIns, tellTale);
    class AdManager& adManager;
    class Ads& ads;
    class LevelChallenge& challenge;
    class RemoteLevels& remoteLevels;
    class LocalGameServices& gameServices = Make<LocalGameServices>(standIns, tellTale);
    class PlayGamesStats& stats = Make<PlayGamesStats>(gameServices);
    class AchievementManager& achievements = Make<AchievementManager>(clock, preferences, values, game, gifts, weekly, challenge,
                                                                      gameServices, stats);
    class AdjustEventController& adjustEvents;
    Notifications& notifications;
    class MyNotificationController& reminders = Make<MyNotificationController>(clock, preferences, random, strings, values, game, gifts,
                                                                               weekly, challenge, notifications);
    class InternetGate& internetGate = Make<InternetGate>(clock, waits, http, outside, game, values);
    class LocalSocialSignIn& socialSignIn = Make<LocalSocialSignIn>(standIns);
    class ProgressSyncService& progressSync;
    class SocialLoginService& socialLogin = Make<SocialLoginService>(waits, analytics, backend, socialSignIn, progressSync,
                                                                      values);
    class SocialLoginPromoOfficer& loginPromo = Make<SocialLoginPromoOfficer>(clock, preferences, analytics, values, game, socialLogin);
    class LocalCashRewards& cashRewards = Make<LocalCashRewards>(standIns, preferences, tellTale);
    class CashLinkManager& cashLink;
    class LocalPushMessages& pushMessages = Make<LocalPushMessages>(standIns, tellTale);
    class CrashReports& crashes;
    class CrossPromo& crossPromo = Make<CrossPromo>(options.backend, InHome("films"), http, waits);
    class Qa& qa;                                // after all that it hears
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
