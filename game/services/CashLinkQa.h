#pragma once
#include "game/core/CashLinkConfig.h"
#include "services/Analytics.h"

#include <deque>
#include <optional>

// What testers see of the cash rewards in this run, and how they put another configuration in place of the operator's.
struct CashLinkQa {
    std::deque<std::string> lastEvents;          // the oldest first
    int grantedTotal = 0;                        // bulbs
    std::optional<CashLinkConfig> config;

    void Record(const std::string& event, const Analytics::Parameters& parameters) {
        constexpr size_t most = 30;
        lastEvents.push_back(Analytics::LineOf(event, parameters));
        if (lastEvents.size() > most) lastEvents.pop_front();
    }
};
