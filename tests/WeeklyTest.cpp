/*
 * Tests Weekly on a fake clock, with packed texts that are empty and preferences that begin empty.
 * The tests move clock.now or change the language and then ask for the day, the time left, the
 * reward and the badge. The fixture stands in for the game by letting a wanted level begin at
 * once.
 */
#include "engine/base/Archive.h"
#include "engine/base/Preferences.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "services/Analytics.h"
#include "tests/FakeClock.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

class WeeklyTest : public testing::Test {
protected:
    WeeklyTest() {
        weekly.levelWanted.Add([](int, const Action& begun) { begun(); });
    }
    // Static, because it fills the first member while the fixture is still being built. Strings
    // gets an empty object for each language.
    static Archive Pack() {
        std::map<std::string, std::string> entries;
        for (std::string code : languageCodes) entries["strings_" + code + ".json"] = "{}";
        std::filesystem::path file = testing::TempDir() + "weekly.pack";
        Archive::Write(file, entries);
        return Archive(file);
    }
    // The index itself is left out: PassUntil(1) passes day 0 alone.
    void PassUntil(int index) {
        for (int each = 0; each < index; each++) {
            weekly.OpenWeekly(each);
            weekly.LevelPassed();
        }
    }

    const Archive packed = Pack();
    FakeClock clock;
    Preferences preferences{""};
    Strings strings{packed, preferences, "en"};
    TellTale tellTale{clock, ""};
    Waits waits;
    StandIns standIns{waits};
    LocalAnalytics analytics{standIns, tellTale};
    Weekly weekly{clock, preferences, strings, analytics};
};

TEST_F(WeeklyTest, OneMoreOpensEvery24Hours) {
    const WallTime start = clock.now;
    using Time = WallTime::duration;
    // Day n opens n * 24h after the first start and stops at the language's last puzzle: after 100
    // days that is 44 in English but 9 in Hindi. On the last one nothing more is to come, so no
    // time remains. A clock before the first start counts as day 0. The first row must stay first,
    // as the others count from its time.
    struct { Time since; Language language; int today; std::optional<Time> remaining; } cases[] = {
        {0h, Language::EN, 0, 24h},
        {23h + 59min, Language::EN, 0, 1min},
        {24h, Language::EN, 1, 24h},
        {24h * 43, Language::EN, 43, 24h},
        {24h * 43, Language::DE, 43, {}},
        {24h * 100, Language::EN, 44, {}},
        {24h * 100, Language::HI, 9, {}},
        {24h * 100, Language::CNS, 29, {}},
        {-5h, Language::EN, 0, 24h},
    };
    for (auto& [since, language, today, remaining] : cases) {
        strings.SetCurLang(language);
        clock.now = start + since;
        EXPECT_EQ(weekly.GetCurrentWeek(), today);
        EXPECT_EQ(weekly.GetRemainingTime(), remaining);
    }
}

TEST_F(WeeklyTest, SummerTimeMovesNoDay) {
    // The C library takes up a changed TZ with tzset.
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
    tzset();
    clock.now = std::chrono::sys_days(std::chrono::year(2024) / 3 / 30) + 11h;     // noon
    weekly.GetCurrentWeek();
    clock.now += 23h + 30min;                                                       // 12:30, an hour was skipped
    // Clocks on the wall have moved by 24.5 hours, but 23.5 have passed, so the second day isn't
    // open yet.
    EXPECT_EQ(weekly.GetCurrentWeek(), 0);
    // The environment belongs to the whole process, so later tests would otherwise run on summer
    // time.
    setenv("TZ", "UTC", 1);
    tzset();
}

TEST_F(WeeklyTest, RewardIsDueForTheFirstPassAlone) {
    std::vector<int> wanted;
    // This listener comes on top of the fixture's, which still lets the level begin.
    weekly.levelWanted.Add([&](int id, const Action&) { wanted.push_back(id); });
    EXPECT_FALSE(weekly.IsThisWeeklyLevel());
    weekly.OpenWeekly(1);
    EXPECT_EQ(weekly.GetPuzzleNo(), 306);
    EXPECT_TRUE(weekly.LevelPassed());
    weekly.ReloadCurrentWeekly();
    EXPECT_FALSE(weekly.LevelPassed());
    weekly.Leave();
    weekly.ReloadCurrentWeekly();
    EXPECT_FALSE(weekly.IsThisWeeklyLevel());
    // Opening and the first reload each asked for the level; the reload after Leave asked for
    // nothing.
    EXPECT_EQ(wanted, (std::vector{306, 306}));
}

TEST_F(WeeklyTest, BadgeShowsWhileADayIsUnplayed) {
    EXPECT_TRUE(weekly.HasUnplayedWeekly());
    PassUntil(1);
    EXPECT_FALSE(weekly.HasUnplayedWeekly());
    clock.now += 48h;
    weekly.OpenWeekly(2);
    weekly.LevelPassed();
    EXPECT_TRUE(weekly.HasUnplayedWeekly());       // the day between was missed
    strings.SetCurLang(Language::RO);
    EXPECT_FALSE(weekly.HasUnplayedWeekly());

    strings.SetCurLang(Language::EN);
    clock.now += 24h * 100;
    // Days 0 to 44 are all that English has, however much time has passed.
    PassUntil(45);
    EXPECT_FALSE(weekly.HasUnplayedWeekly());
}

TEST_F(WeeklyTest, LostFirstDateStartsAnew) {
    weekly.GetCurrentWeek();
    clock.now += 72h;
    preferences.Set("weekly_first_game_open", "?");
    EXPECT_EQ(weekly.GetCurrentWeek(), 0);
    clock.now += 24h;
    // Day 1 shows that a new first date was kept in place of the unreadable one. Were it lost
    // again, this would still be 0.
    EXPECT_EQ(weekly.GetCurrentWeek(), 1);
}
