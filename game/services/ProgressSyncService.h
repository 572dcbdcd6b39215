#pragma once
#include "engine/base/Result.h"
#include "engine/base/Signal.h"

class App;
struct ProgressSnapshot;

// Keeps a copy of the progress at our servers while the player is signed in, and brings here what she has done on other
// devices.
class ProgressSyncService : public RoutineOwner {
public:
    explicit ProgressSyncService(App& app);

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

    App& app;
    bool dirty = true;                           // other devices may have been busy
    bool unreadable = false;                     // the copy isn't for this game to touch
    float pause;                                 // before the next try
    std::optional<Result<bool>> running;
};
