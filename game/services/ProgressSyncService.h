#pragma once
#include "engine/base/Result.h"
#include "engine/base/Signal.h"

#include <filesystem>
#include <nlohmann/json.hpp>

struct Account;
struct ApiResponse;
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
// devices. Of several players on one device each has a progress of her own.
class ProgressSyncService : public RoutineOwner {
public:
    ProgressSyncService(const Clock&, Waits&, Preferences&, Backend&, const Strings&, const GameValues&, Outside&, GameManager&,
                        const std::filesystem::path& home, std::function<bool()> isSigningIn);   // that brings a sync of its own

    Result<bool> Save();                         // true: all is safe, or there is no account to save it to
    Result<bool> Fetch(Account next);            // false: she can't enter now
    Result<bool> SyncAfterSignIn();
    Signal<> progressRestored;                   // there was more in the cloud than here

private:
    using Json = nlohmann::ordered_json;
    void NameDevice(const std::filesystem::path& home);
    void MarkDirty();
    void Want(float seconds);
    bool CanUpload() const;
    bool IsPlayersOwn() const;
    void Try();
    bool IsRunning() const { return running && !running->await_ready(); }
    Result<bool> Sync();
    Result<bool> SyncOnce();
    Result<ApiResponse> ReadCopy();
    void Settle();                               // nothing is left to save
    bool Fail(const std::string& why);

    ProgressSnapshot Local() const;
    std::optional<ProgressSnapshot> Open(const ApiResponse& answer) const;       // none: it isn't for this game to touch
    Json Written(const ProgressSnapshot& progress) const;
    void Bring(ProgressSnapshot& cloud);
    void Apply(const ProgressSnapshot& progress);

    // Of those who aren't this device's player now.
    ProgressSnapshot ProgressOf(const std::string& next, const ProgressSnapshot& cloud) const;
    std::optional<ProgressSnapshot> Kept(const std::string& player) const;
    void Keep(const std::string& player, const ProgressSnapshot& progress);
    void ChangePlayer();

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
