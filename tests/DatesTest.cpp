/*
 * Checks that moments survive being written and read as ISO text, as 64-bit ticks and as a day
 * key, whatever zone the device is in. The fixed moment has seven decimals, as a tick is 100
 * nanoseconds. LiveIn switches the zone of the whole process, and each test sets the one it needs
 * before calling the functions.
 */
#include "game/core/Dates.h"

#include <gtest/gtest.h>

using namespace std::chrono;

// 1 May 2024, 18:30:05.1234567 UTC
static const WallTime evening = sys_days(2024y / 5 / 1) + 18h + 30min + 5s + WallTime::duration(1'234'567);

class DatesTest : public testing::Test {
protected:
    // POSIX zones count westwards, so "<+03>-3" is three hours ahead of UTC. The C library takes
    // up the new TZ with tzset.
    static void LiveIn(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
    // The zone would otherwise leak into tests that run later in this process.
    void TearDown() override { LiveIn("UTC"); }
};

TEST_F(DatesTest, BothFormsKeepTheMomentInEveryZone) {
    struct { const char* zone; std::string iso; } cases[] = {
        {"UTC", "2024-05-01T18:30:05.1234567+00:00"},
        {"<+03>-3", "2024-05-01T21:30:05.1234567+03:00"},
        {"<-0330>3:30", "2024-05-01T15:00:05.1234567-03:30"},
    };
    for (auto& [zone, iso] : cases) {
        LiveIn(zone);
        EXPECT_EQ(WriteIso(evening), iso);
        // The form of .NET's DateTime.ToBinary for local times: UTC ticks since year 1 with the
        // top bit set. 638501850051234567 - 2^63 gives this number, the same in every zone.
        EXPECT_EQ(WriteTicks(evening), "-8584870186803541241");
        for (auto& each : cases) EXPECT_EQ(ReadIso(each.iso), evening) << each.iso << " read in " << zone;
        EXPECT_EQ(ReadTicks(WriteTicks(evening)), evening);
    }
}

TEST_F(DatesTest, ReadsWhatOthersMayHaveStored) {
    LiveIn("CET-1CEST,M3.5.0,M10.5.0/3");
    EXPECT_EQ(ReadIso("2024-05-01T18:30:05.1234567Z"), evening);
    EXPECT_EQ(ReadIso("2024-05-01T20:30:05.1234567"), evening);       // summer time
    // Winter time is one hour ahead, so one o'clock here is midnight UTC.
    EXPECT_EQ(ReadIso("2024-01-01T01:00:00"), sys_days(2024y / 1 / 1));
    EXPECT_EQ(ReadTicks("638501850051234567"), evening);              // unspecified kind
    EXPECT_EQ(ReadTicks("5250187868478622471"), evening);             // UTC
    // The last tick of the year 9999 stands for Never, and is written back without a kind.
    EXPECT_EQ(ReadTicks("3155378975999999999"), Never);
    EXPECT_EQ(WriteTicks(Never), "3155378975999999999");
}

TEST_F(DatesTest, UnreadableTextIsNoDate) {
    // The whole text must be a number. The fourth is too large for 64 bits; the last is 2^62 - 1,
    // which lies beyond the year 9999.
    for (const char* text : {"", "soon", "12 ", "99999999999999999999", "4611686018427387903"}) {
        EXPECT_FALSE(ReadTicks(text)) << text;
    }
    for (const char* text : {"", "2024-05-01", "2024-13-01T00:00:00", "2024-05-01T18:30:05+3 hours"}) {
        EXPECT_FALSE(ReadIso(text)) << text;
    }
}

TEST_F(DatesTest, DayKeyCountsInUtc) {
    LiveIn("<+14>-14");
    // 23:00 UTC is already 13:00 on the 19th in this zone, yet the key keeps the 18th.
    EXPECT_EQ(WriteUtcDay(sys_days(2026y / 12 / 18) + 23h), "2026##12##18");
}
