#pragma once
#include "engine/base/Clock.h"
#include "game/core/CashLinkConfig.h"

#include <optional>

class Preferences;

// When the invitation may come unasked: once at first, then on some days, not too often and not after every level.
class CashLinkScheduler {
public:
    explicit CashLinkScheduler(Preferences& preferences) : preferences(preferences) {}

    bool ShouldAutoShow(const CashLinkConfig& config, WallTime now, int reachedLevel, double sessionSeconds) const;
    void RecordShow(WallTime now, int reachedLevel);

private:
    std::optional<WallTime> FirstShow(WallTime now) const;
    int ShowsToday(WallTime now) const;

    Preferences& preferences;
};
