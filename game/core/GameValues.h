#pragma once
#include "game/core/CashLinkConfig.h"
#include "game/core/InternetCheckConfig.h"
#include "sdk/SharedValues.h"

#include <array>

class Preferences;

// The signing in with an account of another service, and how often the success screen speaks of it.
struct SocialLogin {
    bool enabled = true, google = true, facebook = false, promoEnabled = false;
    int promoFirstLevel = 3, promoRepeatLevels = 50, promoDailyCap = 1;
};
using MultiplierAmounts = std::array<int, 4>;
using SocialMediaUrls = std::map<std::string, std::string>;


// Whether a vendor may choose between two units of each format.
struct Optimisation {
    bool isActive = true, isOptimizationEnabled = true;
};

void ReadRemote(const std::string& text, SocialLogin& login);
void ReadRemote(const std::string& text, Optimisation& optimisation);
void ReadAmounts(const std::string& text, MultiplierAmounts& amounts);
void ReadUrls(const std::string& text, SocialMediaUrls& urls);                   // keeps what isn't named
void ReadLevels(const std::string& text, std::vector<int>& levels);

// What the operator can tune in this one. Levels are places in the level order.
struct GameValues : SharedValues {
    static constexpr int mostBulbs = 10'000, week = 7 * 24 * 60;

    // Advertisements
    RemoteValue<int> interstitialCap{*this, "interstitial_cap_in_seconds_android", 0};           // from one to the next
    RemoteValue<int> firstInterstitialShow{*this, "show_interstitial_after_level_android", 5};
    RemoteValue<int> firstBannerLevel{*this, "first_banner_level", 1};
    RemoteValue<bool> interstitialOnNextBtn{*this, "interstitial_on_next_btn_android", false};   // not before the success screen but when the player leaves it
    RemoteValue<bool> immersiveAdsActive{*this, "immersive_ads_active_android", false};
    RemoteValue<bool> appOpenAdEnabled{*this, "app_open_ad_active_android", false};
    RemoteValue<bool> appOpenAdOnStartEnabled{*this, "app_open_ad_onstart_active_android", false};
    RemoteValue<bool> appOpenAdOnResumeEnabled{*this, "app_open_ad_onresume_active_android", false};
    RemoteValue<int> appOpenAdOnStartGap{*this, "app_open_ad_onstart_hour_gap_android", 24};
    RemoteValue<int> appOpenAdOnResumeGap{*this, "app_open_ad_onresume_second_gap_android", 60};
    RemoteValue<int> appOpenAdSafeExitGap{*this, "app_open_ad_safe_exit_second_gap_android", 2};
    RemoteValue<int> crossPromoAfterLevel{*this, "show_cross_promo_after_level_android", 5};
    RemoteValue<int> crossPromoEveryXLevels{*this, "show_cross_promo_every_x_levels_android", 2};

    RemoteValue<bool> isCloudXActive{*this, "rc_is_cloudx_active", false};
    RemoteValue<Optimisation> optimisation{*this, "rc_nefta_config_json", R"({"is_active":true,"is_optimization_enabled":true})"};

    // Only to see whether values arrive
    RemoteValue<int> testInt{*this, "test_int", -1};
    RemoteValue<std::string> testString{*this, "test_string", "test default from local"};
    RemoteValue<bool> testBool{*this, "test_bool", false};

    // Rewards, in bulbs
    RemoteValue<int> socialMediaRewardAmount{*this, "social_media_reward_android", 50, Between(0, mostBulbs)};
    RemoteValue<MultiplierAmounts> rewardedMultiplierValues{*this, "rewarded_multiplier_values_android", "[20,25,30,40]", ReadAmounts};

    // The level challenge, in minutes
    RemoteValue<int> levelChallengeStartLevel{*this, "level_challenge_start_level_android", 7};
    RemoteValue<int> levelChallengeLevelCnt{*this, "level_challenge_level_count_android", 30, Between(1, 1000)};
    RemoteValue<int> levelChallengeDuration{*this, "level_challenge_duration_android", 120, Between(1, week)};
    RemoteValue<int> levelChallengeCooldown{*this, "level_challenge_cooldown_android", 120, Between(0, week)};
    RemoteValue<int> levelChallengeRemainingTimeNotif1{*this, "level_challenge_rtime_notif1_android", 60, Between(0, week)};
    RemoteValue<int> levelChallengeRemainingTimeNotif2{*this, "level_challenge_rtime_notif2_android", 20, Between(0, week)};
    RemoteValue<int> levelChallengeReward{*this, "level_challenge_reward_android", 75, Between(0, mostBulbs)};

    // Other services
    RemoteValue<bool> achievementSystemActive{*this, "achievement_system_active", true};
    RemoteValue<std::vector<int>> rateLevelIndexes{*this, "rate_level_indexes_android", "", ReadLevels};     // where the player is asked to rate the game
    RemoteValue<SocialLogin> socialLogin{*this, "social_login_config",
        R"({"enabled":true,"google":true,"facebook":false,"promoEnabled":false,"promoFirstLevel":3,"promoRepeatLevels":50,"promoDailyCap":1})"};
    RemoteValue<SocialMediaUrls> socialMediaUrls{*this, "social_media_urls", R"({
        "facebook": {"web": "https://zindle.example/facebook"}, "instagram": {"web": "https://zindle.example/instagram"},
        "youtube": {"web": "https://zindle.example/youtube"}, "tiktok": {"web": "https://zindle.example/tiktok"}})", ReadUrls};
    RemoteValue<InternetCheckConfig> internetCheck{*this, "internet_check_config_json", ""};
    RemoteValue<CashLinkConfig> cashLink{*this, "cash_link_config", ""};

    // The last sign-in settings that made sense are kept for when new ones don't.
    void Read(std::map<std::string, std::string> set, Preferences& preferences);
};
