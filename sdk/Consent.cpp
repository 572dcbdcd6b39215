/*
 * Turns what is stored in the preferences about the player's consent into a Consent, and passes it
 * on when it changes. ConsentState reads once when it is made and again in Publish, which the
 * service's changed signal calls. Consent answers from the digits it holds, without going back to
 * the preferences.
 */
#include "sdk/Consent.h"

#include "engine/base/Preferences.h"
#include "sdk/QaMessage.h"
#include "sdk/UsPrivacy.h"

#include <algorithm>
#include <utility>

static constexpr int adVendor = 755;
static constexpr const char *mediationProvider = "1301", *legacyDoNotSell = "com.korvogdpr.doNotSell";

// Places count from 1: in "101" place 3 is set, and place 4, beyond the end, is not.
static bool IsSet(const std::string& digits, int place) {
    return size_t(place) <= digits.size() && digits[size_t(place) - 1] == '1';
}

bool Consent::Allows(std::initializer_list<int> needed, bool byVendor) const {
    if (!gdprApplies.value_or(true)) return true;
    // The first test is whether there is an answer, not what it is: a false one has already
    // returned above. Without an answer nothing is allowed.
    return gdprApplies && (!byVendor || IsSet(vendors, adVendor))
        && std::ranges::all_of(needed, [this](int purpose) { return IsSet(purposes, purpose); });
}

// Such as "1~43.1301.2140~7": a version, those with consent, and others.
static bool NamesMediation(const std::string& additional) {
    size_t from = additional.find('~');
    if (from == std::string::npos) return false;
    // The dots on both sides make whole ids match, so that 301 isn't found in 1301. Without a
    // second ~ the length is huge, and substr takes the rest.
    std::string ids = '.' + additional.substr(from + 1, additional.find('~', from + 1) - from - 1) + '.';
    return ids.find(fmt::format(".{}.", mediationProvider)) != std::string::npos;
}

std::optional<bool> Consent::MediationHasUserConsent() const {
    if (!gdprApplies.value_or(false)) return {};
    return IsSet(purposes, 1) && NamesMediation(additional);
}

std::string Consent::Text() const {
    return fmt::format("gdprApplies={} purposes={} google={} applovin={} analytics={} adStorage={} adUserData={} adPersonalization={} usOptOut={}",
                       gdprApplies ? TrueOrFalse(*gdprApplies) : "unknown", purposes.empty() ? "-" : purposes,
                       TrueOrFalse(IsSet(vendors, adVendor)), TrueOrFalse(NamesMediation(additional)), TrueOrFalse(AnalyticsAllowed()),
                       TrueOrFalse(AdStorageAllowed()), TrueOrFalse(AdUserDataAllowed()), TrueOrFalse(AdPersonalizationAllowed()),
                       usOptOut ? TrueOrFalse(*usOptOut) : "n/a");
}

// Read uses preferences and service, so current must stay declared after them. Even if an answer
// is stored, isKnown remains false until Publish has run.
ConsentState::ConsentState(Preferences& preferences, ConsentService& service)
    : preferences(preferences), service(service), current(Read()) {
    service.changed.Add([this] { Publish(); });
}

// Some services store the number as a text, and some only what the law of a US state wants.
Consent ConsentState::Read() {
    Consent read;
    // The default of -1 matches neither answer, and then the service's status decides.
    std::string applies = preferences.Text("IABTCF_gdprApplies", std::to_string(preferences.Int("IABTCF_gdprApplies", -1)));
    if (applies == "1" || applies == "0") read.gdprApplies = applies == "1";
    else if (service.GetStatus() == ConsentService::Status::NotRequired) read.gdprApplies = false;
    else if (service.GetStatus() == ConsentService::Status::Obtained) read.gdprApplies = !preferences.Text("IABTCF_TCString").empty();
    read.purposes = preferences.Text("IABTCF_PurposeConsents");
    read.vendors = preferences.Text("IABTCF_VendorConsents");
    read.additional = preferences.Text("IABTCF_AddtlConsent");
    read.usOptOut = TryGetOptOut(preferences.Text("IABGPP_HDR_GppString"), preferences.Text("IABGPP_GppSID"));
    // An answer from the GPP texts replaces the old number for good, so reading also changes what
    // is stored.
    if (read.usOptOut) preferences.Delete(legacyDoNotSell);
    read.doNotSell = read.usOptOut.value_or(preferences.Int(legacyDoNotSell) == 1);
    read.canRequestAds = service.CanRequestAds() || !read.gdprApplies.value_or(true);
    return read;
}

std::string ConsentState::Summary() const {
    const std::optional<bool>& gdpr = current.gdprApplies;
    return fmt::format("debugGeography=Disabled testDeviceIds=0 storedConsent={} doNotSellSaved={} cleanStart={}",
                       !gdpr ? "none" : *gdpr ? "gdpr" : "non_gdpr", TrueOrFalse(preferences.Int(legacyDoNotSell) == 1),
                       TrueOrFalse(!gdpr && !preferences.Has(legacyDoNotSell)));
}

void ConsentState::Publish() {
    // Replaced even when nobody is told, so the next comparison is with the latest reading. The
    // first answer is told even if it equals what the constructor read.
    Consent before = std::exchange(current, Read());
    if (isKnown && current == before) return;
    LogInfo("[KorvoSdkCheck] Consent state: known={}", current.gdprApplies ? "True " + current.Text() : "False reason=no_consent_on_device");
    if (!current.gdprApplies) return;
    isKnown = true;
    known(current);
}

void ConsentState::WhenKnown(std::function<void(const Consent&)> listener) {
    // Called before it is added, so that it gets the present answer once.
    if (isKnown) listener(current);
    known.Add(std::move(listener));
}
