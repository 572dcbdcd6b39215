#pragma once
#include <map>
#include <string>

// How the operator wants players to be invited to link their account with the cash rewards of one provider.
struct CashLinkConfig {
    // When to come unasked
    int startLevel = 10;
    bool showInfoFirst = true;                   // what it is about, before the first invitation
    int reshowAfterDays = 3, reshowIntervalDays = 7;             // since the first one
    int dailyShowCount = 2, levelInterval = 3, sessionDelayMinutes = 0;

    // The provider
    bool isSet = false;                          // the operator's document speaks of it
    bool active = false, linkedActive = false;   // linkedActive: whoever is linked finds her rewards in the game
    int minLevel = 0, maxLevel = -1;             // -1: no last one
    int linkReward = 0;                          // bulbs, once
    std::string cashReward;
    std::map<std::string, std::string> texts;    // all that it has: some only this one understands

    bool InvitesAt(int reachedLevel) const;
};

// Each member that makes no sense has its default, whatever the others say.
void ReadRemote(const std::string& text, CashLinkConfig& config, const std::string& provider = "freecash");
