/*
 * Lists the outside services as steps for StartUp, with what they must wait for, and passes the
 * player's consent on to them. A step ends by calling done, which may happen twice, as StartUp
 * counts the first call. The consent callbacks are written to run again with a later answer, so a
 * yes after the start can still bring ads, analytics or the social network to life.
 */
#include "sdk/Sdk.h"

#include <utility>

Sdk::Sdk(const Clock& clock, Waits& waits, Preferences& preferences, const SharedValues& values, const Services& services)
    : clock(clock), waits(waits), preferences(preferences), values(values), attribution(services.attribution),
      analytics(services.analytics), remote(services.remoteConfig, preferences), consent(preferences, services.consent),
      consentFlow(clock, waits, services.consent, consent), origin(*this), startUp(clock, waits),
      analyticsService(services.analytics), social(services.social) {}

// The game runs meanwhile, and needs none of them.
void Sdk::Start() {
    LogInfo("[KorvoSdkCheck] Session: {} {} attBefore=n/a", session, consent.Summary());
    // Added before Begin, so that the end can't be missed.
    startUp.finished.Add([this] {
        auto failed = startUp.Those(StartResult::Failed, StartResult::Failed);
        if (failed.empty()) LogInfo("All SDKs initialized successfully!");
        else LogWarning("Some SDKs failed: {}", fmt::join(failed, ", "));
    });
    waits.Add(this, 50, [this] { origin.BeginSession(true); });
    auto now = [](Action action) {
        return [action = std::move(action)](const Done& done) {
            action();
            done(true);
        };
    };
    // The first three tie at 100 and begin in this order. If CmpAtt ends after AdjustPart1 and
    // RemoteConfig, then AdjustPart2 and AdManager are picked before Facebook, 80 against 60;
    // KorvoApi follows once AdjustPart2 has ended. A failed step frees those behind it just as a
    // good one does.
    startUp.Begin({
        {"AdjustPart1", 100, {}, 0, [this](const Done& done) { StartAttribution(done); }},
        {"Firebase", 100, {}, 0, [this](const Done& done) { StartAnalytics(done); }},
        {"CmpAtt", 100, {}, 0, [this](const Done& done) { consentFlow.Start([done] { done(true); }); }},
        {"AdjustPart2", 80, {"AdjustPart1", "CmpAtt"}, 0, now([this] { origin.BeginSession(); })},
        {"KorvoApi", 70, {"AdjustPart2"}, 0, now([this] { startBackend(); })},
        {"Facebook", 60, {"CmpAtt"}, 0, [this](const Done& done) { StartSocial(done); }},
        {"RemoteConfig", 90, {"Firebase"}, 0, [this](const Done& done) { AwaitValues(done); }},
        {"AdManager", 80, {"RemoteConfig", "CmpAtt"}, 1.5f, [this](const Done& done) { StartAds(done); }},
    });
}

void Sdk::TellFriends(const std::string& event) {
    // Events from before the start or without consent are dropped, not kept for later.
    if (isSocialStarted && consent.Current().AnalyticsAllowed()) social.LogEvent(event, 1);
}

void Sdk::WhenAnalyticsStarted(Action action) {
    if (isAnalyticsStarted) action();
    else analyticsStarted.Add(std::move(action));
}

Sdk::Done Sdk::Reported(const char* service, Done done) {
    return [this, service, done = std::move(done)](bool well) {
        serviceStarted(service, well ? "" : "it has failed");
        done(well);
    };
}

// It is reported once it knows where the player comes from.
void Sdk::StartAttribution(const Done& done) {
    attribution.Start([this, done](bool well) {
        if (!well) serviceStarted("adjust", "it has failed");
        done(well);
    });
}

void Sdk::StartAnalytics(const Done& done) {
    // Added before the fetch so that a quick answer is heard too; isTold keeps later fetches from
    // reporting the service again.
    remote.fetched.Add([this, isTold = false](bool well) mutable {
        if (well && !std::exchange(isTold, true)) serviceStarted("firebase_remote_config", "");
    });
    remote.Fetch();
    analyticsService.Start(Reported("firebase", [this, done](bool well) {
        if (well) {
            consent.WhenKnown([this](const Consent& answer) {
                // A player who forbids selling her data gets false for the last two, whatever else
                // she has allowed.
                analyticsService.SetConsent({answer.AnalyticsAllowed(), answer.AdStorageAllowed(),
                                      answer.AdUserDataAllowed() && !answer.doNotSell, answer.AdPersonalizationAllowed() && !answer.doNotSell});
                // The exchange is reached only after a yes, so a refusal leaves the flag alone and
                // a later yes still releases the waiting actions, once.
                if (answer.AnalyticsAllowed() && !std::exchange(isAnalyticsStarted, true)) analyticsStarted();
            });
        }
        done(well);
    }));
}

// Only on a device that has never had any are the operator's values worth a wait.
void Sdk::AwaitValues(const Done& done) {
    if (remote.IsReady() || remote.HasCached()) return done(true);
    remote.fetched.Add([done](bool well) { if (well) done(true); });
    // This wait runs out even when values came in time; StartUp then ignores its done.
    waits.Add(this, 5, [this, done] {
        if (!remote.IsReady()) {
            LogInfo("[FirebaseCore] Remote Config did not arrive within 5000ms. Continuing with default values.");
            startedWithoutValues();
        }
        done(true);
    });
}

void Sdk::StartAds(const Done& done) {
    consent.WhenKnown([this](const Consent& answer) {
        if (answer.canRequestAds && !std::exchange(isAdsStarted, true)) startAds();
    });
    // Ends whatever the answer is, so a player who refuses ads doesn't hold up the start.
    done(true);
}

void Sdk::StartSocial(const Done& done) {
    if (!consent.Current().AnalyticsAllowed()) done(true);       // it starts when she changes her mind
    consent.WhenKnown([this, done](const Consent& answer) {
        if (isSocialStarted) return TellSocial();
        // A yes that comes while the service is still starting goes no further; TellSocial reads
        // the current answer afterwards.
        if (!answer.AnalyticsAllowed() || std::exchange(isSocialStarting, true)) return;
        social.Start(Reported("facebook", [this, done](bool well) {
            // After a failure a later yes may try again.
            isSocialStarting = false;
            if (well && !std::exchange(isSocialStarted, true)) TellSocial();
            done(well);
        }));
    });
}

// It may have needed so long to start that she has changed her mind.
void Sdk::TellSocial() {
    bool allowed = consent.Current().AnalyticsAllowed();
    if (allowed && !std::exchange(isSocialActive, true)) social.Activate();
    social.SetDataCollection(allowed);
    social.SetLimitedUse(consent.Current().doNotSell);
}
