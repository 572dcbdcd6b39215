#pragma once
#include "sdk/RemoteValues.h"
#include "sdk/ads/AdBlocks.h"

// For which sources of paid advertisements our servers are told what each has earned.
struct AdRevenueEventConfig {
    bool admob = true, admobBackfill = true, max = true;
};
void ReadRemote(const std::string& text, AdRevenueEventConfig& config);

// What the operator can tune in all of our games.
struct SharedValues : RemoteValues {
    RemoteValue<bool> isUserPropertySet{*this, "is_user_property_set", false};       // the service knows this player's origin
    RemoteValue<BlockedModels> blockedModels{*this, "block_device_list_android", "", ReadBlockedModels};
    RemoteValue<BlockedMemory> blockedMemory{*this, "block_ram_list_android", "", ReadBlockedMemory};
    RemoteValue<AdRevenueEventConfig> adRevenueEvents{*this, "ad_revenue_event_config", R"({"admob":true,"admobBackfill":true,"max":true})"};

    // A game without keys of its own for the advertisements that greet the player has these. Testers see them in every game.
    RemoteValue<bool> appOpenAds{*this, "app_open_ad_enabled", false};
    RemoteValue<bool> appOpenAdsOnStart{*this, "app_open_ad_on_start_enabled", false};
    RemoteValue<bool> appOpenAdsOnResume{*this, "app_open_ad_on_resume_enabled", false};
    RemoteValue<int> hoursBetweenStartAds{*this, "app_open_ad_on_start_show_interval_in_hours", 1};
    RemoteValue<int> secondsBetweenResumeAds{*this, "app_open_ad_on_resume_show_interval_in_seconds", 2};
    RemoteValue<int> secondsOfSafeExit{*this, "app_open_ad_safe_exist_interval_in_seconds", 2};
};
