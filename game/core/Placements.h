/*
 * Lists, as compile-time constants, the spots that reward watching an advertisement, each with its
 * name, its bulbs and the analytics events that belong to it. LogReward goes through the events of
 * one placement and fills in the level where the text has a place for it.
 */
#pragma once
#include <array>
#include <string>

class Analytics;

// A place where the player gets something for watching an advertisement.
struct Placement {
    const char* name;
    int bulbs;                                  // 0: the place itself knows what it gives
    // Entries left out are null, and LogReward skips them. The others are format strings: level 7
    // turns Level{:03} into Level007, and a text without a place ignores the number.
    std::array<const char*, 3> events = {};     // logged once the player was rewarded; {:03} is the level
};

namespace Placements {
inline constexpr const char* anyReward = "c_Rewarded_Global";

inline constexpr Placement Gameplay{
    "c_Rewarded_Gameplay", 25, {"c_Rewarded_Gameplay_Level{:03}", "c_Rewarded_Gameplay", anyReward}};
inline constexpr Placement ShopClose{"c_Rewarded_ShopClose", 25, {"c_Rewarded_ShopClose"}};
inline constexpr Placement DailyGift{"c_Rewarded_DailyGift", 0, {"c_daily_gift_claimed_with_rewarded"}};
inline constexpr Placement NotificationGift{"c_Rewarded_NotificationGift", 0, {"c_day3_gift_claimed_with_rewarded"}};
inline constexpr Placement BonusScreen{"c_Rewarded_BonusScreen", 0, {"c_Rewarded_Bonus_Screen", anyReward}};
inline constexpr Placement LevelEnd{
    "c_Rewarded_LevelEnd", 0, {"c_Rewarded_LevelEnd_Level{:03}", "c_Rewarded_LevelEnd", anyReward}};
inline constexpr Placement Offer{"c_Rewarded_Offer", 40, {"c_Rewarded_Limited_Offer", anyReward}};
inline constexpr Placement SpinWheel{"c_Rewarded_SpinWheel", 0, {"c_Rewarded_Spinwheel", anyReward}};
inline constexpr Placement Shop{"c_Rewarded_Shop", 25, {"c_shop_rewarded_video"}};
inline constexpr Placement DailyLevelEnable{
    "c_Rewarded_DailyLevelEnable", 0, {"c_Rewarded_DailyLevelEnable", anyReward}};
// Has no events, so LogReward logs nothing for it.
inline constexpr Placement LevelChallenge{"c_Rewarded_LevelChallenge", 0};
}

void LogReward(Analytics& analytics, const Placement& placement, int level);
