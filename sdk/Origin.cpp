/*
 * Finds out where an install came from, keeps it and tells analytics. BeginSession shares the
 * consent and starts the asking; Ask and Take then call each other until a record comes. Keep
 * stores its names in the preferences, and Tell reports them once analytics runs and the player
 * allows it. Those stored names are what the getters return, and what TellChange later sends as
 * the old values beside a changed record.
 */
#include "sdk/Origin.h"

#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "sdk/Sdk.h"

#include <array>
#include <cmath>

static constexpr const char *toldKey = "AttributionLogged", *toldByClientKey = "IsUserPropertySetInClient";

// Keeps whole characters.
static std::string Cut(const std::string& text, int most) {
    // In UTF-8 each byte after a character's first has the form 10xxxxxx, so this is true for
    // first bytes alone.
    auto begins = [](char c) { return (c & 0xc0) != 0x80; };
    size_t end = 0;
    // When most is used up, the loop still takes the rest of the last character: Cut("éa", 1)
    // takes both bytes of é and stops at a.
    for (; end < text.size() && (most > 0 || !begins(text[end])); end++) most -= begins(text[end]);
    return text.substr(0, end);
}

static std::string Without(std::string text, const std::string& part) {
    // The search begins anew after each removal, so a part that forms across the gap goes too. The
    // part must not be empty, or it would be found without end.
    for (size_t at; (at = text.find(part)) != std::string::npos;) text.erase(at, part.size());
    return text;
}

// IsTold reads this->sdk, which must therefore be declared before isFirstSession. The value is
// fixed here and doesn't change when Tell sets toldKey later in the run.
Origin::Origin(Sdk& sdk) : sdk(sdk), isFirstSession(!IsTold()) {
    sdk.attribution.changed.Add([this, &sdk](const AttributionRecord& record) {
        // The record is captured by value, as it is used ten seconds after the signal has passed.
        sdk.waits.Add(this, 10, [this, record] { TellChange(record); });
    });
}

// Keep writes the names only if the network is missing, so once these are set a real record
// doesn't replace them.
void Origin::SetTest() {
    sdk.preferences.Set("Adj_Network_Info", "Korvo_Test_Network");
    sdk.preferences.Set("Adj_Campaign_Info", "Korvo_Test_Campaign");
    sdk.preferences.Set("Adj_TrackerName_Info", "Korvo_Test_TrackerName");
}

std::string Origin::NetworkInfo() const { return sdk.preferences.Text("Adj_Network_Info", "KorvoUnknownNetwork"); }
std::string Origin::CampaignInfo() const { return sdk.preferences.Text("Adj_Campaign_Info", "KorvoUnknownCampaign"); }
std::string Origin::TrackerNameInfo() const { return sdk.preferences.Text("Adj_TrackerName_Info", "KorvoUnknownTrackerName"); }
std::string Origin::OfferIdInfo() const { return sdk.preferences.Text("Adj_OfferId_Info"); }

std::string Origin::IdUnder(const char* key) const {
    // Though const, this writes on the first call; later calls find the same id under that key.
    if (sdk.preferences.Text(key).empty()) sdk.preferences.Set(key, MakeId());
    return sdk.preferences.Text(key);
}

// Whoever doesn't answer keeps what can be known of her to herself.
void Origin::BeginSession(bool isLate) {
    // Just the first call counts, and its isLate with it.
    if (std::exchange(hasSession, true)) return;
    sdk.WhenAnalyticsStarted([this, isLate] { sdk.analytics.LogEvent(isLate ? "c_adj_first_delay_fallback" : "c_adj_first_delay_cmp"); });
    // Without an answer the defaults are shared before the first session's delay ends below;
    // WhenKnown brings the player's own choice. A known answer must have gdprApplies set, since it
    // is dereferenced.
    if (!sdk.consent.IsKnown()) sdk.attribution.ShareData({});
    sdk.consent.WhenKnown([this](const Consent& answer) {
        sdk.attribution.ShareData({.enabled = answer.AnalyticsAllowed() && !answer.doNotSell, .eea = *answer.gdprApplies,
                                   .adPersonalization = answer.AdPersonalizationAllowed(), .adUserData = answer.AdUserDataAllowed()});
    });
    sdk.attribution.EndFirstSessionDelay();
    sdk.waits.Add(this, 1, [this] { Ask(1); });
}

static constexpr int limitedAttempts = 3;                // the fourth waits as long as it takes

void Origin::Ask(int attempt) {
    // The patience is 30, 60 and 90 seconds for the first three attempts, then without limit.
    float patience = attempt <= limitedAttempts ? 30.f * float(attempt) : INFINITY;
    sdk.attribution.RequestAttribution(patience, [this, attempt](auto& record) { Take(attempt, record); });
}

