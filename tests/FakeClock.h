/*
 * Gives tests a time they set by hand, with both readings taken from one value so that they can't
 * drift apart.
 */
#pragma once
#include "engine/base/Clock.h"

// Stands still until the test moves it.
struct FakeClock : Clock {
    WallTime now = std::chrono::sys_days(std::chrono::year(2024) / 5 / 1);
    WallTime Now() const override { return now; }
    double Seconds() const override { return std::chrono::duration<double>(now.time_since_epoch()).count(); }
    // Rounded to whole ticks, since fractional seconds don't convert implicitly.
    void Pass(double seconds) { now += std::chrono::round<WallTime::duration>(std::chrono::duration<double>(seconds)); }
};
