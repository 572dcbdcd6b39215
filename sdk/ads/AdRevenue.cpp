/*
 * Passes on what an advertisement has earned. Mediated revenue goes to analytics as an impression,
 * other revenue to attribution. Apart from that, an event for our own servers is sent if the
 * player came with an offer id, the source is counted and the configuration wants its label.
 */
#include "sdk/ads/AdRevenue.h"

#include "sdk/QaMessage.h"

using nlohmann::ordered_json;

// Compared as a string, since two const char pointers would be compared by address.
bool IsMediated(const AdSource& source) { return source.label && source.label == std::string("max"); }

std::string NameInMediation(AdFormat format) {
    return format == AdFormat::Banner ? "BANNER" : format == AdFormat::Interstitial ? "INTER" : "REWARDED";
}

static bool IsWanted(const AdRevenueEventConfig& config, const std::string& label) {
    // A label other than these two falls under the backfill switch, so a new label needs a case of
    // its own here.
    return label == "max" ? config.max : label == "admob" ? config.admob : config.admobBackfill;
}

static ordered_json EventOf(const Sdk& sdk, const AdSource& source, const AdPayment& payment) {
    // The at below throws for other formats. The sources of those in AdSources have no label, and
    // TellRevenue returns before it gets here.
    static const std::map<AdFormat, std::string> types = {
        {AdFormat::Banner, "banner"}, {AdFormat::Interstitial, "interstitial"}, {AdFormat::Rewarded, "rewarded"}};
    // Fields without a value are sent as null rather than left out, and ordered_json keeps them in
    // this order.
    ordered_json event = {
        {"mediation", source.label}, {"adType", types.at(source.format)}, {"network", IsMediated(source) ? payment.payer : "Unknown"},
        {"revenue", payment.amount}, {"currency", payment.currency}, {"adUnit", payment.unit.id}, {"placement", nullptr},
        {"revenuePrecision", payment.precision}, {"requestId", nullptr}, {"sdkRequestId", payment.id.empty() ? ordered_json() : ordered_json(payment.id)},
        {"offerId", sdk.origin.OfferIdInfo()}, {"type", "AD_REVENUE"},
        {"time", TimeText(sdk.clock.Now())}};
    // Unlike the fields above, these two are missing altogether when they are empty.
    if (std::string from = sdk.origin.NetworkInfo(); !from.empty()) event["acquisition_network"] = from;
    if (std::string from = sdk.origin.CampaignInfo(); !from.empty()) event["acquisition_campaign"] = from;
    return event;
}

void TellRevenue(Sdk& sdk, const AdSource& source, const AdPayment& payment, const SendEvent& send) {
    if (!source.label) return;
    if (IsMediated(source)) {
        sdk.analytics.LogEvent("ad_impression", {
            {"ad_platform", "AppLovin"}, {"ad_source", payment.payer}, {"ad_unit_name", payment.unit.id},
            {"ad_format", NameInMediation(source.format)}, {"value", payment.amount}, {"currency", "USD"}});
    } else {
        sdk.attribution.ReportAdRevenue("admob_sdk", payment.amount, payment.currency);
    }
    bool shared = !sdk.origin.OfferIdInfo().empty();         // somebody else is paid for this player
    // Being uncounted holds back only this event; analytics or attribution has been told already.
    if (shared && source.isCounted && IsWanted(sdk.values.adRevenueEvents, source.label)) send("ad-revenue-cfg", EventOf(sdk, source, payment));
}
