#pragma once
#include "services/RemoteConfig.h"

class Preferences;

// Brings the operator's values. Those of the last time hold until new ones have come, also after a new start.
class RemoteFetch {
public:
    RemoteFetch(RemoteConfig& service, Preferences& preferences);

    void Fetch();
    Signal<bool> fetched;                        // a fetch has ended, well or badly
    const RemoteConfig::Values& Active() const { return active; }

    bool HasFetched() const { return hasFetched; }               // in this run; badly counts too
    bool IsReady() const { return isReady; }                     // it has brought values
    bool HasCached() const;                                      // and so has one of an earlier run

private:
    void Take(const std::optional<RemoteConfig::Values>& values);

    RemoteConfig& service;
    Preferences& preferences;
    RemoteConfig::Values active;
    bool hasFetched = false, isReady = false;
    int attempts = 0, newest = 0;                // the last that has brought values
};
