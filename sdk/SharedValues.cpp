/*
 * Reads the ad revenue switches from JSON; a missing one stays true.
 */
#include "sdk/SharedValues.h"

#include "sdk/RemoteJson.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(AdRevenueEventConfig, admob, admobBackfill, max)

void ReadRemote(const std::string& text, AdRevenueEventConfig& config) {
    ReadRemoteJson(text, config);
}
