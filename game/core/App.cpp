/*
 * Builds the game's lasting objects and joins them. The constructor makes the members, then
 * Connect hangs callbacks on the signals of strings, sdk, outside and game, which drive much of
 * the rest from then on. Screens and levels pass through Read: Show puts one at the bottom in
 * place of what lies below the advertisements, while Open lays bars, popups and signs over it, one
 * for each name. Show also raises changes, by which IfStillHere knows that a delayed action is out
 * of date. Step and Rest both end by storing the preferences.
 */
#include "game/core/App.h"

#include "engine/draw/Film.h"
#include "engine/draw/Renderer.h"
#include "game/core/AdPlans.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/PieceKeys.h"
#include "game/screens/Afterimage.h"
#include "game/screens/ConsentPopup.h"
#include "game/screens/StandInPage.h"
#include "sdk/CrossPromo.h"
#include "sdk/Qa.h"

// Members are made in the order of App.h, not of this list, so a new one must be declared after
// what its constructor uses. Rules and AppOpenRules are called before economy and game exist, so
// they may keep the reference but not use those two yet. Without a home no file name is joined to
// it: that would give a path relative to the working folder.
App::App(const Options& options, const Clock& clock)
    : Engine(options.packs, clock, options.seed, options.silent),
      preferences(options.home.empty() ? "" : options.home / "preferences.json"),
      backend({options.backend, options.home}, http, clock, waits),
      texts(options.packs / "texts.pack"),
      strings(texts, preferences, options.locale),
      order(texts, preferences, strings, options.home),
      standIns(waits, options.services),
      tellTale(clock, options.home.empty() ? "" : options.home / "told.txt"),
      remoteConfig(standIns, options.home.empty() ? "" : options.home / "remote.json"),
      localAnalytics(standIns, tellTale),
      localAttribution(standIns, tellTale),
      localConsent(standIns, preferences),
      localSocial(standIns, tellTale),
      sdk(clock, waits, preferences, values, {remoteConfig, localAnalytics, localAttribution, localConsent, localSocial}),
      adNetwork(standIns),
      ads(adNetwork, clock, waits, AdPlans::networkAlone, AdManager::Rules(*this)),
      appOpenAds(ads, clock, preferences, analytics, AdManager::AppOpenRules(*this)),
      economy(clock, preferences),
      gifts(clock, preferences),
      weekly(clock, preferences, strings, analytics),
      teaches(options.teaches),
      game(*this),
      adManager(*this),
      challenge(clock, preferences, values, analytics, [this] { return game.LastUnlockedLevel(); },
                [this] { return int(order.Levels().size()) - 2; }),
      remoteLevels(options.levels, scenes, http, loop, [this](const std::string& scene) {
          // Read needs keys, which are made after remoteLevels, so this check can run only once
          // the App is complete.
          if (!Read(scene)->root.Get<LevelBase>()) throw std::runtime_error(scene + " has no level's script");
      }),
      gameServices(standIns, tellTale),
      achievements(*this),
      adjustEvents(*this),
      notifications(options.desktop ? *options.desktop : noDesktop),
      reminders(*this),
      internetGate(*this),
      socialSignIn(standIns),
      socialLogin(*this),
      loginPromo(*this),
      progressSync(*this),
      cashRewards(standIns, preferences),
      cashLink(*this),
      crossPromo(std::make_unique<CrossPromo>(options.backend, options.home.empty() ? "" : options.home / "films", http, waits)),
      layers(*this),
      keys(LevelPieceKeys()) {
    // Connect goes first because it sets the callback for texts, which has to be there before a
    // scene such as the tester's sign is opened.
    Connect();
    ConnectTester(options.pair);
    ApplySound();
}

// Defined here, where CrossPromo and Qa are complete: the header only declares them, and
// unique_ptr must see the whole class to delete it.
App::~App() = default;

