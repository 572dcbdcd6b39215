/*
 * Builds the parts that live as long as the game, ties them together and runs the frames. The
 * constructor makes the parts, then Connect, ConnectServices and ConnectTester hang actions on
 * their signals, so that most parts needn't know each other. What the player sees goes through
 * Show, which replaces the screen, or Open, which lays a scene over it at a given height; both
 * build it with Read and hand it to the layers. Step runs a frame, Rest takes its place while the
 * player is away, and Finish saves at the end.
 */
#include "game/App.h"

#include "backend/BackendServices.h"
#include "engine/base/Development.h"
#include "engine/draw/Film.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/SceneReader.h"
#include "game/GameManager.h"
#include "game/cashlink/CashLinkPopup.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LevelChallenge.h"
#include "game/core/LevelOrder.h"
#include "game/core/Outside.h"
#include "game/core/RemoteLevels.h"
#include "game/core/Stored.h"
#include "game/core/SuccessRoute.h"
#include "game/core/Weekly.h"
#include "game/levels/framework/Echo.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/PieceKeys.h"
#include "game/pc/Mouse.h"
#include "game/screens/Afterimage.h"
#include "game/screens/ConsentPopup.h"
#include "game/screens/HouseAd.h"
#include "game/screens/StandInPage.h"
#include "game/services/AchievementManager.h"
#include "game/services/AdManager.h"
#include "game/services/AdPlans.h"
#include "game/services/AdjustEventController.h"
#include "game/services/CashLinkManager.h"
#include "game/services/InternetGate.h"
#include "game/services/MyNotificationController.h"
#include "game/services/PlayGamesStats.h"
#include "game/services/ProgressSyncService.h"
#include "game/services/PushTopic.h"
#include "game/services/SocialLoginPromoOfficer.h"
#include "game/services/SocialLoginService.h"
#include "sdk/CrashReports.h"
#include "sdk/CrossPromo.h"
#include "sdk/Qa.h"
#include "services/AdOptimiser.h"
#include "services/LocalAdNetwork.h"
#include "services/Notifications.h"
#include "services/SocialSignIn.h"

#include <thread>

// With 25 and 40 this is 32: above the afterimage of a change, below ads and signs.
static constexpr int gateHeight = (App::changeHeight + App::adHeight) / 2;       // from there up all stay when the screen changes

// The parts' list holds the object and the reference only points to it, so it stays good while the
// list grows. A shared_ptr<void> made from a typed one still calls the right destructor.
template <class Part, class... Args> Part& App::Make(Args&&... args) {
    auto part = std::make_shared<Part>(std::forward<Args>(args)...);
    parts.push_back(part);
    return *part;
}

// An empty path, not a relative one, tells a part that there is no home.
std::filesystem::path App::InHome(const char* name) const {
    return options.home.empty() ? "" : options.home / name;
}

// Members are made in the order of their declaration in App.h, not of this list, and those with an
// initialiser there are made in between. A part may use an earlier one at once. A later one may
// only be named in a lambda that runs afterwards, as progressSync does with socialLogin.
App::App(const Options& options, const Clock& clock)
    : Engine(options.packs, clock, options.seed, options.silent),
      options(options),
      preferences(InHome("preferences.json")),
      texts(options.packs / "texts.pack"),
      backend(Make<Backend>(Backend::Options{options.backend, options.home}, http, clock, waits)),
      sdk(Make<Sdk>(clock, waits, preferences, values, Sdk::Services{
          Make<LocalRemoteConfig>(standIns, InHome("remote.json")), localAnalytics, Make<LocalAttribution>(standIns, tellTale),
          localConsent, Make<LocalSocial>(standIns, tellTale)})),
      analytics(sdk.analytics),
      adManager(Make<AdManager>(sdk, AdManager::Services{adNetwork, Make<LocalAdBids>(standIns), Make<LocalAdOptimiser>(standIns, tellTale)},
                                AdPlans::Named(options.ads), values, game, economy, audio)),
      ads(adManager.ads),
      challenge(Make<LevelChallenge>(clock, preferences, values, analytics, [this] { return game.LastUnlockedLevel(); },
                                     [this] { return int(order.Levels().size()) - 2; })),
      remoteLevels(Make<RemoteLevels>(options.levels, InHome("levels"), scenes, http, loop, [this](const std::string& scene) {
          // The fetched scene is built once as a trial and dropped again. Without this test Show
          // would open it as a plain screen, with no bars and nobody listening for a win.
          if (!Read(scene)->root.Get<LevelBase>()) throw std::runtime_error(scene + " has no level's script");
      })),
      adjustEvents(Make<AdjustEventController>(waits, preferences, sdk.attribution, game, outside)),
      notifications(options.desktop ? *options.desktop : Make<Notifications>()),
      progressSync(Make<ProgressSyncService>(clock, waits, preferences, backend, strings, values, outside, game,
                                             options.home, [this] { return socialLogin.IsBusy(); })),
      cashLink(Make<CashLinkManager>(sdk, backend, ads, cashRewards, values, outside, game,
                                     [this](const char* popup, const std::string& placement, Action closed) {
                                         CashLinkPopup::Open(*this, popup, placement, std::move(closed));
                                     })),
      crashes(Make<CrashReports>(sdk, backend, Make<LocalCrashReporter>(clock, InHome("crashes.txt")))),
      qa(Make<Qa>(sdk, ads, backend, backendServices, [this] { return outside.isOnline(); })),
      layers(*this) {
    Connect();
    ConnectServices();
    ConnectTester(options.pair);
    ApplySound();
}

