#include "game/services/MyNotificationController.h"

#include "game/core/App.h"
#include "game/core/LanguageFeatures.h"

#include <fmt/chrono.h>

using namespace std::chrono;

static constexpr const char *saturday = "channel_id_zn_001", *tomorrow = "channel_id_zn_002", *daily = "channel_id_zn_003",
                            *bulbs = "channel_id_zn_004", *challenge1 = "channel_id_zn_ch_1", *challenge2 = "channel_id_zn_ch_2",
                            *challengeReady = "channel_id_zn_ch_cooldown";
static constexpr const char* permissionKey = "notification_permission_requested";

MyNotificationController::MyNotificationController(App& app) : app(app) {
    app.waits.Add(this, 3, [this] { SetAllNotifications(); });
    app.outside.left.Add([this] { SetAllNotifications(); });
    app.outside.cameBack.Add([&app] { app.notifications.CancelAll(); });
    app.notifications.opened.Add([this](const std::string& channel) { Open(channel); });
    app.game.levelUnlocked.Add([this] {
        bool passedFirst = this->app.preferences.Int("lastUnlockedLevel") == 2;
        if (passedFirst && !this->app.preferences.Has(permissionKey)) RequestPermission();
    });
}

void MyNotificationController::RequestPermission() {
    app.notifications.RequestPermission([this](bool granted) { if (granted) app.preferences.Set(permissionKey, 1); });
}

void MyNotificationController::Step() {
    for (const Reminder& reminder : pending)
        if (reminder.due <= app.clock.Now()) app.notifications.Show(reminder.channel, reminder.title, reminder.text);
    std::erase_if(pending, [this](auto& reminder) { return reminder.due <= app.clock.Now(); });
}

// Five minutes before seven in the evening, that many days from now, where the player lives.
static WallTime Evening(const std::tm& now, int days) {
    std::tm evening = now;
    evening.tm_mday += days;
    evening.tm_hour = 18;
    evening.tm_min = 55;
    evening.tm_sec = 0;
    evening.tm_isdst = -1;
    return WallTime(seconds(std::mktime(&evening)));
}

void MyNotificationController::SetAllNotifications() {
    pending.clear();
    if (app.preferences.Int(permissionKey) != 1 || app.preferences.Int("notifications_on", 1) != 1) return;
    AddBulbGift();
    if (app.preferences.Has("game_completed")) return;           // there is nothing else to come back for
    std::tm now = fmt::localtime(system_clock::to_time_t(time_point_cast<system_clock::duration>(app.clock.Now())));
    constexpr int thursday = 4;
    int toSaturday = 6 - now.tm_wday;
    bool isPast = Evening(now, toSaturday) <= app.clock.Now();
    Add(saturday, OneOf("noti_text"), Evening(now, toSaturday + (isPast ? 7 : 0)));
    Add(tomorrow, OneOf("noti_text"), Evening(now, now.tm_wday == thursday ? 2 : 1));
    AddDaily();
    AddChallenge();
}

void MyNotificationController::Add(const char* channel, std::string text, WallTime due, std::string title) {
    pending.push_back({channel, std::move(title), std::move(text), due});
}

std::string MyNotificationController::OneOf(const char* key) {
    return app.strings.Text(fmt::format("{}{}", key, app.random.Below(3) + 1));
}

// For those who have been away for three days.
void MyNotificationController::AddBulbGift() {
    if (!FeaturesOf(app.strings.CurLang()).notificationGift || app.gifts.NotificationGiftWaiting()) return;
    std::string kind = app.preferences.Has("game_completed") ? "completed" : "normal";
    Add(bulbs, app.strings.Text("bulb_gift_text"), app.gifts.PlanNotificationGift(),
        app.strings.Text("bulb_notification_title_" + kind, app.game.LastUnlockedLevel()));
}

void MyNotificationController::AddDaily() {
    auto next = app.weekly.GetRemainingTime();
    if (next && !app.weekly.HasUnplayedWeekly()) Add(daily, OneOf("notification_daily_"), app.clock.Now() + *next);
}

void MyNotificationController::AddChallenge() {
    int levels = app.values.levelChallengeLevelCnt;
    auto before = [&](const char* channel, int lead, const std::string& text) {
        WallTime::duration left = app.challenge.GetRemainingTime() - minutes(lead);
        if (lead > 0 && left.count() > 0) Add(channel, text, app.clock.Now() + left);
    };
    int lead = app.values.levelChallengeRemainingTimeNotif1;
    switch (app.challenge.State()) {
    case LevelChallengeState::Active:
        before(challenge1, lead, lead < 60 ? app.strings.Text("level_challenge_notif_1_min", lead, levels)
                                           : app.strings.Text("level_challenge_notif_1", lead / 60.0, levels));
        before(challenge2, app.values.levelChallengeRemainingTimeNotif2, app.strings.Text("level_challenge_notif_2", levels));
        break;
    case LevelChallengeState::RewardClaimed:
        if (auto rest = app.challenge.GetCooldownRemainingTime(); rest.count() > 0)
            Add(challengeReady, app.strings.Text("level_challenge_notif_ready", levels), app.clock.Now() + rest);
        break;
    default: break;
    }
}

// A gift shows itself to everybody who comes back.
void MyNotificationController::Open(const std::string& channel) {
    app.outside.restore();
    if (channel == daily) app.Show("WeeklyLevels");
}
