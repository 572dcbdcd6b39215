#include "game/services/ProgressSyncService.h"

#include "backend/Backend.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/services/ProgressSnapshot.h"

static constexpr const char *walletKey = "zn1_progress_v1", *pendingKey = "social_login_upload_pending", *playerKey = "progress_player",
                            *deviceKey = "progress_device";
static constexpr float rest = 5, longest = 300;  // seconds

ProgressSyncService::ProgressSyncService(const Clock& clock, Waits& waits, Preferences& preferences, Backend& backend, const Strings& strings,
                                         const GameValues& values, Outside& outside, GameManager& game, std::function<bool()> isSigningIn)
    : clock(clock), waits(waits), preferences(preferences), backend(backend), strings(strings), values(values), game(game),
      isSigningIn(std::move(isSigningIn)), pause(rest) {
    if (!preferences.Has(deviceKey)) preferences.Set(deviceKey, MakeId());
    game.coinsChanged.Add([this] { MarkDirty(); });
    game.reachedLevelIncreased.Add([this](int) { MarkDirty(); });
    backend.authenticated.Add([this] { Want(0); });
    outside.cameBack.Add([this] { Want(0); });
    outside.left.Add([this] { if (dirty) Try(); });
}

void ProgressSyncService::MarkDirty() {
    preferences.Set(pendingKey, 1);
    Want(rest);
}

// A burst of changes is one request.
void ProgressSyncService::Want(float seconds) {
    dirty = true;
    waits.End(this);
    waits.Add(this, seconds, [this] { Try(); });
}

bool ProgressSyncService::CanUpload() const {
    return !unreadable && backend.IsAuthenticated() && !backend.GetAccount().provider.empty();
}

// What comes up during a sync may have missed it, so it gets the next one.
void ProgressSyncService::Try() {
    if (!CanUpload()) return;
    if (IsRunning() || isSigningIn()) Want(1);
    else (void)Sync();
}

Result<bool> ProgressSyncService::Save() {
    while ((dirty || IsRunning()) && !backend.GetAccount().provider.empty()) {
        bool well = co_await Sync();
        if (!well) co_return unreadable;         // then it can't be kept there, and goes with her
    }
    co_return true;
}

Result<bool> ProgressSyncService::SyncAfterSignIn() {
    dirty = true;
    return Save();
}

Result<bool> ProgressSyncService::Sync() {
    if (!IsRunning()) running = SyncOnce();
    return *running;
}

bool ProgressSyncService::Fail(const std::string& why) {
    LogWarning("[ProgressSync] {}", why);
    if (!dirty) Want(pause);                     // else somebody has asked for it sooner
    pause = std::min(2 * pause, longest);
    return false;
}

// A copy that arrived as a text holds the document.
static Json Unwrapped(const Json& value) {
    return value.is_string() ? Json::parse(value.get<std::string>(), nullptr, false) : value;
}

Result<bool> ProgressSyncService::SyncOnce() {
    dirty = false;
    Json question = {{"key", walletKey}};
    ApiResponse answer = co_await backend.Call("Game.WalletRestControllerApi.GetValue", question);
    if (backend.GetAccount().provider.empty()) co_return false;               // the session has ended meanwhile
    if (!answer.errorText.empty() && answer.statusCode != 404) co_return Fail(answer.errorText);
    auto cloud = answer.statusCode == 404 ? ProgressSnapshot::nothing : ProgressSnapshot::Read(Unwrapped(answer.data), values);
    unreadable = !cloud;
    if (unreadable) co_return false;

    Bring(*cloud);
    ProgressSnapshot local = ProgressSnapshot::CaptureLocal(preferences, values);
    local.ApplyToLocal(preferences);
    preferences.Store();                     // the cloud never knows more of this device than the device itself
    if (local != *cloud) {
        Json copy = {{"body", {{walletKey, local.Write(clock.Now(), NameOf(strings.CurLang()))}}}};
        answer = co_await backend.Call("Game.WalletRestControllerApi.UpdateData", copy);
        if (!answer.errorText.empty()) co_return Fail(answer.errorText);
    }
    pause = rest;
    if (!dirty) preferences.Set(pendingKey, 0);
    co_return true;
}

// Whoever changes to another account finds there what she left there, and what isn't safe in the former one.
void ProgressSyncService::Bring(const ProgressSnapshot& cloud) {
    std::string player = backend.GetAccount().Id(), before = preferences.Text(playerKey);
    bool isOther = !before.empty() && before != player, isSafe = !preferences.Int(pendingKey);
    const ProgressSnapshot local = ProgressSnapshot::CaptureLocal(preferences, values);
    ProgressSnapshot merged = local;
    if (isOther && isSafe && cloud != ProgressSnapshot::nothing) merged = cloud;
    else merged.Merge(cloud, before == player ? 0 : std::max(local.coinCount, cloud.coinCount));
    merged.ApplyToLocal(preferences);
    if (isOther) preferences.Set(deviceKey, MakeId());           // to that account it's a new one
    preferences.Set(playerKey, player);
    if (merged.coinCount == local.coinCount && merged.lastUnlockedLevel == local.lastUnlockedLevel) return;
    LogInfo("[ProgressSync] Cloud progress restored: level {}, {} bulbs", merged.lastUnlockedLevel, merged.coinCount);
    game.coinsChanged();
    dirty = false;
    waits.End(this);
    progressRestored();
}

void ProgressSyncService::RoutineFailed(std::exception_ptr failure) {
    Guarded([&] { std::rethrow_exception(failure); });
}