// Members go in reverse order: first the layers, whose scenes still speak with the parts, then the
// parts from the last made to the first, and only then the preferences and waits that they use.
App::~App() = default;

void App::ConnectTester(const std::string& code) {
    qa.switched.Add([this](bool on) {
        // At signHeight it lies above gateHeight, so it stays when the screen changes.
        if (on) OpenSign("QaSign");
        else layers.Close(*layers.Find("QaSign"));
    });
    qa.Hear(outside.left, [this] {
        leftAt = clock.Seconds();
        return QaMessages::Left();
    });
    // The exchange puts leftAt back to 0, which stands for not having left, so a second return in
    // a row reports nothing. Left at 100 and back at 130 gives 30 seconds.
    outside.cameBack.Add([this] { if (double left = std::exchange(leftAt, 0)) qa.Add(QaMessages::CameBack(clock.Seconds() - left)); });
    adManager.blocked.Add([this](const QaMessage& message) { qa.AddOnce(message); });
    // Started last, so that whatever it sets off finds its listeners in place.
    qa.Start(code);
}

// The switches are only read here, so this has to be called again after one of them was changed.
void App::ApplySound() {
    audio.SetOn(Audio::Group::Sound, Stored::soundOn.In(preferences));
    audio.SetOn(Audio::Group::Music, Stored::musicOn.In(preferences));
}

// Our lists of games have codes of their own, and not every language.
static std::string CodeInLists(Language language) {
    using enum Language;
    bool hasNone = language == CNS || language == CNT || language == HI || language == MS;
    return hasNone ? "" : language == IN ? "ID" : NameOf(language);
}

