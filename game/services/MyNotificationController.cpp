/*
 * Plans reminders for the time the player is away and shows them when they fall due.
 * SetAllNotifications throws the old plan away and builds a new one from the state of the game,
 * and Step then shows and removes what is due. The plan is held in memory only, so Step has to be
 * called for anything to appear. Without the permission, which is asked for when a level is
 * unlocked, nothing is planned.
 */
#include "game/services/MyNotificationController.h"

#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LanguageFeatures.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Stored.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "services/Notifications.h"

#include <fmt/chrono.h>

using namespace std::chrono;

static constexpr const char *saturday = "channel_id_zn_001", *tomorrow = "channel_id_zn_002",
                            *bulbs = "channel_id_zn_004", *challenge1 = "channel_id_zn_ch_1", *challenge2 = "channel_id_zn_ch_2",
                            *challengeReady = "channel_id_zn_ch_cooldown";
static constexpr const char* permissionKey = "notification_permission_requested";

MyNotificationController::MyNotificationController(const Clock& clock, Preferences& preferences, Random& random, const Strings& strings,
                                                   const GameValues& values, GameManager& game, Gifts& gifts, const Weekly& weekly,
                                                   const LevelChallenge& challenge, Notifications& notifications)
    : clock(clock), preferences(preferences), random(random), strings(strings), values(values), game(game), gifts(gifts), weekly(weekly),
      challenge(challenge), notifications(notifications) {
    game.levelUnlocked.Add([this, &preferences] {
        bool passedFirst = Stored::lastUnlockedLevel.In(preferences) >= 2;        // perhaps on another device
        if (passedFirst && !preferences.Has(permissionKey)) RequestPermission();
    });
}

// The key is written only when she agrees. After a refusal it stays unset, so the next unlocked
// level leads to the question again.
void MyNotificationController::RequestPermission() {
    notifications.RequestPermission([this](bool granted) {
        if (!granted) return;
        preferences.Set(permissionKey, 1);
        permitted();
    });
}

bool MyNotificationController::IsPermissionRequested() const { return preferences.Int(permissionKey) == 1; }

void MyNotificationController::Step() {
    // A reminder whose challenge is over is passed over here but still removed below, so it can't
    // turn up later.
    for (const Reminder& reminder : pending)
        if (reminder.due <= clock.Now() && !IsOver(reminder)) notifications.Show(reminder.channel, reminder.title, reminder.text);
    std::erase_if(pending, [this](auto& reminder) { return reminder.due <= clock.Now(); });
}

// The PC may have slept until after the end of the challenge.
bool MyNotificationController::IsOver(const Reminder& reminder) const {
    // Only these two speak of a challenge in progress. The one that says a new challenge is ready
    // belongs after the end and must not be held back.
    bool isOfRunning = reminder.channel == challenge1 || reminder.channel == challenge2;
    return isOfRunning && challenge.GetRemainingTime().count() == 0;
}

// Five minutes before seven in the evening, that many days from now, where the player lives.
static WallTime Evening(const std::tm& now, int days) {
    std::tm evening = now;
    // The day may run past the end of the month, as mktime puts it right: April 30 and two days is
    // April 32, which becomes May 2.
    evening.tm_mday += days;
    evening.tm_hour = 18;
    evening.tm_min = 55;
    evening.tm_sec = 0;
    // A negative value lets mktime find out whether summer time applies on that day. Keeping
    // today's value could move the reminder by an hour when the clocks change in between.
    evening.tm_isdst = -1;
    return WallTime(seconds(std::mktime(&evening)));
}