void App::ConnectTester(const std::string& code) {
    qa = std::make_unique<Qa>(sdk, ads, backend, backendServices, [this] { return outside.isOnline(); });
    // Switching off expects the sign to be open, as the result of Find is used untested. The
    // sign's height of 45 is above adHeight, so it outlasts a change of screen.
    qa->switched.Add([this](bool on) {
        if (on) OpenSign("QaSign");
        else layers.Close(*layers.Find("QaSign"));
    });
    // Leaving notes the time and coming back takes the difference: away at 100 and back at 130
    // reports 30 seconds.
    qa->Hear(outside.left, [this] {
        leftAt = clock.Seconds();
        return QaMessages::Left();
    });
    qa->Hear(outside.cameBack, [this] { return QaMessages::CameBack(clock.Seconds() - leftAt); });
    qa->Start(code);
}

void App::ApplySound() {
    // A switch that was never stored counts as on. Both are read at the moment of the call, so
    // whoever changes one has to call this again.
    audio.SetOn(Audio::Group::Sound, preferences.Int("soundOn", 1));
    audio.SetOn(Audio::Group::Music, preferences.Int("musicOn", 1));
}

// Our lists of games have codes of their own, and not every language.
static std::string CodeInLists(Language language) {
    using enum Language;
    bool hasNone = language == CNS || language == CNT || language == HI || language == MS;
    return hasNone ? "" : language == IN ? "ID" : NameOf(language);
}

void App::Connect() {
    text = [this](const std::string& sceneName, const std::string& key) { return LevelText(sceneName, key); };
    auto useLanguage = [this] { language = CodeOf(strings.CurLang()); };
    strings.languageChanged.Add(useLanguage);
    // Called once by hand, since the signal only tells of later changes.
    useLanguage();
    values.Read(sdk.remote.Active(), preferences);
    sdk.remote.fetched.Add([this](bool) {
        const RemoteConfig::Values& active = sdk.remote.Active();
        // The fetch's own result is ignored: whatever is active now is read again, over what was
        // read at the start.
        values.Read(active, preferences);
        auto levels = active.find("level_order_" + CodeOf(order.OriginalLang()));
        order.TryPersistRemote(levels == active.end() ? "" : levels->second);
    });
    localConsent.showForm = [this](auto now, auto answered) { ConsentPopup::Ask(*this, now, std::move(answered), sdk.consentFlow.CanChange()); };
    sdk.consentFlow.isOnline = [this] { return outside.isOnline(); };
    outside.cameBack.Add([this] { sdk.consentFlow.ComeBack(); });
    sdk.startBackend = [this] {
        // The device's id is set before Start, so that the backend never runs without it.
        backend.device.id = sdk.origin.DeviceId();
        backend.Start();
        crossPromo->Fetch(CodeInLists(strings.CurLang()), Film::CanPlay());
    };
    socialSignIn.showPage = [this](const std::string& provider, std::function<void(int)> chosen) {
        StandInPage::Open(*this, strings.Text("_SIGN_IN_" + provider), {std::begin(LocalSocialSignIn::players), std::end(LocalSocialSignIn::players)}, std::move(chosen));
    };
    cashRewards.showPage = [this](std::function<void(bool)> chosen) {
        // Choice 0 is the single "continue" button; any other number counts as a refusal.
        StandInPage::Open(*this, "freecash", {strings.Text("continue")}, [chosen = std::move(chosen)](int choice) { chosen(choice == 0); });
    };
    // Tried at 2, 4, 8, 10 and 15 seconds, whenever a rewarded advertisement has loaded and at
    // each return, so GiveNotificationGift itself must decide whether a gift is due.
    Action offerGift = [this] { game.GiveNotificationGift(); };
    for (int seconds : {2, 4, 8, 10, 15}) waits.Add(this, float(seconds), offerGift);
    ads.rewardedLoaded.Add(offerGift);
    outside.cameBack.Add(offerGift);
    outside.notOpened.Add([this] { OpenPopup("AddressPopup"); });
    outside.left.Add([this] { audio.Rest(true); });
    outside.cameBack.Add([this] { audio.Rest(false); });
    game.levelCompleted.Add([this](int index) {
        // Copied anew at each completed level, before the event is sent, because the origin may
        // have become known since the backend started.
        backend.device.network = sdk.origin.NetworkInfo();
        backend.device.campaign = sdk.origin.CampaignInfo();
        backend.device.channel = sdk.origin.TrackerNameInfo();
        backendServices.SendLevelCompleteEvent(index);
    });
    game.levelUnlocked.Add([this] { challenge.CheckState(); });
    game.levelStarted.Add([this](int index) { remoteLevels.FetchAhead(order.Levels(), index); });
}