// What each part tells the others.
void App::Connect() {
    text = [this](const std::string& sceneName, const std::string& key) { return LevelText(sceneName, key); };
    translate = [this](auto& sceneName, auto& piece, auto& english) {
        // A piece "7" that shows "7" keeps its text, while a piece "a" that shows "b" is
        // translated.
        bool isTyped = piece == "entry" || (piece.size() == 1 && piece == english);          // with a key of that name
        return isTyped ? english : strings.Translate(sceneName, piece, english);
    };
    auto useLanguage = [this] { language = CodeOf(strings.CurLang()); };
    strings.languageChanged.Add(useLanguage);
    // The signal tells of changes only, so the language at the start is taken over by hand.
    useLanguage();
    game.levelUnlocked.Add([this] { challenge.CheckState(); });
    game.levelStarted.Add([this](int index) { remoteLevels.FetchAhead(order.Levels(), index); });
    // At gateHeight the popup outlasts a change of screen, but ads still open above it.
    internetGate.closed.Add([this] { Open("InternetCheckPopup", gateHeight, true); });
    progressSync.progressRestored.Add([this] {
        // Restored progress leads to another level only from the start screen or during a login.
        // Anywhere else the player stays where she is.
        if (shown != "StartScreen" && !socialLogin.IsBusy()) return;
        loginPromo.Ended(true);                  // the panel goes with its screen
        game.OpenLevel(0);
    });

    ads.ended.Add([this](AdFormat format, bool shown) {
        // Here "shown" is the signal's own argument and hides the member of that name. Once the
        // key is stored, later interstitials change nothing.
        bool isFirst = format == AdFormat::Interstitial && shown && !preferences.Has(Stored::firstInterstitial.key);
        if (isFirst) Stored::firstInterstitial.Set(preferences, 1);
    });
    // Takes the banner's room away at once instead of at the next Show, which works it out anew.
    economy.adsRemoved.Add([this] { foot = 0; });
    outside.notOpened.Add([this] { OpenPopup("AddressPopup"); });
    outside.linkFollowed.Add([this] { adManager.appOpenAds.SetSafeExit(); });
    outside.left.Add([this] { audio.Rest(true); });
    outside.left.Add([this] { adManager.appOpenAds.PlayerLeft(); });
    outside.left.Add([this] { reminders.SetAllNotifications(); });
    outside.cameBack.Add([this] { audio.Rest(false); });
    outside.cameBack.Add([this] { adManager.appOpenAds.PlayerCameBack(); });
    outside.cameBack.Add([this] { ads.IsRewardedReady(); });     // one that is too old by now is loaded anew
    outside.cameBack.Add([this] { notifications.CancelAll(); });
    outside.cameBack.Add([this] { sdk.consentFlow.ComeBack(); });
    // Reminders are otherwise set when the player leaves, so this covers a run that ends without
    // that signal.
    waits.Add(this, 3, [this] { reminders.SetAllNotifications(); });
    notifications.opened.Add([this](const std::string& channel) {
        outside.restore();
        if (channel == MyNotificationController::daily) Show("WeeklyLevels");    // a gift shows itself
    });

    Action offerGift = [this] { game.GiveNotificationGift(); };
    // The gift is offered at several moments, and again on every return, so GiveNotificationGift
    // has to bear being called repeatedly.
    for (int seconds : {2, 4, 8, 10, 15}) waits.Add(this, float(seconds), offerGift);
    ads.rewardedLoaded.Add(offerGift);
    outside.cameBack.Add(offerGift);
}

void App::ConnectServices() {
    // No member refers to this part; only the parts' list holds it. As the last one made it is the
    // first to go.
    Make<PushTopic>(sdk, reminders, pushMessages);
    sdk.session = fmt::format("gameId={} sdk=3.3.2 app=zindle appVersion={} platform=Linux os={} device={} developmentBuild={} "
                              "mediation={} adjustEnv=Production defines=-",
                              Backend::gameId, version, backend.device.osVersion, backend.device.model, TrueOrFalse(isDevelopmentBuild),
                              options.ads.empty() ? "AdmobMediation" : "MaxAndAdmob");
    // The values known so far are read at once, so the game needn't wait for a fetch.
    values.Read(sdk.remote.Active(), preferences);
    sdk.remote.fetched.Add([this](bool) {
        const RemoteConfig::Values& active = sdk.remote.Active();
        // First of all, because the achievements, the internet gate and the cash link work with
        // these same values and are told of them below.
        values.Read(active, preferences);
        auto levels = active.find("level_order_" + CodeOf(order.OriginalLang()));
        // Without an order for the original language an empty text is handed over.
        order.TryPersistRemote(levels == active.end() ? "" : levels->second);
        achievements.ValuesCame();
        internetGate.Reevaluate();
        cashLink.ValuesCame();
    });
    sdk.consentFlow.isOnline = [this] { return outside.isOnline(); };
    sdk.consent.WhenKnown([this](const Consent& answer) {
        backend.device.areAdIdsAllowed = answer.AnalyticsAllowed();
        // The advertising id is passed on only if the answer allows analytics; otherwise the field
        // is emptied.
        backend.device.vendorAdId = answer.AnalyticsAllowed() ? sdk.attribution.AdvertisingId() : "";
    });
    sdk.startBackend = [this] {
        // Set before the start, so that the backend has its device id from the beginning.
        backend.device.id = sdk.origin.DeviceId();
        backend.Start();
        crossPromo.Fetch(CodeInLists(strings.CurLang()), Film::CanPlay());
    };
    game.levelCompleted.Add([this](int index) {
        // These three are read anew at each completed level, as the attribution may have answered
        // only after the start. They have to be in place before the event is sent.
        backend.device.network = sdk.origin.NetworkInfo();
        backend.device.campaign = sdk.origin.CampaignInfo();
        backend.device.channel = sdk.origin.TrackerNameInfo();
        backendServices.SendLevelCompleteEvent(index);
    });
    adManager.tellServers = [this](auto& index, auto& event) { backendServices.IndexEvent(index, event); };

    // The pages of those that only stand in.
    localConsent.showForm = [this](auto now, auto answered) { ConsentPopup::Ask(*this, now, std::move(answered), sdk.consentFlow.CanChange()); };
    adNetwork.showCard = [this](Action watched, Action closed) { HouseAd::Open(*this, std::move(watched), std::move(closed)); };
    adNetwork.showBanner = [this](bool isShown) { HouseAd::ShowBanner(*this, isShown); };
    ads.awaited.Add([this](bool isAwaited) { HouseAd::ShowComing(*this, isAwaited); });
    socialSignIn.showPage = [this](const std::string& provider, std::function<void(int)> chosen) {
        StandInPage::Open(*this, strings.Text("_SIGN_IN_" + provider), {std::begin(LocalSocialSignIn::players), std::end(LocalSocialSignIn::players)}, std::move(chosen));
    };
    cashRewards.showPage = [this](std::function<void(bool)> chosen) {
        // The page has a single choice, so 0 means yes and any other number counts as no.
        StandInPage::Open(*this, "freecash", {strings.Text("continue")}, [chosen = std::move(chosen)](int choice) { chosen(choice == 0); });
    };
}

