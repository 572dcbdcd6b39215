#include "engine/base/Clock.h"

double Clock::Seconds() const {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

WallTime Clock::Now() const {
    return std::chrono::floor<WallTime::duration>(std::chrono::system_clock::now());
}
