/*
 * Turns the signals of the game's services into messages for a tester, as long as a QaDelivery
 * exists. Start takes up the state kept under pairedKey; Pair and CheckPairing ask the servers,
 * and a good answer goes through Take to Switch, which makes or drops the delivery. The key has
 * three states: absent means not paired, 0 paired with nobody reading, 1 paired and read. IsOn
 * follows the delivery, not the key.
 */
#include "sdk/Qa.h"

#include "engine/base/Log.h"
#include "engine/base/Preferences.h"

// Our servers always say something here. What has said nothing is no answer.
static std::string ProblemOf(const ApiResponse& answer) {
    // An empty result means success, so callers test for that and not for the status code.
    return answer.errorText.empty() && answer.data.is_null() ? "empty response" : answer.errorText;
}

// There on a paired device only: 1 while a tester reads.
static constexpr const char* pairedKey = "com.korvo.qaTestLogsEnabled";
static constexpr float retry = 10, betweenRefusals = 60;         // seconds

Qa::Qa(Sdk& sdk, Ads& ads, Backend& backend, BackendServices& services, std::function<bool()> isOnline)
    : sdk(sdk), ads(ads), backend(backend), services(services), isOnline(std::move(isOnline)), alias(backend.device.name) {
    using namespace QaMessages;
    // These are connected once, whether paired or not: Hear looks at delivery at each signal, so a
    // delivery made later gets them without further work. The lambdas ask sdk and ads at the time
    // of the signal, so both must outlive it.
    Hear(sdk.serviceStarted, ServiceStarted);
    Hear(sdk.startUp.ended, StepEnded);
    Hear(sdk.startUp.finished, [&sdk] { return StartEnded(sdk.startUp); });
    Hear(sdk.startedWithoutValues, StartedWithoutValues);
    Hear(sdk.consentFlow.asked, [&sdk](auto& result) { return Consented(result, sdk.consent.Current().canRequestAds); });
    Hear(sdk.analytics.logged, [&sdk](auto& name, auto& parameters) { return EventLogged(name, parameters, sdk.IsAnalyticsStarted()); });
    Hear(sdk.analytics.propertySet, [&sdk](auto& name, auto& value) { return PropertySet(name, value, sdk.IsAnalyticsStarted()); });
    Hear(ads.news, AdTold);
    Hear(ads.requested, [&ads](AdFormat format, auto& hindrance) { return AdRequested(ads, format, hindrance); });
    Hear(ads.ended, [&ads](AdFormat format, bool well) { return AdEnded(ads, format, well); });
}

Qa::~Qa() { sdk.waits.End(this); }

bool Qa::IsPaired() const { return sdk.preferences.Has(pairedKey); }

void Qa::Start(const std::string& code) {
    sdk.remote.fetched.Add([this](bool well) { if (delivery) delivery->ValuesFetched(well); });      // the game has read them by now
    // This doesn't wait for the servers: messages from the start of the game are gathered at once,
    // and the delivery holds them back until Begin has a session.
    if (sdk.preferences.Int(pairedKey) == 1) Switch(true);
    // A code given at the start goes before the check of a stored pairing; Pair does that check
    // itself if it fails.
    if (!code.empty()) backend.authenticated.Add([this, code] { Pair(code, alias); });
    else if (IsPaired()) backend.authenticated.Add([this] { CheckPairing(); });
}

// Both texts are taken by value, since a reference could be dead after the co_await.
Routine Qa::Pair(std::string code, std::string deviceAlias) {
    std::erase_if(code, [](unsigned char c) { return std::isspace(c); });
    if (!backend.IsAuthenticated()) co_return Say("[DevConsole] Pair: KorvoApi is not initialized yet.");
    if (backend.GetAccount().DeviceId().empty()) co_return Say("[DevConsole] Pair: no device id yet.");
    if (code.empty()) co_return Say("[DevConsole] Pair: pairing code is empty.");
    Json request = Describe(backend.device);
    request.update({{"code", code}, {"deviceId", backend.GetAccount().DeviceId()}, {"deviceAlias", deviceAlias}});
    Json arguments = {{"body", request}};
    ApiResponse answer = co_await backend.Call("Game.QATestObservabilityApi.Pair", arguments);
    if (ProblemOf(answer).empty()) {
        Say(fmt::format("[KorvoSdkCheck] Paired: outcome={} owner={} alias={} loggingEnabled={}", TextOf(answer.data["outcome"]),
                        TextOf(answer.data["ownerName"]), TextOf(answer.data["deviceAlias"]), TrueOrFalse(answer.data["loggingEnabled"] == true)));
        co_return Take(answer.data);
    }
    static const std::map<int, std::string> reasons = {
        {404, "unknown code"}, {409, "code already used"}, {410, "code expired or revoked"},
        {422, "device not registered for this account"}, {429, "too many failed attempts"}};
    auto reason = reasons.find(answer.statusCode);
    Say(fmt::format("[KorvoSdkCheck] Pairing failed ({}): {}", answer.statusCode, reason == reasons.end() ? "unexpected error" : reason->second));
    // An empty answer without an error leaves open whether the pairing was made. A 0 makes
    // IsPaired() true, without which CheckPairing would end before asking. A pairing that is there
    // already keeps its own value.
    if (answer.errorText.empty() && !IsPaired()) sdk.preferences.Set(pairedKey, 0);          // it may have gone well
    CheckPairing();                              // an older one may still hold
}

