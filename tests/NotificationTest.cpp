/*
 * Checks which reminders wait when the player leaves, which of them appear while time passes, and
 * where opening one leads. The schedule is made when the game is hidden and read from its pending
 * reminders; the later tests move the clock on and call Rest(), which shows what has come due. A
 * level is passed beforehand, since without that nobody is reminded.
 */
#include "game/GameManager.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "game/services/MyNotificationController.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>

using namespace std::chrono;

static sys_days Day(int day) { return 2024y / 5 / day; }         // the first was a Wednesday

class NotificationTest : public testing::Test {
protected:
    void SetUp() override {
        // Evenings go by local time, so the zone is fixed for the due times to be the same on each
        // machine.
        setenv("TZ", "UTC", 1);
        tzset();
        game.app.game.OpenLevel(1);
        game.app.game.LevelPassed();             // whoever has passed a level may be reminded
        game.Run(1);
    }

    // What the player is reminded of who leaves then.
    std::map<std::string, WallTime> LeaveAt(WallTime now) {
        game.clock.now = now;
        // Hiding makes the schedule for the time just set. It is read before the game comes back,
        // so that each call starts afresh.
        game.app.outside.SetHidden(true);
        std::map<std::string, WallTime> due;
        for (auto& reminder : game.app.reminders.Pending()) due[reminder.channel] = reminder.due;
        game.app.outside.SetHidden(false);
        return due;
    }

    TestGame game;
};

TEST_F(NotificationTest, EveningsInTime) {
    // Saturday's reminder comes at 18:55 that same evening for who leaves at 18:30, but a week
    // later for who leaves at 18:57. The other one comes the next evening at the earliest, and
    // from Thursday it skips to Saturday.
    struct { WallTime left, saturday, tomorrow; } cases[] = {
        {Day(1) + 12h, Day(4) + 18h + 55min, Day(2) + 18h + 55min},
        {Day(2) + 12h, Day(4) + 18h + 55min, Day(4) + 18h + 55min},        // on Thursdays not for Friday
        {Day(3) + 23h, Day(4) + 18h + 55min, Day(4) + 18h + 55min},
        {Day(4) + 18h + 30min, Day(4) + 18h + 55min, Day(5) + 18h + 55min},
        {Day(4) + 18h + 57min, Day(11) + 18h + 55min, Day(5) + 18h + 55min},
    };
    for (auto& [left, saturday, tomorrow] : cases) {
        auto due = LeaveAt(left);
        EXPECT_EQ(due["channel_id_zn_001"], saturday);
        EXPECT_EQ(due["channel_id_zn_002"], tomorrow);
        EXPECT_EQ(due["channel_id_zn_004"], left + 72h);
    }
}

TEST_F(NotificationTest, OnlyOfWhatThereIs) {
    App& app = game.app;
    WallTime now = game.clock.now;
    EXPECT_FALSE(LeaveAt(now).contains("channel_id_zn_003")) << "a daily level is still to be played";
    for (int day = 0; day < 10; day++) app.preferences.Set(fmt::format("weekly_level_completed_{}", day), 1);
    // With the daily levels solved, the reminder is due when the next one opens.
    EXPECT_EQ(LeaveAt(now)["channel_id_zn_003"], now + *app.weekly.GetRemainingTime());

    app.challenge.AcceptChallenge();
    auto due = LeaveAt(now);
    // Of the 120 minutes of a challenge, 60 are left at the first reminder and 20 at the second.
    EXPECT_EQ(due["channel_id_zn_ch_1"], now + 60min);
    EXPECT_EQ(due["channel_id_zn_ch_2"], now + 100min);
    EXPECT_EQ(due.size(), 6u) << "the others stay";

    app.strings.SetCurLang(Language::RO);
    EXPECT_FALSE(LeaveAt(now).contains("channel_id_zn_003")) << "there are none in this language";
    app.strings.SetCurLang(Language::EN);

    app.preferences.Set("notifications_on", 0);
    EXPECT_TRUE(LeaveAt(now).empty());
    app.preferences.Set("notifications_on", 1);
    app.preferences.Set("game_completed", 1);
    EXPECT_EQ(LeaveAt(now).size(), 1u);
}

TEST_F(NotificationTest, NobodyIsRemindedOfWhatIsOver) {
    App& app = game.app;
    app.challenge.AcceptChallenge();
    // After 70 minutes the reminder for minute 60 is due and the one for minute 100 is not. The
    // next 300 minutes lead past the end of the challenge, so the second is dropped instead of
    // coming late.
    struct { int minutes; std::set<std::string> shown; } cases[] = {{70, {"channel_id_zn_ch_1"}}, {300, {}}};
    for (auto& [asleep, expected] : cases) {
        app.outside.SetHidden(true);
        game.desktop.shown.clear();
        game.clock.now += minutes(asleep);
        app.Rest();
        EXPECT_EQ(game.desktop.shown, expected);
        app.outside.SetHidden(false);
    }
}

TEST_F(NotificationTest, ThreeDaysAwayBringBulbs) {
    App& app = game.app;
    app.outside.SetHidden(true);
    struct { int hours; std::set<std::string> shown; } steps[] = {
        {10, {}}, {34, {"channel_id_zn_002"}}, {27, {}}, {2, {"channel_id_zn_004"}}, {20, {"channel_id_zn_001"}}, {100, {}}};
    for (auto& [later, expected] : steps) {
        game.clock.now += hours(later);
        game.desktop.shown.clear();
        app.Rest();
        EXPECT_EQ(game.desktop.shown, expected) << later;
    }
    // Opened while the game is still hidden; the gift appears once it is back.
    game.desktop.opened("channel_id_zn_004");
    app.outside.SetHidden(false);
    game.Run(1);
    EXPECT_TRUE(app.layers.Find("NotificationBulbGiftPanel"));
    game.desktop.opened("channel_id_zn_003");
    EXPECT_EQ(app.Shown(), "WeeklyLevels");
}
