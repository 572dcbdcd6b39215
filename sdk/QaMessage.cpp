/*
 * Builds the messages that a tester reads, each with an event name, a category, a severity, a
 * sentence and the same facts again as Json. The functions keep no messages and send nothing: Qa
 * and QaDelivery call them with what a signal brought, and QaDelivery adds an id from MakeUlid and
 * a time from TimeText. Where a field has nothing to tell, it is often a Json null, so that
 * readers find the key in either case. Event names, keys and fixed words are what the receiving
 * side sees, so a change here changes its data.
 */
#include "sdk/QaMessage.h"

#include "engine/base/Memory.h"
#include "sdk/ads/AdRevenue.h"

#include <algorithm>
#include <fmt/chrono.h>
#include <random>

// The cast cuts and doesn't round: 0.0019 seconds give 1.
static long Milliseconds(double seconds) { return long(seconds * 1000); }

QaMessage QaMessages::ServiceStarted(const std::string& service, const std::string& problem) {
    bool well = problem.empty();
    // "success" is a text here, not a Json bool as "shown" and "ready" are further down. Both ends
    // of the ?: for errorMessage must be Json, hence the explicit Json(problem).
    return {"SDK_INIT", "SDK", well ? "info" : "error", service + (well ? " init succeeded" : " init failed: " + problem),
            {{"sdk", service}, {"success", well ? "true" : "false"}, {"errorMessage", well ? Json() : Json(problem)}}};
}

QaMessage QaMessages::StepEnded(const StartResult& step) {
    // Any state other than Failed is told as completed, so this is for steps that have ended.
    bool failed = step.state == StartResult::Failed;
    return {"STARTUP_STEP", "startup", failed ? "error" : "info",
            fmt::format("{} {} in {:.0f}ms{}", step.id, failed ? "failed" : "completed", step.seconds * 1000, failed ? ": " + step.problem : ""),
            {{"step", step.id}, {"state", failed ? "Failed" : "Completed"}, {"durationMs", Milliseconds(step.seconds)},
             {"errorMessage", failed ? Json(step.problem) : Json()}}};
}

QaMessage QaMessages::StartEnded(const StartUp& startUp) {
    auto failed = startUp.Those(StartResult::Failed, StartResult::Failed);
    // The sentence says "none" if nothing failed, while failedSteps below is then an empty text.
    // The two lists also differ in their separator: ", " for people, "," in the details.
    std::string names = failed.empty() ? "none" : fmt::format("{}", fmt::join(failed, ", "));
    return {"STARTUP_COMPLETE", "startup", failed.empty() ? "info" : "warning",
            fmt::format("Startup finished in {:.1f}s, failed: {}", startUp.Seconds(), names),
            {{"durationMs", Milliseconds(startUp.Seconds())}, {"failedSteps", fmt::format("{}", fmt::join(failed, ","))}, {"skippedSteps", ""}}};
}

QaMessage QaMessages::StartStalled(const StartUp& startUp) {
    auto waiting = startUp.Those(StartResult::Pending, StartResult::Initializing);
    // The 30 in the text is the wait in QaDelivery::WatchStart; the two must change together.
    return {"STARTUP_STALLED", "startup", "error", fmt::format("Startup not finished after 30s, waiting: {}", fmt::join(waiting, ", ")),
            {{"waitingSteps", fmt::format("{}", fmt::join(waiting, ","))}}};
}

QaMessage QaMessages::StartedWithoutValues() {
    // The 5000 stands twice, in the sentence and in timeoutMs, and neither is measured here.
    return {"REMOTE_CONFIG_WAIT_TIMEOUT", "startup", "warning", "Remote Config not ready after 5000ms; continuing without the first fetch",
            {{"timeoutMs", 5000}}};
}

const char* NameOf(ConsentService::Status status) {
    // The status is the index, so the names must keep the order of the enum; a new status without
    // a name would read past the end.
    static constexpr const char* names[] = {"Unknown", "NotRequired", "Required", "Obtained"};
    return names[int(status)];
}

QaMessage QaMessages::Consented(const ConsentResult& result, bool canRequestAds) {
    // The type follows from canChange alone. The severity below follows from canRequestAds, so a
    // flow that ran without a problem is still a warning if it leaves no right to ask for ads.
    const char *state = NameOf(result.status), *type = result.canChange ? "Default" : "None";
    return {"CONSENT_RESULT", "consent", canRequestAds ? "info" : "warning",
            fmt::format("Consent flow {}: ump={} gdpr={} canRequestAds={}{}", result.outcome, state, type, TrueOrFalse(canRequestAds),
                        result.problem.empty() ? "" : " error=" + result.problem),
            {{"outcome", result.outcome}, {"umpStatus", state}, {"gdprType", type}, {"canRequestAds", canRequestAds},
             {"durationMs", Milliseconds(result.seconds)}, {"errorMessage", result.problem.empty() ? Json() : Json(result.problem)}}};
}