void Origin::Take(int attempt, const std::optional<AttributionRecord>& record) {
    auto log = [this](const std::string& event) { sdk.WhenAnalyticsStarted([this, event] { sdk.analytics.LogEvent(event); }); };
    if (record) {
        log(fmt::format("c_adj_attribution_received_{}", attempt));
        sdk.serviceStarted("adjust", "");
        // Keep must come before Tell, which reads the network and campaign back from the
        // preferences.
        Keep(*record);
        if (!IsTold()) sdk.WhenAnalyticsStarted([this, record] { Tell(*record); });
        return;
    }
    bool isLast = attempt > limitedAttempts;
    // The first two failures pass in silence. The third is reported as a timeout, yet a fourth
    // attempt follows; if that brings nothing either, the asking ends for this run.
    if (attempt >= limitedAttempts) {
        log(isLast ? "c_adj_attribution_received_null" : "c_adj_attribution_timeout");
        sdk.serviceStarted("adjust", isLast ? "GetAttribution without timeout returned null or threw"
                                            : "Attribution is null after 3 GetAttributionWithTimeout attempts, waiting without timeout");
    }
    if (!isLast) sdk.waits.Add(this, 2, [this, attempt] { Ask(attempt + 1); });
}

void Origin::Keep(const AttributionRecord& record) {
    const std::string offer = "cfg-";
    Preferences& preferences = sdk.preferences;
    // The network stands for all three, as they are written together. "Foo Bar Installs" is stored
    // as "FooBar": first the word goes, then every space.
    if (!preferences.Has("Adj_Network_Info")) {
        preferences.Set("Adj_Network_Info", Without(Without(record.network, "Installs"), " "));
        preferences.Set("Adj_Campaign_Info", record.campaign);
        preferences.Set("Adj_TrackerName_Info", record.trackerName);
    }
    // The offer has a test of its own, so a later run can still add it. "cfg-12" is stored as
    // "12".
    if (!preferences.Has("Adj_OfferId_Info") && record.clickLabel.starts_with(offer))
        preferences.Set("Adj_OfferId_Info", record.clickLabel.substr(offer.size()));
}

bool Origin::IsTold() const {
    // If toldKey is there it decides; toldByClientKey counts only in its absence.
    return sdk.preferences.Int(toldKey, sdk.preferences.Int(toldByClientKey)) == 1;
}

Analytics::Parameters Origin::Describe(const AttributionRecord& record) const {
    Analytics::Parameters parameters = {
        {"trackerToken", record.trackerToken}, {"trackerName", record.trackerName}, {"network", record.network},
        {"campaign", record.campaign}, {"adgroup", record.adgroup}, {"creative", record.creative},
        {"clickLabel", record.clickLabel}, {"costType", record.costType}, {"costAmount", record.costAmount},
        {"costCurrency", record.costCurrency}, {"fbInstallReferrer", record.fbInstallReferrer}};
    // std::get throws for anything but a string, so a value of another type has to be added after
    // this loop, as adid is.
    for (auto& [name, value] : parameters) value = Cut(std::get<std::string>(value), 100);
    if (sdk.consent.Current().AnalyticsAllowed()) parameters.emplace_back("adid", IdUnder("AnalyticsAdId"));
    return parameters;
}

void Origin::Tell(const AttributionRecord& record) {
    // toldKey stays unset here, so Take tries again in the next run that gets a record.
    if (!sdk.consent.Current().AnalyticsAllowed()) return;       // perhaps another day
    std::string network = NetworkInfo(), prefix = "c_adj_";
    sdk.analytics.SetUserProperty("user_network", prefix + Cut(network, 36));
    sdk.analytics.SetUserProperty("user_campaign", Cut(CampaignInfo(), 36));
    // The whole name is cut at 40, which leaves 34 characters of the network after the 6 of the
    // prefix.
    sdk.analytics.LogEvent(Cut(prefix + network, 40));
    sdk.analytics.LogEvent("user_network", Describe(record));
    sdk.preferences.Set(toldKey, 1);
    FetchValuesForHer(0);
}

// The operator can have other values for players who came from there, once the service has noticed.
void Origin::FetchValuesForHer(size_t attempt) {
    static constexpr std::array pauses = {5.f, 10.f, 30.f, 90.f, 120.f};
    // The pauses add up: fetches come about 5, 15, 45, 135 and 255 seconds after Tell, and stop as
    // soon as the values show that the user property has arrived.
    if (attempt < pauses.size()) sdk.waits.Add(this, pauses[attempt], [this, attempt] {
        if (sdk.values.isUserPropertySet) return;
        sdk.remote.Fetch();
        FetchValuesForHer(attempt + 1);
    });
}

void Origin::TellChange(const AttributionRecord& record) {
    Analytics::Parameters parameters = Describe(record);
    for (auto& [name, old] : {std::pair("oldNetworkInfo", NetworkInfo()), std::pair("oldCampaignInfo", CampaignInfo()),
                              std::pair("oldTrackerNameInfo", TrackerNameInfo())}) {
        if (!old.empty()) parameters.emplace_back(name, Cut(old, 100));
    }
    sdk.analytics.LogEvent(isFirstSession ? "c_adj_attr_changed_first" : "c_adj_attr_changed_after", parameters);
}