void MyNotificationController::SetAllNotifications() {
    // Cleared before the conditions are looked at, so that switching the notifications off also
    // drops what was planned earlier.
    pending.clear();
    if (!IsPermissionRequested() || !Stored::notificationsOn.In(preferences)) return;
    AddBulbGift();
    if (Stored::gameCompleted.In(preferences)) return;           // there is nothing else to come back for
    std::tm now = fmt::localtime(system_clock::to_time_t(time_point_cast<system_clock::duration>(clock.Now())));
    constexpr int thursday = 4;
    // Sunday is 0, so this goes from 6 on Sunday down to 0 on Saturday. Only on Saturday itself
    // can the evening be past already: at eight o'clock 0 days becomes 7, and the reminder moves
    // to the next week.
    int toSaturday = 6 - now.tm_wday;
    bool isPast = Evening(now, toSaturday) <= clock.Now();
    Add(saturday, OneOf("noti_text"), Evening(now, toSaturday + (isPast ? 7 : 0)));
    Add(tomorrow, OneOf("noti_text"), Evening(now, now.tm_wday == thursday ? 2 : 1));
    AddDaily();
    AddChallenge();
}

void MyNotificationController::Add(const char* channel, std::string text, WallTime due, std::string title) {
    pending.push_back({channel, std::move(title), std::move(text), due});
}

std::string MyNotificationController::OneOf(const char* key) {
    // The keys are numbered from 1, so a draw of 1 with noti_text gives noti_text2.
    return strings.Text(fmt::format("{}{}", key, random.Below(3) + 1));
}

// For those who have been away for three days.
void MyNotificationController::AddBulbGift() {
    if (!FeaturesOf(strings.CurLang()).notificationGift || gifts.NotificationGiftWaiting()) return;
    // This is planned before SetAllNotifications stops for a completed game, so it also reaches
    // those who have finished and needs a title for them.
    std::string kind = Stored::gameCompleted.In(preferences) ? "completed" : "normal";
    Add(bulbs, strings.Text("bulb_gift_text"), gifts.PlanNotificationGift(),
        strings.Text("bulb_notification_title_" + kind, game.LastUnlockedLevel()));
}

// Announces the next level for the moment it comes, but only if none is left unplayed. There may
// be no remaining time at all, and then nothing is planned.
void MyNotificationController::AddDaily() {
    auto next = weekly.GetRemainingTime();
    if (next && FeaturesOf(strings.CurLang()).weeklyLevels && !weekly.HasUnplayedWeekly()) Add(daily, OneOf("notification_daily_"), clock.Now() + *next);
}

void MyNotificationController::AddChallenge() {
    int levels = values.levelChallengeLevelCnt;
    auto before = [&](const char* channel, int lead, const std::string& text) {
        // The lead is the number of minutes before the end. With 5 hours left and a lead of 90 the
        // reminder comes in 3 hours 30 minutes; with 1 hour left that moment is past and it is
        // dropped. A lead of 0 or less turns it off.
        WallTime::duration left = challenge.GetRemainingTime() - minutes(lead);
        if (lead > 0 && left.count() > 0) Add(channel, text, clock.Now() + left);
    };
    int lead = values.levelChallengeRemainingTimeNotif1;
    switch (challenge.State()) {
    case LevelChallengeState::Active:
        // Below an hour the text names minutes, from there on hours to one decimal: 100 / 6.0 is
        // 16.67, rounded 17, and so 1.7 hours.
        before(challenge1, lead, lead < 60 ? strings.Text("level_challenge_notif_1_min", lead, levels)
                                           : strings.Text("level_challenge_notif_1", std::round(lead / 6.0) / 10, levels));
        before(challenge2, values.levelChallengeRemainingTimeNotif2, strings.Text("level_challenge_notif_2", levels));
        break;
    case LevelChallengeState::RewardClaimed:
        // Once the reward is claimed, only the end of the waiting time is worth a reminder. If it
        // is over already, there is nothing to announce.
        if (auto rest = challenge.GetCooldownRemainingTime(); rest.count() > 0)
            Add(challengeReady, strings.Text("level_challenge_notif_ready", levels), clock.Now() + rest);
        break;
    default: break;
    }
}