// A scene's "{question}", "{hint}" and "{endText}" are its own level's; every other key is the game's.
// A level that isn't packed brings its own.
std::string App::LevelText(const std::string& sceneName, const std::string& key) const {
    if (key != "question" && key != "hint" && key != "endText") return strings.Text(key);
    // The number begins at the sixth character: "Level12" with the key "hint" asks for "hint_12".
    // A shorter name than five characters must not come here.
    std::string ofLevel = key + "_" + std::to_string(std::atoi(sceneName.c_str() + 5));
    return strings.Has(ofLevel) ? strings.Text(ofLevel) : SceneReader::Parse(*this, sceneName).value(key, "");
}

std::unique_ptr<Scene> App::Read(const std::string& sceneName) {
    std::unique_ptr<Scene> scene = SceneReader(*this, keys).Read(sceneName);
    // Added here, so that a level gets its Echo whether Show opens it or remoteLevels checks it.
    if (auto* level = scene->root.Get<LevelBase>()) scene->root.Add(std::make_unique<Echo>(*level));
    return scene;
}

Scene& App::Show(const std::string& sceneName) {
    // Read comes before anything is closed, so if it throws, the present screen stays whole. The
    // old picture must also be taken before CloseBelow, or the afterimage would have nothing to
    // show.
    std::unique_ptr<Scene> scene = Read(sceneName);
    std::vector<DrawItem> seen = layers.Draw();
    layers.CloseBelow(adHeight);
    mouse.Enter(nullptr);
    shown = sceneName;
    ads.UpdateBanner();
    changes++;
    if (auto* level = scene->root.Get<LevelBase>()) {
        level->passed.Add([this] { game.LevelPassed(); });
        level->failed.Add([this] { Show(shown).root.Get<LevelBase>()->reading = 1; });      // by now it's known
        // The level's signal keeps a reference to these bars. That holds because both lie below
        // adHeight and go together at the next Show.
        Scene& bars = OpenBar("LevelBars");
        level->ended.Add([&bars] { bars.StopInput(); });                             // nobody pays to skip what is won
        if (scene->root.Find("question")) bars.root.Find("question")->Hide();        // the level plays with it
        OpenControls(*scene);
    }
    // Nothing was open before the first screen, so it gets no afterimage. Otherwise the image lies
    // over popups but under advertisements, and takes every "back" until it closes itself.
    if (!seen.empty()) {
        auto image = MakeAfterimage(*this, std::move(seen), [this](Scene& gone) { layers.Close(gone); });
        layers.Open({std::move(image), changeHeight, false, [] { return true; }});
    }
    // The scene is handed over last. Moving the pointer leaves the Scene at its address, so what
    // the mouse was given stays valid.
    return layers.Open({std::move(scene), 0, false, [this] { return game.Back(); }});
}

void App::OpenControls(Scene& level) {
    // Undone by Enter(nullptr) in Show, before the mouse could point to a level that is gone. If
    // the controls are open already, only the mouse's level changes.
    mouse.Enter(&level);
    Open("PcControls", controlsHeight, false);
}

// Two fingers on one button open one popup.
Scene& App::Open(const std::string& sceneName, int height, bool covers) {
    // For a scene that is open already, the height and covers of this call have no effect.
    if (Scene* open = layers.Find(sceneName)) return *open;
    std::unique_ptr<Scene> scene = Read(sceneName);
    auto* script = scene->root.Get<Screen>();
    return layers.Open({std::move(scene), height, covers, [script] { return script && script->Back(); }});
}

Action App::IfStillHere(Action then) const {
    // The count is copied now and compared when the action runs: made at 7, it is dropped once
    // Show has raised changes to 8. Showing the same scene again counts as a change, opening a
    // popup doesn't.
    return [this, then = std::move(then), now = changes] {
        if (changes == now) then();
    };
}

// Answers still come, and reminders go.
void App::Rest() {
    // Neither waits nor layers move here. Storing comes last, to keep what answers and reminders
    // have changed.
    loop.Run();
    reminders.Step();
    preferences.Store();
}

void App::Step(float seconds) {
    played += seconds;
    outside.Step();
    waits.Step(seconds);
    layers.Step(seconds);
    preferences.Store();
}