QaMessage QaMessages::EventLogged(const std::string& name, const Analytics::Parameters& parameters, bool ready) {
    Json details = Json::object();
    // The visit stores each value with its own type, so a number stays a number in the Json. The
    // name key is there because not every compiler lets a lambda capture a structured binding
    // directly.
    for (auto& [parameter, value] : parameters) std::visit([&, &key = parameter](auto& v) { details[key] = v; }, value);
    // This is set after the loop, so it wins over a parameter of the same name.
    details["firebaseReady"] = ready;
    return {"ANALYTICS_EVENT", "analytics", ready ? "info" : "warning", name, details};
}

QaMessage QaMessages::PropertySet(const std::string& name, const std::string& value, bool ready) {
    return {"ANALYTICS_USER_PROPERTY", "analytics", ready ? "info" : "warning", name, {{"value", value}, {"firebaseReady", ready}}};
}

const char* NameOf(AdFormat format) {
    // As with the consent status, the order must be that of AdFormat.
    static constexpr const char* names[] = {"banner", "interstitial", "rewarded", "app_open", "display"};
    return names[int(format)];
}

static std::string SellerOf(const AdSource& source) {
    static const std::map<std::string, std::string> sellers = {{"max", "max"}, {"admob", "admob-mediation"}, {"admobbackfill", "admob-backfill"}};
    // The label goes first, then the app open format, then the network's own name. at() throws for
    // a label that isn't in the map, so a new label needs an entry there.
    return source.label ? sellers.at(source.label) : source.format == AdFormat::AppOpen ? "app-open-ads" : source.network;
}

QaMessage QaMessages::AdTold(const AdNews& news) {
    const AdSupply& supply = news.supply;
    std::string event = news.event, seller = SellerOf(supply.source), type = NameOf(supply.source.format);
    // This compares the event in capitals, as it came; further down it is turned to small letters
    // for the sentence.
    const char* severity = event == "LOAD_FAILED" ? "warning" : event == "SHOW_FAILED" ? "error" : "info";
    // The description starts with seller and format, such as "max interstitial ", and both
    // branches below append to it: a loaded ad ends as "max interstitial loaded from" and the
    // payer.
    QaMessage message{"AD_" + event, "ads", severity, seller + ' ' + type + ' '};
    message.ad = {{"type", event}, {"mediation", seller}, {"adType", type}, {"adUnit", news.unit}};
    if (event == "REVENUE") {
        const AdPayment& payment = news.payment;
        message.description += fmt::format("revenue {} {} from {}", payment.amount, payment.currency, payment.payer);
        message.ad.update({{"network", payment.payer}, {"revenue", payment.amount}, {"currency", payment.currency}});
        message.details["revenuePrecision"] = payment.precision;
    } else {
        const AdReport& report = news.report;
        // From here on event is in small letters, which is why the test for "loaded" below is too.
        // The "type" in message.ad was copied before and keeps its capitals.
        std::ranges::transform(event, event.begin(), tolower);
        // An error message takes the place of the payer in the sentence; the payer is still in
        // message.ad as "network".
        message.description += report.errorMessage.empty() ? event + " from " + report.payer : event + ": " + report.errorMessage;
        if (event == "loaded") message.ad["latencyMs"] = Milliseconds(news.seconds);
        // Empty texts are left out altogether, not written as null.
        for (auto& [name, text] : {std::pair("network", report.payer), std::pair("placement", report.placement),
                                   std::pair("errorCode", report.errorCode), std::pair("errorMessage", report.errorMessage)})
            if (!text.empty()) message.ad[name] = text;
    }
    // Of three that ask one after the other, the first two have names of their own.
    if (auto unit = std::ranges::find(supply.units, news.unit) - supply.units.begin(); supply.units.size() == 3 && unit < 2)
        message.details["interstitialLevel"] = unit == 0 ? "high" : "medium";
    return message;
}

static const char* PlanOf(const Ads& ads) {
    // The first entry of the plan speaks for the whole, so the plan must not be empty.
    return IsMediated(ads.Plan().front().source) ? "MaxAdmobAdMediation" : "AdmobOnlyAdMediation";
}

QaMessage QaMessages::AdRequested(const Ads& ads, AdFormat format, const std::string& hindrance) {
    // An empty hindrance means that the ad can be shown; "reason" is then null.
    bool ready = hindrance.empty();
    return {"AD_SHOW_REQUESTED", "ad_request", "info", fmt::format("{} show requested, {}", NameOf(format), ready ? "ready" : "not ready: " + hindrance),
            {{"adType", NameOf(format)}, {"mediation", PlanOf(ads)}, {"ready", ready}, {"reason", ready ? Json() : Json(hindrance)}}};
}

QaMessage QaMessages::AdEnded(const Ads& ads, AdFormat format, bool shown) {
    return {"AD_SHOW_RESULT", "ad_request", "info", fmt::format("{} show result returned to game: {}", NameOf(format), TrueOrFalse(shown)),
            {{"adType", NameOf(format)}, {"mediation", PlanOf(ads)}, {"shown", shown}}};
}