// A scene's "{question}", "{hint}", "{endText}", "{level_title}" and "{level_number}" are its own level's, and every
// other key is the game's. A level that isn't packed brings its own.
std::string App::LevelText(const std::string& sceneName, const std::string& key) const {
    // The number is the level's place in the present order, not the one in its scene's name, so it
    // follows a change of order.
    if (key == "level_number") return std::to_string(order.IndexOf(sceneName));
    if (key == "level_title") return strings.Text(key, order.IndexOf(sceneName));
    if (key != "question" && key != "hint" && key != "endText") return strings.Text(key);
    // Skips the five letters of "Level": "hint" in "Level12" becomes "hint_12". The name must have
    // at least five characters.
    std::string ofLevel = key + "_" + std::to_string(std::atoi(sceneName.c_str() + 5));
    // Without a packed text the scene's own data is parsed for the key, and if it isn't there
    // either, the text is empty.
    return strings.Has(ofLevel) ? strings.Text(ofLevel) : SceneReader::Parse(*this, sceneName).value(key, "");
}

std::unique_ptr<Scene> App::Read(const std::string& sceneName) {
    // Made at the first call and shared by all later ones.
    static const PieceKeys keys = LevelPieceKeys();
    std::unique_ptr<Scene> scene = SceneReader(*this, keys).Read(sceneName);
    if (auto* level = scene->root.Get<LevelBase>()) scene->root.Add(std::make_unique<Echo>(*level));
    return scene;
}

