/*
 * Turns the operator's JSON document into a CashLinkConfig and tells whether a level is in the
 * range for invitations. ReadRemote takes the timing from "common" and the terms from the
 * provider's own section, then lets "selection" rule the provider out. A member without a usable
 * value keeps what config held before, so defaults come from passing a fresh one.
 */
#include "game/core/CashLinkConfig.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <nlohmann/json.hpp>

using nlohmann::json;

bool CashLinkConfig::InvitesAt(int reachedLevel) const {
    // With startLevel 10, minLevel 15 and maxLevel 20, levels 15 to 20 are invited.
    return active && reachedLevel >= std::max(startLevel, minLevel) && (maxLevel < 0 || reachedLevel <= maxLevel);
}

static json Section(const json& document, const std::string& name) {
    // The result is an object in every case, because value() throws on other kinds. Text that
    // can't be parsed ends up here too, as empty sections.
    return document.is_object() && document.contains(name) && document[name].is_object() ? document[name] : json::object();
}

static void Read(const json& section, const char* name, int& value) {
    json member = section.value(name, json());
    // A missing or unfit member becomes a number just beyond int, which the range check then
    // drops. The check must precede the cast, which is undefined for doubles out of range.
    double number = member.is_number() ? std::nearbyint(member.get<double>()) : double(INT_MAX) + 1;
    if (number >= INT_MIN && number <= INT_MAX) value = int(number);
}

static void Read(const json& section, const char* name, bool& value) {
    json member = section.value(name, json());
    if (member.is_boolean()) value = member;
}

// Whoever isn't on the list isn't to be shown. Without a list everybody is.
static bool IsListed(const json& selection, const std::string& provider) {
    json list = selection.value("priority", json());
    // An empty list, or one without any string, counts as no list.
    bool names = list.is_array() && std::ranges::any_of(list, [](const json& each) { return each.is_string(); });
    return !names || std::ranges::count(list, json(provider)) > 0;
}

void ReadRemote(const std::string& text, CashLinkConfig& config, const std::string& provider) {
    json document = json::parse(text, nullptr, false);
    json common = Section(document, "common"), own = Section(document, provider);
    Read(common, "start_level", config.startLevel);
    Read(common, "show_info_first", config.showInfoFirst);
    Read(common, "reshow_after_days", config.reshowAfterDays);
    Read(common, "reshow_interval_days", config.reshowIntervalDays);
    Read(common, "daily_show_count", config.dailyShowCount);
    Read(common, "level_interval", config.levelInterval);
    Read(common, "session_delay_minutes", config.sessionDelayMinutes);
    config.isSet = !own.empty();
    Read(own, "active", config.active);
    Read(own, "linked_active", config.linkedActive);
    Read(own, "min_level", config.minLevel);
    Read(own, "max_level", config.maxLevel);
    Read(own, "link_reward", config.linkReward);
    config.linkReward = std::max(config.linkReward, 0);
    // This can only take active away, never grant it.
    config.active &= IsListed(Section(document, "selection"), provider);
    for (auto& [name, value] : own.items())
        if (value.is_string()) config.texts[name] = value;
    // When the section has no such text, this also adds an empty entry to texts.
    config.cashReward = config.texts["cash_reward"];
}
