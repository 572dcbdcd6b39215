#pragma once
#include "engine/base/Clock.h"

#include <optional>
#include <string>

class Preferences;

// The forms in which the preferences, and with them the cloud copy of the progress, keep dates.
// A text that can't be read gives nothing.

constexpr WallTime NewYear(int year) { return std::chrono::sys_days(std::chrono::year(year) / 1 / 1); }
inline constexpr WallTime YearOne = NewYear(1), Never = NewYear(10'000) - WallTime::duration(1);
inline constexpr WallTime Launch = NewYear(2024);              // of the game: no clock that is right shows an earlier date

// Every date that the game keeps is read here, with the longest wait that it can stand for; none for one that has passed.
// One that can't be was written while the clock was wrong, and counts from now; but should the clock be wrong only now, it
// counts again afterwards.
std::optional<WallTime> ReadDate(Preferences& preferences, const std::string& key, WallTime now, WallTime::duration longest = {});
bool CanBe(WallTime date, WallTime now, WallTime::duration longest);

std::string WriteTicks(WallTime date);          // "-8584870186803541241": the ticks since the year 1, and a mark
std::string WriteUtcTicks(WallTime date);       // "638501850051234567": without the mark
std::optional<WallTime> ReadTicks(const std::string& text);

std::string WriteIso(WallTime date);            // "2024-05-01T21:30:05.1234567+03:00", in local time
std::optional<WallTime> ReadIso(const std::string& text);

std::string WriteUtc(WallTime date);            // "2024-05-01T18:30:05.1234567Z"

std::string WriteUtcDay(WallTime date);         // "2024##05##01": such days are only compared

std::string WriteDay(WallTime date);            // "2024-05-01": the player's own day
std::optional<WallTime> ReadDay(const std::string& text);
