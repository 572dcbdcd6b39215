#pragma once
#include "sdk/RemoteValues.h"
#include "sdk/ads/AdBlocks.h"

// For which sources of paid advertisements our servers are told what each has earned.
struct AdRevenueEventConfig {
    bool admob = true, admobBackfill = true, max = true;
};
void ReadRemote(const std::string& text, AdRevenueEventConfig& config);

// What the operator can tune in each of our games.
struct SharedValues : RemoteValues {
    RemoteValue<bool> isUserPropertySet{*this, "is_user_property_set", false};       // the service knows this player's origin
    RemoteValue<BlockedModels> blockedModels{*this, "block_device_list_android", {}, ReadBlockedModels};
    RemoteValue<BlockedMemory> blockedMemory{*this, "block_ram_list_android", {}, ReadBlockedMemory};
    RemoteValue<AdRevenueEventConfig> adRevenueEvents{*this, "ad_revenue_event_config", {}};
};
