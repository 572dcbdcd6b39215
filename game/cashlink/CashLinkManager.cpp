/*
 * Takes the player from the invitation to a confirmed link and its single reward. Consent and
 * sign-in lead to Initialise; later changes, returns to the game and timed checks all end in
 * CheckCompleted, which stores the link. What has happened is kept as flags in the preferences,
 * and the entry and the popups are decided from those flags, the status and the config.
 */
#include "game/cashlink/CashLinkManager.h"

#include "game/cashlink/CashLinkPopup.h"

static constexpr const char* provider = "freecash";
static constexpr const char *isLinked = "linked", *wasClicked = "clicked", *wasPaid = "rewardGranted", *infoShown = "infoShown";

using Status = CashRewards::Status;

CashLinkManager::CashLinkManager(App& app) : app(app), scheduler(app.preferences), sessionStart(app.clock.Seconds()) {
    app.game.levelStarted.Add([this](int) { interstitialJustShown = false; });
    app.sdk.remote.fetched.Add([this](bool) { eligibilityMaybeChanged(); });
    app.sdk.consent.WhenKnown([this](const Consent&) { Initialise(); });
    app.backend.authenticated.Add([this] { Initialise(); });
    app.outside.cameBack.Add([this] {
        // The parameter app hides the member and isn't captured, hence this->app. Coming back
        // begins a new session, so the time that IsTheMoment measures starts at 0 again.
        sessionStart = this->app.clock.Seconds();
        CheckCompleted();
    });
    app.cashRewards.changed.Add([this] {
        CheckCompleted();
        eligibilityMaybeChanged();
    });
    app.cashRewards.hubShown.Add([this] { Log("c_cash_rp_shown"); });
    app.cashRewards.hubClosed.Add([this](const std::string& result) { Log("c_cash_rp_closed", "result", result); });
}

// As soon as the firm may learn who the player is, and again with her account's id.
void CashLinkManager::Initialise() {
    bool allowed = MayKnowHer();
    if (allowed) app.cashRewards.Initialise(app.sdk.origin.DeviceId(), app.backend.GetAccount().Id());
    // Also reached without consent, and then switches the polling off.
    app.cashRewards.SetPolling(allowed);
    eligibilityMaybeChanged();
}

bool CashLinkManager::MayKnowHer() const {
    return app.sdk.consent.IsKnown() && app.sdk.consent.Current().AnalyticsAllowed();
}

// Without consent the status is Unknown, which is neither Eligible nor Linked, so no invitation
// and no reward can follow.
Status CashLinkManager::GetStatus() const {
    return MayKnowHer() ? app.cashRewards.GetStatus() : Status::Unknown;
}

// The provider is part of the key, so another one would start with none of these flags set.
static std::string Key(const char* flag) { return fmt::format("korvo.cashLink.{}.{}", provider, flag); }
bool CashLinkManager::Has(const char* flag) const { return app.preferences.Int(Key(flag)) == 1; }
void CashLinkManager::Set(const char* flag) { app.preferences.Set(Key(flag), 1); }
int CashLinkManager::ReachedLevel() const { return app.game.LastUnlockedLevel(); }

void CashLinkManager::Log(const char* event, const std::string& name, const std::string& value) const {
    Analytics::Parameters parameters = {{"provider", provider}};
    if (!name.empty()) parameters.emplace_back(name, value);
    app.analytics.LogEvent(event, parameters);
}

bool CashLinkManager::IsEligible() const {
    return app.backend.IsAuthenticated() && !Has(isLinked) && app.values.cashLink->InvitesAt(ReachedLevel())
        && GetStatus() == Status::Eligible;
}

CashLinkManager::Entry CashLinkManager::EvaluateEntry() const {
    const CashLinkConfig& config = app.values.cashLink;
    // The hub goes before the invitation. A linked player whose hub can't be shown gets Hidden,
    // because IsEligible refuses whoever is linked.
    bool hasHub = config.active && config.linkedActive && Has(isLinked) && MayKnowHer() && app.cashRewards.CanShowRewardHub();
    if (hasHub && app.backend.IsAuthenticated()) return Entry::RewardProgression;
    return IsEligible() ? Entry::Link : Entry::Hidden;
}

bool CashLinkManager::IsTheMoment() const {
    return !interstitialJustShown && !app.layers.IsCovered() && app.outside.isOnline() && IsEligible()
        && scheduler.ShouldAutoShow(app.values.cashLink, app.clock.Now(), ReachedLevel(), app.clock.Seconds() - sessionStart);
}

// When it returns false, closed isn't called and the caller has to go on by itself. When it
// returns true, closed is handed on to the popups.
bool CashLinkManager::TryShowPopup(Action closed) {
    if (!IsTheMoment()) return false;
    Action invite = [this, closed = std::move(closed)] {
        // She may have linked her account while the info popup was open; then there's nothing left
        // to invite her to.
        if (Has(isLinked)) return closed();
        ShowLinkPopup("popup", closed);
        // Only the invitation counts for the scheduler, not the info popup before it.
        scheduler.RecordShow(app.clock.Now(), ReachedLevel());
    };
    if (app.values.cashLink->showInfoFirst && !Has(infoShown)) {
        CashLinkPopup::Open(app, "FreeCashInfoPopup", "popup", invite);
        Set(infoShown);
        Log("c_cash_info_shown");
    } else {
        invite();
    }
    return true;
}

void CashLinkManager::ShowLinkPopup(const std::string& placement, Action closed) {
    CashLinkPopup::Open(app, "FreeCashLinkPopup", placement, std::move(closed));
    Log("c_cash_impression", "type", placement);
}

// The firm may confirm at once, or need a while.
void CashLinkManager::OpenLink(const std::string& placement) {
    Log("c_cash_link_click", "type", placement);
    if (GetStatus() != Status::Eligible) return;
    // Set before the linking starts, because a confirmation may come at once and CheckCompleted
    // pays only if it finds this flag.
    Set(wasClicked);
    app.cashRewards.StartLinking();
    // A further tap starts the three checks over instead of adding to them. They come 15, 45 and
    // 105 seconds after the tap.
    app.waits.End(this);
    for (float seconds : {15, 45, 105}) app.waits.Add(this, seconds, [this] { CheckCompleted(); });
}

void CashLinkManager::OpenRewardProgression(const std::string& placement) {
    Log("c_cash_rp_click", "type", placement);
    if (app.cashRewards.CanShowRewardHub()) app.cashRewards.ShowRewardHub();
}

// Bulbs are for those who have linked their account here, and once. A link that was there already is only noted.
void CashLinkManager::CheckCompleted() {
    // Many events lead here, and the stored flag lets just the first confirmed one through.
    if (Has(isLinked) || GetStatus() != Status::Linked) return;
    bool here = Has(wasClicked), pays = here && !Has(wasPaid);
    // Both flags are stored before the bulbs are added and the signals sent, so a listener that
    // leads back here can't cause a second payment.
    Set(isLinked);
    if (pays) {
        Set(wasPaid);
        app.game.AddCoins(app.values.cashLink->linkReward);
    }
    Log(here ? "c_cash_link_success" : "c_cash_link_restored");
    linked();
    eligibilityMaybeChanged();
}
