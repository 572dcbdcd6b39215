/*
 * Ties the ads to the rest of the game. The constructor hooks handlers to the SDK, the ad network,
 * the ads, the economy and the player's leaving and coming back. Rules and AppOpenRules hand out
 * functions that decide what may be loaded or shown, and read the app's values anew at each call,
 * so a changed value counts at once. Break and Award show an ad at the game's request and then
 * carry on or give the reward.
 */
#include "game/core/AdManager.h"

#include "game/core/AdPlans.h"
#include "game/core/App.h"
#include "game/screens/HouseAd.h"
#include "sdk/Qa.h"

// The device is looked up once, at the first call, and kept for the rest of the run.
static const DeviceKind& ThisDevice() {
    static const DeviceKind device = DeviceKind::Here();
    return device;
}

// The handlers hold the app or this manager by reference, and none is taken off here, so both must
// live as long as these signals can call.
AdManager::AdManager(App& app) : app(app) {
    app.sdk.startAds = [&app] { app.ads.Start(); };
    tellServers = [&app](auto& index, auto& event) { app.backendServices.IndexEvent(index, event); };
    app.adNetwork.showCard = [this](Action watched, Action closed) { ShowCard(std::move(watched), std::move(closed)); };
    app.adNetwork.showBanner = [this](bool shown) { ShowBanner(shown); };
    // When the ad closes the music comes back only if the player hasn't turned it off; without a
    // stored choice it is on.
    app.ads.covering.Add([&app](bool open) { app.audio.SetOn(Audio::Group::Music, !open && app.preferences.Int("musicOn", 1)); });
    app.ads.displayFailed.Add([&app] { app.analytics.LogEvent("c_debug_ad_immersive_failed"); });
    app.ads.paid.Add([this](const AdSource& source, const AdPayment& payment) { Earned(source, payment); });
    app.waits.Add(this, 10, [this] { TellDevice(); });
    app.economy.adsRemoved.Add([&app] { app.ads.UpdateBanner(); });
    app.outside.left.Add([&app] { app.appOpenAds.PlayerLeft(); });
    app.outside.cameBack.Add([&app] { app.appOpenAds.PlayerCameBack(); });
    app.outside.cameBack.Add([&app] { app.ads.IsRewardedReady(); });         // one that is too old by now is loaded anew
    app.outside.linkFollowed.Add([&app] { app.appOpenAds.SetSafeExit(); });
}

void AdManager::Earned(const AdSource& source, const AdPayment& payment) {
    TellRevenue(app.sdk, source, payment, tellServers);
    // Revenue of every source is passed on above, but only mediated ads get the event with the
    // level.
    if (!IsMediated(source)) return;
    // Four digits with zeros in front: level 7 is sent as "0007".
    app.analytics.LogEvent("c_level_revenue", {
        {"level", fmt::format("{:04}", app.game.CurrentLevel())}, {"ad_type", NameInMediation(source.format)},
        {"revenue", payment.amount}, {"current_bulb", int64_t(app.game.Coins())}});
}

// Once for each installation: the operator's lists of devices need their names.
void AdManager::TellDevice() {
    // This key is stored with the player's preferences; under another name every installation
    // would report once more.
    const std::string told = "isLoggedDeviceModelBefore";
    if (app.preferences.Int(told) == 1) return;
    app.preferences.Set(told, 1);
    app.analytics.LogEvent("c_deviceModel", {{"deviceModel", ThisDevice().model}, {"deviceRam", int64_t(ThisDevice().megabytes)}});
}

void AdManager::ShowCard(Action watched, Action closed) {
    auto& card = *app.OpenAd("HouseAd", true).root.Get<HouseAd>();
    card.watched = std::move(watched);
    card.closed = std::move(closed);
}

void AdManager::ShowBanner(bool shown) {
    // Looking for the open banner first makes repeated calls harmless: a second "show" opens no
    // second one.
    Scene* open = app.layers.Find("HouseBanner");
    if (shown && !open) app.OpenAd("HouseBanner", false);
    if (!shown && open) app.layers.Close(*open);
    app.foot = shown ? 100 : 0;
}

