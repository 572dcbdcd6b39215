/*
 * Invites the player to link an account with a cash reward firm, and pays bulbs once the link is
 * confirmed. Consent, sign-in, new values, a return to the game and news from the firm all lead to
 * a fresh look at the state. What must happen once is kept as flags in the preferences, while the
 * configuration decides who is invited and how much is paid. CheckCompleted is the one place where
 * a link is recorded and rewarded.
 */
#include "game/services/CashLinkManager.h"

#include "backend/Backend.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"
#include "sdk/Sdk.h"
#include "sdk/ads/Ads.h"

static constexpr const char* provider = "freecash";
static constexpr const char *isLinked = "linked", *wasClicked = "clicked", *wasPaid = "rewardGranted", *infoShown = "infoShown";

using Status = CashRewards::Status;

// The provider is part of the key, so flags set for one don't count for another.
static std::string Key(const char* flag) { return fmt::format("korvo.cashLink.{}.{}", provider, flag); }

CashLinkManager::CashLinkManager(Sdk& sdk, Backend& backend, Ads& ads, CashRewards& cashRewards, const GameValues& values, Outside& outside,
                                 GameManager& game, Opener open)
    : sdk(sdk), backend(backend), cashRewards(cashRewards), values(values), outside(outside), game(game), open(std::move(open)),
      scheduler(sdk.preferences), sessionStart(sdk.clock.Seconds()) {
    // Once set, this holds until the next level starts; a later advertisement of another format
    // doesn't clear it.
    ads.ended.Add([this](AdFormat format, bool shown) { interstitialJustShown |= shown && format == AdFormat::Interstitial; });
    game.levelStarted.Add([this](int) { interstitialJustShown = false; });
    sdk.consent.WhenKnown([this](const Consent&) { Initialise(); });
    backend.authenticated.Add([this] { Initialise(); });
    outside.cameBack.Add([this] {
        // Coming back begins a new session for the scheduler, and may also mean that the player
        // has just finished linking elsewhere.
        sessionStart = this->sdk.clock.Seconds();
        CheckCompleted();
    });
    cashRewards.changed.Add([this] {
        CheckCompleted();
        eligibilityMaybeChanged();
    });
    cashRewards.hubShown.Add([this] { Log("c_cash_rp_shown"); });
    cashRewards.hubClosed.Add([this](const std::string& result) { Log("c_cash_rp_closed", "result", result); });
}

// As soon as the firm may learn who the player is, and again with her account's id.
void CashLinkManager::Initialise() {
    bool allowed = MayKnowHer();
    if (allowed) cashRewards.Initialise(DeviceId(), backend.GetAccount().Id());
    // Without consent polling is switched off too, and the listeners are told in either case.
    cashRewards.SetPolling(allowed);
    eligibilityMaybeChanged();
}

// One that the firm has for itself: by the device's own, our servers know the player.
std::string CashLinkManager::DeviceId() {
    const std::string key = Key("deviceId");
    // Made once and stored, so the firm meets the same id at each start.
    if (!sdk.preferences.Has(key)) sdk.preferences.Set(key, MakeId());
    return sdk.preferences.Text(key);
}

bool CashLinkManager::MayKnowHer() const {
    return sdk.consent.IsKnown() && sdk.consent.Current().AnalyticsAllowed();
}

Status CashLinkManager::GetStatus() const {
    // Until consent allows it the status is Unknown, which neither invites the player nor
    // completes a link.
    return MayKnowHer() ? cashRewards.GetStatus() : Status::Unknown;
}

bool CashLinkManager::Has(const char* flag) const { return sdk.preferences.Int(Key(flag)) == 1; }
void CashLinkManager::Set(const char* flag) { sdk.preferences.Set(Key(flag), 1); }
int CashLinkManager::ReachedLevel() const { return game.LastUnlockedLevel(); }

void CashLinkManager::Log(const char* event, const std::string& name, const std::string& value) {
    Analytics::Parameters parameters = {{"provider", provider}};
    if (!name.empty()) parameters.emplace_back(name, value);
    qa.Record(event, parameters);
    sdk.analytics.LogEvent(event, parameters);
}

bool CashLinkManager::IsEligible() const {
    return backend.IsAuthenticated() && !Has(isLinked) && Config().InvitesAt(ReachedLevel())
        && GetStatus() == Status::Eligible;
}

