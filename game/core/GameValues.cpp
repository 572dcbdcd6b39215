#include "game/core/GameValues.h"

#include "engine/base/Preferences.h"
#include "services/RemoteConfig.h"

#include <nlohmann/json.hpp>
#include <sstream>

using nlohmann::json;

static constexpr int mostBulbs = 10'000;

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(SocialLogin, enabled, google, facebook, promoEnabled, promoFirstLevel,
                                                promoRepeatLevels, promoDailyCap)

using Take = std::function<void(const json&)>;

// False, with a log line, when the text or what it says makes no sense. Members that are null count as absent.
static bool TryJson(const std::string& name, const std::string& text, const Take& take) {
    try {
        json document;
        document.merge_patch(json::parse(text));
        take(document);
        return true;
    } catch (const std::exception& error) {
        LogWarning("{} can't be used: {}", name, error.what());
        return false;
    }
}

static void ReadJson(const RemoteConfig& remote, const std::string& key, const Take& take) {
    std::string text = remote.Find(key).value_or("");
    if (!text.empty()) TryJson("the remote value " + key, text, take);
}

static void ReadMultiplier(const RemoteConfig& remote, std::array<int, 4>& amounts) {
    ReadJson(remote, "rewarded_multiplier_values_android", [&](const json& list) {
        auto read = list.get<std::array<int, 4>>();
        auto [least, most] = std::ranges::minmax(read);
        if (least < 0 || most > mostBulbs) throw std::range_error("too few or too many bulbs");
        amounts = read;
    });
}

static void ReadRateLevels(const RemoteConfig& remote, std::vector<int>& levels) {
    std::istringstream items(remote.Find("rate_level_indexes_android").value_or(""));
    for (std::string item; std::getline(items, item, ',');) levels.push_back(std::atoi(item.c_str()));
}

static void ReadSocialLogin(const RemoteConfig& remote, Preferences& preferences, SocialLogin& login) {
    const std::string key = "social_login_config", lastGood = "social_login_config_last_good";
    auto take = [&](const json& document) { login = document.get<SocialLogin>(); };
    std::string text = remote.Find(key).value_or("{}");
    if (TryJson("the remote value " + key, text, take)) preferences.Set(lastGood, text);
    else TryJson(lastGood, preferences.Text(lastGood, "{}"), take);
    login.promoFirstLevel = std::max(login.promoFirstLevel, 1);
    login.promoRepeatLevels = std::max(login.promoRepeatLevels, 1);
    login.promoDailyCap = std::max(login.promoDailyCap, 0);
}

static void ReadSocialMediaUrls(const RemoteConfig& remote, std::map<std::string, std::string>& urls) {
    ReadJson(remote, "social_media_urls", [&](const json& document) {
        for (auto& [network, url] : urls) {
            std::string read = document.value(json::json_pointer("/" + network + "/web"), url);
            if (read.starts_with("https://")) url = read;
        }
    });
}

void GameValues::Read(const RemoteConfig& remote, Preferences& preferences) {
    constexpr int week = 7 * 24 * 60;
    *this = {};

    remote.Read("interstitial_cap_in_seconds_android", interstitialCap);
    remote.Read("show_interstitial_after_level_android", firstInterstitialShow);
    remote.Read("first_banner_level", firstBannerLevel);
    remote.Read("interstitial_on_next_btn_android", interstitialOnNextBtn);
    remote.Read("immersive_ads_active_android", immersiveAdsActive);
    remote.Read("app_open_ad_active_android", appOpenAdEnabled);
    remote.Read("app_open_ad_onstart_active_android", appOpenAdOnStartEnabled);
    remote.Read("app_open_ad_onresume_active_android", appOpenAdOnResumeEnabled);
    remote.Read("app_open_ad_onstart_hour_gap_android", appOpenAdOnStartGap);
    remote.Read("app_open_ad_onresume_second_gap_android", appOpenAdOnResumeGap);
    remote.Read("app_open_ad_safe_exit_second_gap_android", appOpenAdSafeExitGap);
    remote.Read("show_cross_promo_after_level_android", crossPromoAfterLevel);
    remote.Read("show_cross_promo_every_x_levels_android", crossPromoEveryXLevels);
    remote.Read("block_device_list_android", adBlockDeviceList);
    remote.Read("block_ram_list_android", adBlockRamList);

    remote.Read("social_media_reward_android", socialMediaRewardAmount, 0, mostBulbs);
    ReadMultiplier(remote, rewardedMultiplierValues);

    remote.Read("level_challenge_start_level_android", levelChallengeStartLevel);
    remote.Read("level_challenge_level_count_android", levelChallengeLevelCnt, 1, 1000);
    remote.Read("level_challenge_duration_android", levelChallengeDuration, 1, week);
    remote.Read("level_challenge_cooldown_android", levelChallengeCooldown, 0, week);
    remote.Read("level_challenge_rtime_notif1_android", levelChallengeRemainingTimeNotif1, 0, week);
    remote.Read("level_challenge_rtime_notif2_android", levelChallengeRemainingTimeNotif2, 0, week);
    remote.Read("level_challenge_reward_android", levelChallengeReward, 0, mostBulbs);

    remote.Read("achievement_system_active", achievementSystemActive);
    ReadRateLevels(remote, rateLevelIndexes);
    ReadSocialLogin(remote, preferences, socialLogin);
    ReadSocialMediaUrls(remote, socialMediaUrls);
    remote.Read("internet_check_config_json", internetCheckConfig);
    remote.Read("cash_link_config", cashLinkConfig);
}