static bool IsBlockedHere(const App& app, const AdSupply& supply) {
    // The names the lists of blocked devices use. Every format an ad supply can have needs an
    // entry, as at() throws without one.
    static const std::map<AdFormat, std::string> formats = {
        {AdFormat::Banner, "banner"}, {AdFormat::Interstitial, "inter"}, {AdFormat::Rewarded, "rewarded"}, {AdFormat::AppOpen, "all"},
        {AdFormat::Display, "all"}};
    const std::string& format = formats.at(supply.source.format);
    bool isDisplay = supply.source.format == AdFormat::Display;      // a part of another network that has a name of its own
    auto isBlocked = [&](const BlockedModels& models, const BlockedMemory& memory) {
        auto by = [&](const char* network) { return IsBlocked(ThisDevice(), models, memory, network, format, supply.index); };
        // A Display ad is blocked by an entry for its own network name or by one for "admob".
        return by(supply.source.network) || (isDisplay && by("admob"));
    };
    // Each list is asked alone, with the other empty, so that the message can tell which of them
    // blocks the ad.
    bool byModel = isBlocked(app.values.blockedModels, {}), byMemory = isBlocked({}, app.values.blockedMemory);
    if (byModel || byMemory) app.qa->AddOnce(QaMessages::AdBlocked(supply, format, ThisDevice(), byModel, byMemory));
    return byModel || byMemory;
}

Ads::Rules AdManager::Rules(const App& app) {
    using enum AdFormat;
    // Rewarded ads are wanted even by those who have removed ads. The others need their switch, if
    // they have one, and a player who still gets ads. The function is copied into mayLoad because
    // it ends with this call.
    auto wanted = [&app](AdFormat format) {
        if (format == Rewarded) return true;
        bool isOn = format == AppOpen ? app.values.appOpenAdEnabled : format == Display ? app.values.immersiveAdsActive : true;
        return isOn && !app.economy.DontShowAds();
    };
    return {
        .mayLoad = [&app, wanted](const AdSupply& supply) { return wanted(supply.source.format) && !IsBlockedHere(app, supply); },
        .mayShow = [&app](AdFormat format) {
            // Interstitials go by the level being played, banners by the furthest one reached. If
            // that limit is 10, someone who reached 12 and replays level 3 sees banners. Other
            // formats have no limit of this kind.
            if (format == Interstitial) return app.game.CurrentLevel() >= app.values.firstInterstitialShow;
            return format != Banner || app.game.SafeReachedLevel() >= app.values.firstBannerLevel;
        },
        .pause = [&app] { return *app.values.interstitialCap; }};
}

AppOpenAds::Rules AdManager::AppOpenRules(const App& app) {
    return {
        .onStart = [&app] { return app.values.appOpenAdOnStartEnabled && app.game.SafeReachedLevel() > 1; },
        .onReturn = [&app] { return *app.values.appOpenAdOnResumeEnabled; },
        .startGap = [&app] { return *app.values.appOpenAdOnStartGap; },
        .returnGap = [&app] { return *app.values.appOpenAdOnResumeGap; },
        .shortAbsence = [&app] { return *app.values.appOpenAdSafeExitGap; }};
}

bool AdManager::HasFrames() const {
    // Asks the same rule as loading does, so it tells whether a frame is allowed, not whether one
    // has been loaded.
    return Rules(app).mayLoad(AdPlans::frame);
}

void AdManager::Break(Action then) {
    // With no ad ready the game goes on at once, within this call. Otherwise it goes on after the
    // ad, whether that was shown or not, and through IfStillHere.
    if (!app.ads.IsReady(AdFormat::Interstitial)) return then();
    app.ads.Show(AdFormat::Interstitial, {}, [this, go = app.IfStillHere(std::move(then))](bool shown) {
        if (shown) app.cashLink.MarkInterstitial();
        go();
    });
}

void AdManager::Award(const Placement& placement, Action give, Ads::Answer told) {
    // The placement is kept by reference until the ad is over, so it must outlive this call; a
    // temporary one won't do. The reward is given before it is logged.
    app.ads.Show(AdFormat::Rewarded, [this, &placement, give = std::move(give)] {
        give();
        LogReward(app.analytics, placement, app.game.CurrentLevel());
    }, std::move(told));
}

void AdManager::Award(const Placement& placement, int bulbs, Ads::Answer told) {
    // The bulbs are added only when the reward is given, not when the ad is asked for.
    Award(placement, [this, bulbs] {
        app.game.AddCoins(bulbs);
        app.audio.Play("getCouns");
    }, std::move(told));
}
