/*
 * Reports levels and events to the servers and fetches what they know of the player. When Backend
 * fires authenticated, Learn fetches profile and user tag, and a session is begun. IndexEvent
 * waits for that session through SessionId, which shares one BeginSession among those who ask
 * meanwhile, and puts its id into the event. A failed call is logged and what it carried is
 * dropped.
 */
#include "backend/BackendServices.h"

#include "engine/base/DeviceKind.h"

#include <unistd.h>

BackendServices::BackendServices(Backend& backend, std::string appVersion) : appVersion(std::move(appVersion)), backend(backend) {
    backend.authenticated.Add([this] {
        Learn();
        (void)SessionId();
    });
}

// The two calls run one after the other, and a failure of the first doesn't keep the second from
// being made. What fails leaves its member as it was.
Routine BackendServices::Learn() {
    ApiResponse mine = co_await backend.Call("Profile.ProfileRestControllerApi.Get");
    if (mine.errorText.empty()) profile = mine.data;
    else LogError("ProfileService: {}", mine.errorText);
    ApiResponse tag = co_await backend.Call("Game.UserTagRestControllerApi.Get");
    if (tag.errorText.empty()) userTag = tag.data;
    else LogError("UserTagService: {}", tag.errorText);
}

Routine BackendServices::SendLevelCompleteEvent(int level) {
    if (!backend.HasAddress()) co_return;
    if (!backend.IsAuthenticated()) {
        LogWarning("Cannot run SendLevelCompleteEventAsync. Authentication is not completed.");
        co_return;
    }
    const DeviceInfo& device = backend.device;
    OperationName name = device.areAdIdsAllowed ? OperationName("Level.ProgressLogRestControllerV2Api.SubmitProgress")
                                                : "Level.ProgressLogRestControllerV2Api.SubmitProgressWithoutAdIds";
    Json report = {{"levelType", "TYPE_1"}, {"platform", "ANDROID"}, {"level", level}, {"network", device.network},
                   {"campaign", device.campaign}, {"channel", device.channel}, {"deviceId", device.id},
                   {"vendorAdId", device.vendorAdId}, {"appVersion", appVersion}};
    Json arguments = {{"body", report}};
    ApiResponse answer = co_await backend.Call(name, arguments);
    if (!answer.errorText.empty()) LogError("[KorvoAPI] ProgressLog send failed (type=TYPE1, value={}): {}", level, answer.errorText);
}

// A request under way is shared, and so is one that brought an id. One that ended with sessionId
// still empty is replaced, so a failure isn't kept for the rest of the run.
Result<std::string> BackendServices::SessionId() {
    if (!session || (session->await_ready() && sessionId.empty())) session = BeginSession();
    return *session;
}

Result<std::string> BackendServices::BeginSession() {
    const DeviceInfo& device = backend.device;
    Json machine = {{"device_model", device.model}, {"device_ram", DeviceKind::Here().megabytes}, {"device_type", "Desktop"},
                    {"os_version", device.osVersion}, {"processor_type", device.processor},
                    {"processor_count", sysconf(_SC_NPROCESSORS_ONLN)}, {"graphics_device", DeviceKind::Here().graphics},
                    {"graphics_memory", DeviceKind::Here().graphicsMegabytes}};
    Json request = {{"platform", "ANDROID"}, {"deviceId", backend.GetAccount().DeviceId()}, {"deviceInfo", machine}, {"idfv", ""},
                    {"vendorId", device.vendorAdId}, {"gameVersionName", appVersion}};
    OperationName name = device.areAdIdsAllowed ? OperationName("Game.SessionRestControllerApi.Create")
                                                : "Game.SessionRestControllerApi.CreateWithoutAdIds";
    Json arguments = {{"body", request}};
    ApiResponse answer = co_await backend.Call(name, arguments);
    // sessionId is set before the coroutine ends, because SessionId takes a finished result with
    // an empty sessionId for a failure. An answer that is no UUID counts as one too.
    sessionId = ReadUuid(TextOf(answer.data));
    if (sessionId.empty()) LogError("No session: {}", answer.errorText.empty() ? "the answer names none" : answer.errorText);
    co_return sessionId;
}

Routine BackendServices::IndexEvent(std::string indexName, Json event) {
    std::string id = co_await SessionId();
    // Without a session the event is dropped here. Otherwise its own "session_id", if it has one,
    // is overwritten.
    if (id.empty()) co_return;
    event["session_id"] = id;
    Json arguments = {{"indexName", indexName}, {"body", event}};
    ApiResponse answer = co_await backend.Call("Game.EventLogRestControllerApi.IndexEvent", arguments);
    if (!answer.errorText.empty()) LogError("[AdAnalytics] SendAsync: POST failed {}: {}", indexName, answer.errorText);
}
