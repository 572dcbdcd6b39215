#pragma once
#include <chrono>

using WallTime = std::chrono::sys_time<std::chrono::duration<int64_t, std::ratio<1, 10'000'000>>>;   // to the tenth of a microsecond

// The one source of time. Tests and checks put their own in its place.
class Clock {
public:
    virtual ~Clock() = default;
    virtual double Seconds() const;     // since some moment before the start; never goes back
    virtual WallTime Now() const;       // the date, in UTC
};
