/*
 * Decides from saved dates and counts whether the invitation may come by itself now. Before the
 * first show only the level counts; after it the day, the number shown that day, the levels since
 * the last show and the length of the session must all fit. ShouldAutoShow only reads what
 * RecordShow has saved, so each show has to be recorded for the next answer to take it into
 * account.
 */
#include "game/services/CashLinkScheduler.h"

#include "engine/base/Preferences.h"
#include "game/core/Dates.h"

using namespace std::chrono;

static constexpr const char *firstShowDone = "korvo.cashLink.cadence.firstShowDone", *firstShow = "korvo.cashLink.cadence.firstShowTicks",
                            *lastShow = "korvo.cashLink.cadence.lastShowTicks", *showsToday = "korvo.cashLink.cadence.showsToday",
                            *lastLevel = "korvo.cashLink.cadence.lastShowLevel", *lastProvider = "korvo.cashLink.cadence.lastShownProvider";

static int DaysBetween(WallTime from, WallTime to) { return int((floor<days>(to) - floor<days>(from)).count()); }

std::optional<WallTime> CashLinkScheduler::FirstShow(WallTime now) const {
    return preferences.Int(firstShowDone) == 1 ? ReadDate(preferences, firstShow, now) : std::nullopt;
}

int CashLinkScheduler::ShowsToday(WallTime now) const {
    auto last = ReadDate(preferences, lastShow, now);
    return last && DaysBetween(*last, now) == 0 ? preferences.Int(showsToday) : 0;
}

bool CashLinkScheduler::ShouldAutoShow(const CashLinkConfig& config, WallTime now, int reachedLevel, double sessionSeconds) const {
    auto first = FirstShow(now);
    if (!first) return reachedLevel >= config.startLevel;
    // With reshowAfterDays 2 and an interval of 3, the days that fit are 2, 5 and 8 after the
    // first show. An interval below 1 is turned away before it can become a division by zero.
    int day = DaysBetween(*first, now) - config.reshowAfterDays;
    if (day < 0 || config.reshowIntervalDays < 1 || day % config.reshowIntervalDays != 0) return false;
    return ShowsToday(now) < config.dailyShowCount && reachedLevel - preferences.Int(lastLevel) >= config.levelInterval
        && sessionSeconds >= 60.0 * config.sessionDelayMinutes;
}

// The first one doesn't count among its day's.
void CashLinkScheduler::RecordShow(WallTime now, int reachedLevel) {
    // This must be known before firstShowDone is set below. ShowsToday likewise has to be read
    // before lastShow becomes now, or an earlier day's count would pass for today's.
    bool isFirst = !FirstShow(now);
    preferences.Set(showsToday, isFirst ? 0 : ShowsToday(now) + 1);
    if (isFirst) preferences.Set(firstShow, WriteUtcTicks(now));
    preferences.Set(firstShowDone, 1);
    preferences.Set(lastShow, WriteUtcTicks(now));
    preferences.Set(lastLevel, reachedLevel);
    preferences.Set(lastProvider, "freecash");
}
