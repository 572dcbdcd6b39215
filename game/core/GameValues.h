#pragma once
#include <array>
#include <map>
#include <string>
#include <vector>

class Preferences;
class RemoteConfig;

// The signing in with an account of another service, and how often the success screen speaks of it.
struct SocialLogin {
    bool enabled = true, google = true, facebook = false, promoEnabled = false;
    int promoFirstLevel = 3, promoRepeatLevels = 50, promoDailyCap = 1;
};

// What the operator can tune. These are the values until a remote one has come; levels are places in the level order.
struct GameValues {
    // Advertisements
    int interstitialCap = 0;                    // seconds from one to the next
    int firstInterstitialShow = 5;              // level
    int firstBannerLevel = 1;
    bool interstitialOnNextBtn = false;         // not before the success screen but when the player leaves it
    bool immersiveAdsActive = false;
    bool appOpenAdEnabled = false, appOpenAdOnStartEnabled = false, appOpenAdOnResumeEnabled = false;
    int appOpenAdOnStartGap = 24;               // hours
    int appOpenAdOnResumeGap = 60, appOpenAdSafeExitGap = 2;      // seconds
    int crossPromoAfterLevel = 5, crossPromoEveryXLevels = 2;
    std::string adBlockDeviceList, adBlockRamList;                // JSON

    // Rewards, in bulbs
    int socialMediaRewardAmount = 50;
    std::array<int, 4> rewardedMultiplierValues = {20, 25, 30, 40};

    // The level challenge, in minutes
    int levelChallengeStartLevel = 7, levelChallengeLevelCnt = 30;
    int levelChallengeDuration = 120, levelChallengeCooldown = 120;
    int levelChallengeRemainingTimeNotif1 = 60, levelChallengeRemainingTimeNotif2 = 20;
    int levelChallengeReward = 75;              // bulbs

    // Other services
    bool achievementSystemActive = true;
    std::vector<int> rateLevelIndexes;          // the levels after which the player is asked to rate the game
    SocialLogin socialLogin;
    std::map<std::string, std::string> socialMediaUrls = {
        {"facebook", "https://zindle.example/facebook"}, {"instagram", "https://zindle.example/instagram"},
        {"youtube", "https://zindle.example/youtube"}, {"tiktok", "https://zindle.example/tiktok"}};
    std::string internetCheckConfig, cashLinkConfig;              // JSON

    // Takes what the operator has set. The last sign-in settings that made sense are kept for when new ones don't.
    void Read(const RemoteConfig& remote, Preferences& preferences);
};