Routine Qa::CheckPairing() {
    // One check runs at a time. From here on leave the loop with break: a co_return inside it
    // would skip the reset below and block each later check.
    if (std::exchange(isChecking, true)) co_return;
    while (IsPaired()) {
        Json arguments = {{"deviceId", backend.GetAccount().DeviceId()}};
        if (arguments["deviceId"] == "") {
            Say("[KorvoSdkCheck] Pairing status skipped: no device id");
            break;
        }
        ApiResponse answer = co_await backend.Call("Game.QATestObservabilityApi.Status", arguments);
        // Unpair can be called while the answer is on its way, and Take would then bring the
        // pairing back.
        if (!IsPaired()) break;                  // it has ended here meanwhile
        std::string problem = ProblemOf(answer);
        if (problem.empty()) {
            Say(fmt::format("[KorvoSdkCheck] Pairing status: paired={} loggingEnabled={} owner={}", TrueOrFalse(answer.data["paired"] == true),
                            TrueOrFalse(answer.data["loggingEnabled"] == true), TextOf(answer.data["ownerName"])));
            if (answer.data["paired"] == true) Take(answer.data);
            else Unpair();
            break;
        }
        if (answer.statusCode == 404) {
            Say("[KorvoSdkCheck] Pairing status: device is not paired");
            Unpair();
            break;
        }
        // Repeating is for a device that is being read. Otherwise one failure ends the check; the
        // key stays, so the next run asks again.
        bool isFinal = !IsOn() || answer.statusCode == 400 || answer.statusCode == 409;
        std::string next = isFinal ? fmt::format(" ({})", answer.statusCode) : fmt::format(", retrying in {}s", retry);
        Say(fmt::format("[KorvoSdkCheck] Pairing status failed{}: {}", next, problem));
        if (isFinal) break;
        co_await sdk.waits.Wait(this, retry);
    }
    isChecking = false;
}

void Qa::Take(const Json& pairing) {
    // An answer without an alias leaves the present one in place.
    if (std::string known = TextOf(pairing["deviceAlias"]); !known.empty()) alias = known;
    // Switch goes first, as it makes the delivery that Begin needs, or drops it if logging is off.
    Switch(pairing["loggingEnabled"] == true);
    if (delivery) delivery->Begin(alias);
}

void Qa::Switch(bool on) {
    // This is stored even if nothing changes below: a new pairing that isn't read yet has no
    // delivery before or after, but needs its 0.
    sdk.preferences.Set(pairedKey, int(on));
    if (on == IsOn()) return;
    if (on) {
        delivery = std::make_unique<QaDelivery>(sdk, ads, backend, services, isOnline);
        delivery->refused.Add([this] { Refused(); });
    } else {
        delivery.reset();
    }
    // Listeners are told last, so IsOn() gives them the new state.
    switched(on);
}

void Qa::Unpair() {
    Switch(false);
    // This has to follow Switch, which writes a 0 and would leave the device paired.
    sdk.preferences.Delete(pairedKey);
}

void Qa::Refused() {
    // Many deliveries can be refused at once, but one check a minute is enough: of refusals at 10,
    // 40 and 75 seconds the first and the third pass. The first one passes at any time, as
    // lastRefusal starts at minus infinity.
    if (sdk.clock.Seconds() - lastRefusal < betweenRefusals) return;
    lastRefusal = sdk.clock.Seconds();
    CheckPairing();
}

void Qa::Say(const std::string& line) {
    LogInfo("{}", line);
    said(line);
}
