#pragma once
#include "engine/base/Result.h"

#include <string>

class Analytics;
class Backend;
struct GameValues;
class ProgressSyncService;
class SocialSignIn;
class Waits;

// Links the player's account with one that she has elsewhere, so that her progress follows her to other devices.
class SocialLoginService : public RoutineOwner {
public:
    SocialLoginService(Waits& waits, Analytics& analytics, Backend& backend, SocialSignIn& provider,
                       ProgressSyncService& progressSync, const GameValues& values)
        : waits(waits), analytics(analytics), backend(backend), socialSignIn(provider), progressSync(progressSync), values(values) {}
    ~SocialLoginService();

    // One at a time, for 120 s at most. If it goes well after all, that is told, too, unless she has tried again.
    Routine SignIn(std::string provider, std::function<void(bool well)> done);
    bool IsBusy() const { return busy; }

    const std::string& LinkedProvider() const;   // none: she isn't signed in
    static std::string NameInEvents(std::string provider);       // "google"
    bool IsEnabled(const std::string& provider) const;
    bool AnyProviderEnabled() const { return IsEnabled("GOOGLE") || IsEnabled("FACEBOOK"); }
    bool IsPossible() const;                     // now: our servers know the player
    bool HasNoConnection() const { return noConnection; }        // that was why the last one failed

private:
    Result<std::string> AskProvider(const std::string& provider);
    Result<bool> Link(int attempt, std::string provider, std::string token);
    void End(const std::string& provider, bool well);
    void Log(const char* event, const std::string& provider) const;

    Waits& waits;
    Analytics& analytics;
    Backend& backend;
    SocialSignIn& socialSignIn;
    ProgressSyncService& progressSync;
    const GameValues& values;
    int attempts = 0;
    bool busy = false, noConnection = false;
};