Scene& App::Show(const std::string& sceneName) {
    for (const Archive& archive : {std::cref(scenes), std::cref(sounds), std::cref(drawings), std::cref(texts)}) archive.Rest();
    // Read before anything is closed: if it throws, the present screen is still there.
    std::unique_ptr<Scene> scene = Read(sceneName);
    // Taken before the old layers close, since the afterimage is made from what they draw.
    std::vector<DrawItem> seen = layers.Draw();
    // Has to come before the bars are opened, which at height 10 would be closed along with the
    // old screen.
    layers.CloseBelow(gateHeight);
    mouse.Enter(nullptr);
    // Asks for the screen that is being left, so it must stand before "shown" is overwritten.
    adManager.appOpenAds.SetAtStart(shown == "Splash");
    shown = sceneName;
    ads.UpdateBanner();
    foot = adManager.HasBanners() ? 100 : 0;             // also before one is there, so that nothing moves under a finger
    // From here on, actions that IfStillHere wrapped for the old screen do nothing.
    changes++;
    if (auto* level = scene->root.Get<LevelBase>()) {
        level->passed.Add([this] { game.ShowSuccess(); });
        // Builds the same level afresh. The name passed in is then "shown" itself, so the
        // assignment above copies it onto itself.
        level->failed.Add([this] { Show(shown).root.Get<LevelBase>()->reading = 1; });       // by now it's known
        Scene& bars = OpenBar("LevelBars");
        // The reference to the bars holds because they are opened for this level and closed with
        // it. This signal records a win, while "passed" brings up the success screen.
        level->ended.Add([this, &bars](bool won) {
            bars.StopInput();                    // nobody pays to skip what is won
            if (Scene* offer = layers.Find("SkipLevelPanel")) layers.Close(*offer);
            if (won) game.LevelPassed();
        });
        // LevelBars must have pieces named "question" and "title". They are hidden where the level
        // has its own, so that neither is seen twice.
        if (scene->root.Find("question")) bars.root.Find("question")->Hide();        // the level plays with it
        if (scene->root.Find("levelTitle")) bars.root.Find("title")->Hide();
        OpenControls(*scene);
    }
    // Nothing was drawn before the first screen, so it comes without an afterimage.
    if (!seen.empty()) {
        auto image = MakeAfterimage(*this, std::move(seen), [this](Scene& gone) { layers.Close(gone); });
        // Lies over popups and under ads, and closes itself through the function given above. A
        // further change of screen closes it too, as 25 is below gateHeight.
        layers.Open({std::move(image), changeHeight, false, [] { return true; }});
    }
    return layers.Open({std::move(scene), 0, false, [this] { return game.Back(); }});
}

void App::OpenControls(Scene& level) {
    mouse.Enter(&level);
    // Lies between the bars and the popups. If the controls are already open, Open gives them back
    // and only the mouse gets the new level.
    Open("PcControls", controlsHeight, false);
}

// Two fingers on one button open one popup.
Scene& App::Open(const std::string& sceneName, int height, bool covers) {
    // For a scene that is already open, the height and "covers" of this call are ignored.
    if (Scene* open = layers.Find(sceneName)) return *open;
    std::unique_ptr<Scene> scene = Read(sceneName);
    auto* script = scene->root.Get<Screen>();
    // The script belongs to the scene in the same layer, so the pointer lasts as long as the
    // function. A scene without a Screen answers false.
    return layers.Open({std::move(scene), height, covers, [script] { return script && script->Back(); }});
}

Action App::IfStillHere(Action then) const {
    // Keeps the count of changes at the time of wrapping: made at 7, it does nothing once Show has
    // raised the count to 8. Popups and bars don't count, as only Show raises it.
    return [this, then = std::move(then), now = changes] {
        if (changes == now) then();
    };
}

// Answers still come, and reminders go.
void App::Rest() {
    // Waits and layers aren't stepped here, so no game time passes while the player is away.
    loop.Run();
    reminders.Step();
    preferences.Store();
}

// What isn't safe yet has a moment to get there.
void App::Finish() {
    using namespace std::chrono_literals;
    constexpr std::chrono::milliseconds patience = 3s, pause = 10ms;
    // Closing counts as leaving, which silences the sound and sets the reminders. If the player is
    // away already, that has been done.
    if (!outside.IsAway()) outside.left();
    Result<bool> saved = progressSync.Save();
    // At most 300 pauses of 10 milliseconds. The loop has to run in between, or the answer to the
    // save would not come in.
    for (auto waited = 0ms; !saved.await_ready() && waited < patience; waited += pause) {
        std::this_thread::sleep_for(pause);
        loop.Run();
    }
    // Stored only after the wait, so that what the answers changed in the preferences is kept too.
    preferences.Store();
}

void App::Step(float seconds) {
    // A gap of an hour counts as one second, for the time played as well as for waits and layers.
    seconds = std::min(seconds, 1.f);            // the PC has slept, and nobody has played
    game.played += seconds;
    outside.Step();
    waits.Step(seconds);
    layers.Step(seconds);
    // Comes last, so that changes made anywhere in this frame are written with it.
    preferences.Store();
}
