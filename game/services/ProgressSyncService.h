#pragma once
#include "engine/base/Result.h"
#include "engine/base/Signal.h"

class Backend;
class Clock;
class GameManager;
struct GameValues;
class Outside;
class Preferences;
struct ProgressSnapshot;
class Strings;
class Waits;

// Keeps a copy of the progress at our servers while the player is signed in, and brings here what she has done on other
// devices.
class ProgressSyncService : public RoutineOwner {
public:
    ProgressSyncService(const Clock&, Waits&, Preferences&, Backend&, const Strings&, const GameValues&, Outside&, GameManager&,
                        std::function<bool()> isSigningIn);      // that brings a sync of its own

    Result<bool> Save();                         // true: all is safe, or there is no account to save it to
    Result<bool> SyncAfterSignIn();
    Signal<> progressRestored;                   // there was more in the cloud than here

private:
    void MarkDirty();
    void Want(float seconds);
    bool CanUpload() const;
    void Try();
    bool IsRunning() const { return running && !running->await_ready(); }
    Result<bool> Sync();
    Result<bool> SyncOnce();
    void Bring(const ProgressSnapshot& cloud);
    bool Fail(const std::string& why);
    void RoutineFailed(std::exception_ptr) override;

    const Clock& clock;
    Waits& waits;
    Preferences& preferences;
    Backend& backend;
    const Strings& strings;
    const GameValues& values;
    GameManager& game;
    const std::function<bool()> isSigningIn;
    bool dirty = true;                           // other devices may have been busy
    bool unreadable = false;                     // the copy isn't for this game to touch
    float pause;                                 // before the next try
    std::optional<Result<bool>> running;
};
