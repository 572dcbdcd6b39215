/*
 * Puts the game's rules between the advertising SDK and the screens. The constructor gives Ads and
 * AppOpenAds callbacks through which they ask what may be loaded and shown, and leaves Start with
 * the SDK, to be run when advertisements may begin. Start settles the plan, starts the sellers in
 * it and then the advertisements themselves; bids are asked for once the mediation is up.
 * Afterwards screens come in through Break and Award, and payments come back through Earned.
 */
#include "game/services/AdManager.h"

#include "engine/audio/Audio.h"
#include "engine/base/Preferences.h"
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/Stored.h"
#include "game/services/AdPlans.h"
#include "sdk/QaMessage.h"
#include "services/AdOptimiser.h"

#include <algorithm>

// The callbacks read values, game and economy whenever they are asked, so later changes count
// without a restart. ads and appOpenAds are declared last in the class, so the members that their
// callbacks use are constructed before them.
AdManager::AdManager(Sdk& sdk, const Services& services, const AdPlan& plan, const GameValues& values, GameManager& game,
                     Economy& economy, Audio& audio)
    : sdk(sdk), services(services), plan(plan), bidding(services.bids, services.network, sdk.waits), values(values), game(game),
      economy(economy), audio(audio),
      ads(services.network, sdk.clock, sdk.waits, plan.supplies, {
          .mayLoad = [this](const AdSupply& supply) { return MayLoad(supply); },
          .mayShow = [this](AdFormat format) { return MayShow(format); },
          .pause = [&values] { return *values.interstitialCap; },
          .hasConsent = [&sdk] { return sdk.consent.Current().canRequestAds; }}),
      appOpenAds(ads, sdk.clock, sdk.preferences, sdk.analytics, {
          .onStart = [&values, &game] { return values.appOpenAdOnStartEnabled && game.SafeReachedLevel() > 1; },
          .onReturn = [&values] { return *values.appOpenAdOnResumeEnabled; },
          .startGap = [&values] { return *values.appOpenAdOnStartGap; },
          .returnGap = [&values] { return *values.appOpenAdOnResumeGap; },
          .shortAbsence = [&values] { return *values.appOpenAdSafeExitGap; }}) {
    sdk.startAds = [this] { Start(); };
    sdk.consent.WhenKnown([&network = services.network](const Consent& answer) {
        // Consent may come without an answer for the mediation; then the network's own setting is
        // left as it is.
        if (auto consent = answer.MediationHasUserConsent()) network.SetUserConsent(*consent);
        network.SetDoNotSell(answer.doNotSell);
    });
    // When an advertisement closes, music comes back only if the player's stored setting has it
    // on.
    ads.covering.Add([this](AdFormat, bool open) { this->audio.SetOn(Audio::Group::Music, !open && Stored::musicOn.In(this->sdk.preferences)); });
    ads.displayFailed.Add([&sdk] { sdk.analytics.LogEvent("c_debug_ad_immersive_failed"); });
    ads.paid.Add([this](const AdSource& source, const AdPayment& payment) { Earned(source, payment); });
    sdk.waits.Add(this, 10, [this, &sdk] { sdk.WhenAnalyticsStarted([this] { TellDevice(); }); });
    economy.adsRemoved.Add([this] { ads.UpdateBanner(); });
}

void AdManager::Start() {
    if (std::string offer = sdk.origin.OfferIdInfo(); !offer.empty()) services.network.SetExtra("offer_id", offer);
    // This must come before the sellers are gathered and before ads.Start, because it can replace
    // the plan that both go by.
    if (!plan.optimiser.empty() && values.optimisation->isActive) Optimise();
    // Several supplies can share a seller, and the set starts each one once. A source without a
    // label has nothing to start.
    std::set<std::string> sellers;
    for (const AdSupply& supply : ads.Plan())
        if (supply.source.label) sellers.insert(supply.source.label);
    for (const std::string& seller : sellers) {
        std::string known = seller == "admobbackfill" ? "admob_backfill" : seller;       // to testers
        services.network.Start(seller, [this, known](bool well) {
            sdk.serviceStarted(known, well ? "" : "it has failed");
            if (well && known == "max") AskForBids();
        });
    }
    ads.Start();
}

// Beside the mediation's unit of a format a second one is kept loaded, and whichever is there is shown.
void AdManager::Optimise() {
    sdk.consent.WhenKnown([this](const Consent& answer) { services.optimiser.SetUserConsent(answer.AnalyticsAllowed()); });
    services.optimiser.Start(plan.optimiser, [](const std::string& player) {
        if (!player.empty()) LogInfo("MaxAdAdapterNefta: Nefta initialized, nuid: {}", player);
    });
    std::vector<AdSupply> supplies;
    std::vector<std::string> units;
    for (const AdSupply& supply : plan.supplies) {
        supplies.push_back(supply);
        auto second = plan.seconds.find(supply.source.format);
        // isActive, checked in Start, lets the optimiser run at all; isOptimizationEnabled decides
        // about second units. Without one the supply simply stays as planned.
        if (!IsMediated(supply.source) || second == plan.seconds.end() || !values.optimisation->isOptimizationEnabled) continue;
        if (!services.optimiser.Takes(supply.source.format, supply.units[0], second->second)) continue;
        // The second unit goes right behind its first, ahead of any backfill: break, second-break,
        // spare-break.
        supplies.push_back({supply.source, {second->second}});
        units.insert(units.end(), {supply.units[0], second->second});
    }
    // Both units of each pair are named to the network. If optimisedMediation has both its pairs
    // taken, that is "break,second-break,reward,second-reward".
    if (!units.empty()) services.network.SetExtra("disable_b2b_ad_unit_ids", fmt::format("{}", fmt::join(units, ",")));
    ads.SetPlan(supplies);
}

