/*
 * Logs a placement's events in their order, with the level's number filled in.
 */
#include "game/core/Placements.h"

#include "services/Analytics.h"

void LogReward(Analytics& analytics, const Placement& placement, int level) {
    for (const char* event : placement.events) {
        if (event) analytics.LogEvent(fmt::format(fmt::runtime(event), level));
    }
}
