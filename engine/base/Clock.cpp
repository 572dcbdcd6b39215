/*
 * Reads the system's clocks: one for spans, which a change of the date doesn't move, and one for
 * the date, rounded down to WallTime's steps.
 */
#include "engine/base/Clock.h"

#include <ctime>

// Also while the PC sleeps.
double Clock::Seconds() const {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) * 1e-9;
}

WallTime Clock::Now() const {
    return std::chrono::floor<WallTime::duration>(std::chrono::system_clock::now());
}