QaMessage QaMessages::AdBlocked(const AdSupply& supply, const std::string& type, const DeviceKind& device, bool byModel, bool byMemory) {
    const char* network = supply.source.network;
    // Model alone gives "device_model", memory alone "ram", both "device_model+ram". One of the
    // two must be true, as with neither the reason would still name the model.
    const char* reason = !byMemory ? "device_model" : byModel ? "device_model+ram" : "ram";
    return {"AD_BLOCKED", "adblock", "warning",
            fmt::format("{} {} blocked on this device ({}): model={} ram={}MB", network, type, reason, device.model, device.megabytes),
            {{"network", network}, {"adType", type}, {"adIndex", supply.index}, {"reason", reason}, {"deviceModel", device.model},
             {"ramMb", device.megabytes}}};
}

QaMessage QaMessages::BlocksUnreadable(const std::string& problem) {
    return {"AD_BLOCK_CONFIG_ERROR", "adblock", "error", "Ad block list could not be read, nothing is blocked: " + problem,
            {{"errorMessage", problem}}};
}

QaMessage QaMessages::ErrorLogged(const ErrorEar::Error& error) {
    // The length is limited to 4000 bytes. QaDelivery compares the text after this cut, so long
    // errors with the same beginning and the same type are told once.
    return {"ERROR_LOG", "error", "error", error.text.substr(0, 4000), {{"logType", error.isFault ? "Exception" : "Error"}}};
}

// 59.94 becomes 599.4, then 599, then 59.9.
static double Tenths(double value) { return std::nearbyint(value * 10) / 10; }

QaMessage QaMessages::Heartbeat(Ads& ads, double framesASecond, bool isOnline) {
    bool loaded = ads.IsLoaded(AdFormat::Interstitial), rewarded = ads.IsRewardedReady();
    // Online has one text here, whatever the kind of network.
    const char* internet = isOnline ? "ReachableViaLocalAreaNetwork" : "NotReachable";
    // The sentence rounds the rate to a whole number and the details keep one decimal: 59.94 is
    // "fps=60" and 59.9.
    return {"HEARTBEAT", "health", "info",
            fmt::format("fps={:.0f} memory={}MB interLoaded={} rewarded={} internet={}", framesASecond, Megabytes(), TrueOrFalse(loaded),
                        TrueOrFalse(rewarded), internet),
            {{"fps", Tenths(framesASecond)}, {"memoryMb", Megabytes()}, {"interstitialLoaded", loaded}, {"rewardedReady", rewarded},
             {"bannerVisible", ads.IsReady(AdFormat::Banner)}, {"internet", internet}}};
}

QaMessage QaMessages::Left() {
    return {"APP_PAUSED", "app", "info", "App paused"};
}

QaMessage QaMessages::CameBack(double secondsAway) {
    return {"APP_RESUMED", "app", "info", fmt::format("App resumed after {:.0f}s", secondsAway), {{"pausedSeconds", Tenths(secondsAway)}}};
}

Json Describe(const DeviceInfo& device) {
    // The brand is the model's first word. Without a space find gives npos, and the brand is then
    // the whole model.
    return {{"platform", "ANDROID"}, {"brand", device.model.substr(0, device.model.find(' '))}, {"model", device.model},
            {"osVersion", device.osVersion}};
}

std::string TimeText(WallTime time) {
    // floor goes down for times before 1970 too, so the rest is not negative and the fraction
    // needs no sign.
    auto second = std::chrono::floor<std::chrono::seconds>(time);
    // The rest is written with at least seven digits and loses its zeros at the end: a count of
    // 2500000 gives ".25". A count of 0 leaves only the dot, which is then left out, so a full
    // second ends in "Z" directly.
    std::string fraction = fmt::format(".{:07}", (time - second).count());
    fraction.erase(fraction.find_last_not_of('0') + 1);
    return fmt::format("{:%FT%T}{}Z", second, fraction == "." ? "" : fraction);
}

std::string MakeUlid(WallTime time) {
    // There are 32 signs, one for every 5 bits, in rising ASCII order. Ids therefore sort as text
    // by their time.
    static constexpr char alphabet[] = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
    std::string id(26, '0');
    auto milliseconds = uint64_t(std::chrono::floor<std::chrono::milliseconds>(time.time_since_epoch()).count());
    // The first ten places are filled from the back, lowest 5 bits first: 33 milliseconds are 1 *
    // 32 + 1 and give "0000000011". The i-- > 0 stops after place 0 without the unsigned index
    // running below it.
    for (size_t i = 10; i-- > 0; milliseconds >>= 5) id[i] = alphabet[milliseconds % 32];
    std::random_device chance;
    // The other 16 places are chance, which keeps ids of the same millisecond apart but gives them
    // no order among themselves.
    for (size_t i = 10; i < id.size(); i++) id[i] = alphabet[chance() % 32];
    return id;
}