void AdManager::AskForBids() {
    std::vector<AdBidding::Slot> slots;
    for (const AdSupply& supply : plan.supplies) {
        AdFormat format = supply.source.format;
        auto slot = plan.slots.find(format);
        // The last unit of a supply takes the bids: of dear-break, fair-break and break that is
        // break. The supply made up here only serves to ask the block lists about the bidding
        // network.
        if (IsMediated(supply.source) && slot != plan.slots.end() && !IsBlockedHere({{format, "amazonaps", nullptr, 0, 0}, {}}))
            slots.push_back({{format, supply.units.back()}, slot->second});
    }
    bidding.Start(plan.bids, slots);
}

void AdManager::Earned(const AdSource& source, const AdPayment& payment) {
    // Revenue from any source is told here; the event by level below is for mediated sources
    // alone. Its level is padded to four digits, so 42 becomes "0042".
    TellRevenue(sdk, source, payment, tellServers);
    if (!IsMediated(source)) return;
    sdk.analytics.LogEvent("c_level_revenue", {
        {"level", fmt::format("{:04}", game.CurrentLevel())}, {"ad_type", NameInMediation(source.format)},
        {"revenue", payment.amount}, {"current_bulb", int64_t(game.Coins())}});
}

// Once for each installation: the operator's lists of devices need their names.
void AdManager::TellDevice() {
    const std::string told = "isLoggedDeviceModelBefore";
    if (sdk.preferences.Int(told) == 1) return;
    sdk.preferences.Set(told, 1);
    sdk.analytics.LogEvent("c_deviceModel", {{"deviceModel", DeviceKind::Here().model}, {"deviceRam", int64_t(DeviceKind::Here().megabytes)}});
}

// More than a question: each time the answer is yes, the blocked signal goes out as well. A
// display supply is blocked under either of its two network names. The map has to cover each
// format that is asked about, since at throws for one that it lacks.
bool AdManager::IsBlockedHere(const AdSupply& supply) const {
    static const std::map<AdFormat, std::string> formats = {
        {AdFormat::Banner, "banner"}, {AdFormat::Interstitial, "inter"}, {AdFormat::Rewarded, "rewarded"}, {AdFormat::AppOpen, "all"},
        {AdFormat::Display, "all"}};
    const std::string& format = formats.at(supply.source.format);
    bool isDisplay = supply.source.format == AdFormat::Display;      // a part of another network that has a name of its own
    auto isBlocked = [&](const BlockedModels& models, const BlockedMemory& memory) {
        auto by = [&](const char* network) { return IsBlocked(DeviceKind::Here(), models, memory, network, format, supply.index); };
        return by(supply.source.network) || (isDisplay && by("admob"));
    };
    // Each list is tried with the other left empty, and both are tried in any case, so the message
    // can tell which of them applied.
    bool byModel = isBlocked(values.blockedModels, {}), byMemory = isBlocked({}, values.blockedMemory);
    if (byModel || byMemory) blocked(QaMessages::AdBlocked(supply, format, DeviceKind::Here(), byModel, byMemory));
    return byModel || byMemory;
}

bool AdManager::MayLoad(const AdSupply& supply) const {
    using enum AdFormat;
    AdFormat format = supply.source.format;
    // Only app-open and display advertisements have a switch of their own; for other formats the
    // purchase and the block lists decide.
    bool isOn = format == AppOpen ? values.appOpenAdEnabled : format == Display ? values.immersiveAdsActive : true;
    return isOn && IsWanted(format) && !IsBlockedHere(supply);
}

// Whoever has paid for fewer advertisements can still watch one for a reward.
bool AdManager::IsWanted(AdFormat format) const {
    return format == AdFormat::Rewarded || !economy.DontShowAds();
}

bool AdManager::MayShow(AdFormat format) const {
    if (!IsWanted(format)) return false;
    // Interstitials go by the current level but banners by the level reached, so going back to an
    // early level can hold off the first and not the second.
    if (format == AdFormat::Interstitial) return game.CurrentLevel() >= values.firstInterstitialShow;
    return format != AdFormat::Banner || game.SafeReachedLevel() >= values.firstBannerLevel;
}

bool AdManager::HasBanners() const {
    auto isOne = [this](const AdSupply& supply) { return supply.source.format == AdFormat::Banner && MayLoad(supply); };
    return MayShow(AdFormat::Banner) && std::ranges::any_of(ads.Plan(), isOne);
}

bool AdManager::HasFrames() const {
    // Asking about this one supply is enough, as each plan in AdPlans has it.
    return MayLoad(AdPlans::frame);
}

void AdManager::Break(Action then) {
    // Nothing ready means no waiting: the game goes on at once. Otherwise it goes on when the
    // advertisement reports back, whether or not it was shown.
    if (!ads.IsReady(AdFormat::Interstitial)) return then();
    ads.Show(AdFormat::Interstitial, {}, [then = std::move(then)](bool) { then(); });
}

// placement is captured by reference and has to outlive the advertisement. The reward is given
// before it is logged, and both belong to the action for an earned reward, apart from told.
void AdManager::Award(const Placement& placement, Action give, Ads::Answer told) {
    ads.Show(AdFormat::Rewarded, [this, &placement, give = std::move(give)] {
        give();
        LogReward(sdk.analytics, placement, game.CurrentLevel());
    }, std::move(told));
}

void AdManager::Award(const Placement& placement, int bulbs, Ads::Answer told) {
    Award(placement, [this, bulbs] {
        game.AddCoins(bulbs);
        audio.Play("getCouns");
    }, std::move(told));
}
