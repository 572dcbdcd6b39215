/*
 * Gathers messages and snapshots of the operator's values and sends them in groups. Add and
 * ValuesFetched fill the two queues and start SendAfter; Send empties them and gives each piece to
 * Deliver, which tries again on failure. Until Begin has a session id, Send returns at once and
 * all stays queued. Beat and WatchStart run from construction on and add messages of their own.
 */
#include "sdk/QaDelivery.h"

#include "engine/base/Development.h"

static constexpr size_t batchSize = 100, mostBatches = 20, mostKnown = 100;
static constexpr float retry = 10;               // seconds
static constexpr const char* mark = "[KorvoSdkCheck]";           // of the lines that support looks for

// The values are read here so that the first fetch has a state before it. Values() needs sdk,
// which is therefore declared before values.
QaDelivery::QaDelivery(Sdk& sdk, Ads& ads, Backend& backend, BackendServices& services, const std::function<bool()>& isOnline)
    : sdk(sdk), ads(ads), backend(backend), services(services), isOnline(isOnline), values(Values()) {
    Beat();
    WatchStart();
}

void QaDelivery::Add(const QaMessage& message) {
    LogDetail("{} [{}] {}", mark, message.event, message.description);
    // No batch counts as a full one, which also keeps back() from an empty vector. At 20 batches
    // of 100 the newest message is dropped and the oldest 2000 stay.
    bool isFull = batches.empty() || batches.back().size() == batchSize;
    if (isFull && batches.size() == mostBatches) return;
    if (isFull) batches.push_back(Json::array());
    batches.back().push_back({{"id", MakeUlid(sdk.clock.Now())}, {"timestamp", TimeText(sdk.clock.Now())}, {"severity", message.severity},
                              {"category", message.category}, {"eventName", message.event}, {"message", message.description},
                              {"metadata", message.details}, {"ad", message.ad}});
    SendAfter(message.severity == "error" ? 0 : 1);
}

void QaDelivery::AddOnce(const QaMessage& message) {
    // The details are part of the key, so the same text with other details is added again.
    if (known.size() < mostKnown && known.insert(message.description + message.details.dump()).second) Add(message);
}

Json QaDelivery::Values() const {
    Json now = Json::object();
    for (const AnyRemoteValue* value : sdk.values.All())
        std::visit([&](const auto& plain) { now[value->key] = plain; }, value->Now());
    return now;
}

void QaDelivery::ValuesFetched(bool well) {
    // A failed fetch is told with an empty "after", but values stays as it was, so the next
    // snapshot still begins from the last good state.
    Json after = well ? Values() : Json::object();
    LogDetail("{} [RC] Snapshot captured fetchId={} before={} after={} keys", mark, fetches, values.size(), after.size());
    snapshots.push_back({{"fetchId", std::to_string(fetches++)}, {"timestamp", TimeText(sdk.clock.Now())}, {"beforeFetch", values}, {"afterFetch", after}});
    if (well) values = after;
    for (const AnyRemoteValue* blocks : std::initializer_list<const AnyRemoteValue*>{&sdk.values.blockedModels, &sdk.values.blockedMemory})
        if (!blocks->Problem().empty()) AddOnce(QaMessages::BlocksUnreadable(blocks->Problem()));
    SendAfter(1);
}

Routine QaDelivery::Begin(std::string deviceAlias) {
    alias = deviceAlias;
    // A second call only changes the alias; the first goes on looking for a session.
    if (std::exchange(hasBegun, true)) co_return;
    session = co_await services.SessionId();
    while (session.empty()) {
        co_await sdk.waits.Wait(this, retry);
        session = co_await services.SessionId();
    }
    Send();
}

// What comes within a second goes together.
Routine QaDelivery::SendAfter(float seconds) {
    // Of several calls with a pause the first alone waits and sends for all. An error comes with 0
    // and passes by isDue; its Send also takes along what was waiting.
    if (seconds > 0 && std::exchange(isDue, true)) co_return;
    co_await sdk.waits.Wait(this, seconds);
    // The flag falls before Send, so a line added from then on starts a pause of its own.
    if (seconds > 0) isDue = false;
    Send();
}

void QaDelivery::Send() {
    if (session.empty()) return;
    // The exchange empties the queue before anything is delivered, so new snapshots go into a
    // fresh vector and not into the one being walked.
    for (Json& snapshot : std::exchange(snapshots, {})) {
        snapshot["sessionId"] = session;
        Deliver("Game.QATestObservabilityApi.RemoteConfig", snapshot);
    }
    // These fields are added only now, because session and alias may be unknown when a line is
    // made.
    Json common = Describe(backend.device);
    common.update({{"sessionId", session}, {"deviceId", backend.GetAccount().DeviceId()}, {"appVersion", services.appVersion},
                   {"buildNumber", "0"}, {"deviceAlias", alias}, {"acquisitionNetwork", sdk.origin.NetworkInfo()}});
    for (Json& lines : std::exchange(batches, {})) {
        for (Json& line : lines) line.update(common);
        Deliver("Game.QATestObservabilityApi.Logs", lines);
    }
}

// Our servers know each by its id, so one may come twice.
Routine QaDelivery::Deliver(OperationName operation, Json body) {
    Json arguments = {{"body", body}};
    // A 503 is tried again after ten seconds, three tries in all, and then the body is dropped.
    // Any 4xx ends it at once, since 404 / 100 is 4; of those, 403 and 404 also raise refused, on
    // which the pairing is checked.
    for (int tries = 3; tries > 0; tries--) {
        ApiResponse answer = co_await backend.Call(operation, arguments);
        if (answer.errorText.empty()) co_return;
        LogWarning("{} {}", mark, answer.errorText);
        if (answer.statusCode == 403 || answer.statusCode == 404) refused();
        if (answer.statusCode / 100 == 4) co_return;
        co_await sdk.waits.Wait(this, retry);
    }
}

Routine QaDelivery::WatchStart() {
    co_await sdk.waits.Wait(this, 30);
    if (!sdk.startUp.IsOver()) Add(QaMessages::StartStalled(sdk.startUp));
}

Routine QaDelivery::Beat() {
    while (true) {
        double begun = sdk.waits.Now();
        for (int frames = 1;; frames++) {
            co_await sdk.waits.Wait(this, 0);
            // Texts with the mark come from this reporting itself and are left out, or a failed
            // delivery could give rise to another message.
            for (const ErrorEar::Error& error : errors.Take())
                if (error.text.find(mark) == error.text.npos) AddOnce(QaMessages::ErrorLogged(error));
            double seconds = sdk.waits.Now() - begun;
            // Each pass of Wait(this, 0) counts as a frame: 3600 passes in 60 seconds give a rate
            // of 60.
            if (seconds < 60) continue;
            Add(QaMessages::Heartbeat(ads, frames / seconds, isOnline()));
            break;
        }
    }
}
