/*
 * Asks the service for the operator's values, keeps the latest good set in the preferences as
 * JSON, and reads it back in the constructor, so a new run begins with what the last one had.
 */
#include "sdk/RemoteFetch.h"

#include "engine/base/Preferences.h"

#include <nlohmann/json.hpp>

static constexpr const char *cachedKey = "korvo_remote_config_cached", *valuesKey = "korvo_remote_config_values";

RemoteFetch::RemoteFetch(RemoteConfig& service, Preferences& preferences) : service(service), preferences(preferences) {
    Guarded([&] { active = nlohmann::json::parse(preferences.Text(valuesKey, "{}")).get<RemoteConfig::Values>(); });
}

bool RemoteFetch::HasCached() const {
    return preferences.Int(cachedKey) == 1;
}

void RemoteFetch::Fetch() {
    service.Fetch([this, attempt = ++attempts](auto& values) {
        // With fetches 1 and 2 out, good values from 2 make newest 2, and 1 is dropped without a
        // signal. Had 2 failed, 1 would still count.
        if (attempt < newest) return;            // a late answer to an earlier question
        if (values) newest = attempt;
        Take(values);
    });
}

void RemoteFetch::Take(const std::optional<RemoteConfig::Values>& values) {
    hasFetched = true;
    if (values) {
        isReady = true;
        active = *values;
        preferences.Set(cachedKey, 1);
        preferences.Set(valuesKey, nlohmann::json(active).dump());
    } else {
        LogError("❌ [RemoteConfigService] Fetch failed: unknown error");
    }
    fetched(values.has_value());
}