CashLinkManager::Entry CashLinkManager::EvaluateEntry() const {
    const CashLinkConfig& config = Config();
    // The hub needs a recorded link and the invitation needs that there is none, so the two
    // entries can't both apply.
    bool hasHub = config.active && config.linkedActive && Has(isLinked) && MayKnowHer() && cashRewards.CanShowRewardHub();
    if (hasHub && backend.IsAuthenticated()) return Entry::RewardProgression;
    return IsEligible() ? Entry::Link : Entry::Hidden;
}

bool CashLinkManager::IsTheMoment() const {
    return !interstitialJustShown && game.CanInterrupt() && outside.isOnline() && IsEligible()
        && scheduler.ShouldAutoShow(Config(), sdk.clock.Now(), ReachedLevel(), sdk.clock.Seconds() - sessionStart);
}

bool CashLinkManager::TryShowPopup(Action closed) {
    // On false, closed hasn't been called and the caller has to go on by itself. On true it is
    // passed along to be called later.
    if (!IsTheMoment()) return false;
    Action invite = [this, closed = std::move(closed)] {
        // Asked again because the link may have been confirmed while the information popup was
        // open.
        if (Has(isLinked)) return closed();
        ShowLinkPopup("popup", closed);
        // Only the invitation counts as a show for the scheduler; the information popup before it
        // doesn't.
        scheduler.RecordShow(sdk.clock.Now(), ReachedLevel());
    };
    if (Config().showInfoFirst && !Has(infoShown)) {
        open("FreeCashInfoPopup", "popup", invite);
        Set(infoShown);
        Log("c_cash_info_shown");
    } else {
        invite();
    }
    return true;
}

void CashLinkManager::ShowLinkPopup(const std::string& placement, Action closed) {
    open("FreeCashLinkPopup", placement, std::move(closed));
    Log("c_cash_impression", "type", placement);
}

// The firm may confirm at once, or need a while.
void CashLinkManager::OpenLink(const std::string& placement) {
    Log("c_cash_link_click", "type", placement);
    if (GetStatus() != Status::Eligible) return;
    // This must be stored before linking starts. If the firm confirms at once, CheckCompleted
    // would otherwise take the link for an old one and pay nothing.
    Set(wasClicked);
    cashRewards.StartLinking();
    // Checks left from an earlier click are dropped. The new ones come 15, 45 and 105 seconds
    // after this click, not after one another.
    sdk.waits.End(this);
    for (float seconds : {15, 45, 105}) sdk.waits.Add(this, seconds, [this] { CheckCompleted(); });
}

void CashLinkManager::OpenRewardProgression(const std::string& placement) {
    Log("c_cash_rp_click", "type", placement);
    if (cashRewards.CanShowRewardHub()) cashRewards.ShowRewardHub();
}

const CashLinkConfig& CashLinkManager::Config() const {
    return qa.config ? *qa.config : *values.cashLink;
}

void CashLinkManager::SetConfigJsonOverride(const std::string& text) {
    // Blank text thus returns to the operator's configuration, and any other text is read into a
    // new one, with nothing left of the previous override.
    qa.config.reset();
    if (text.find_first_not_of(" \t\r\n") != text.npos) ReadRemote(text, qa.config.emplace());
    eligibilityMaybeChanged();
}

int CashLinkManager::LinkReward() const {
    return Has(wasPaid) ? 0 : Config().linkReward;
}

void CashLinkManager::ValuesCame() {
    // A link that was confirmed before the values came has been waiting for this, as its reward
    // wasn't known.
    CheckCompleted();
    eligibilityMaybeChanged();
}

// Bulbs are for those who have linked their account here, and once, also when the campaign is over by then. A link that was
// there already is only noted. All that waits as long as nobody knows what it is worth.
void CashLinkManager::CheckCompleted() {
    if (Has(isLinked) || !Config().isSet || GetStatus() != Status::Linked) return;
    bool here = Has(wasClicked);
    // Marked before anything is paid or signalled, so a call that comes back here meanwhile stops
    // at the first check.
    Set(isLinked);
    if (here) {
        // Read before wasPaid is set, because LinkReward gives 0 from then on: with a reward of
        // 500, 500 is added here and later calls show 0.
        int bulbs = LinkReward();
        Set(wasPaid);
        qa.grantedTotal += bulbs;
        game.AddCoins(bulbs);
    }
    Log(here ? "c_cash_link_success" : "c_cash_link_restored");
    linked();
    eligibilityMaybeChanged();
}
