#include "game/services/ProgressSyncService.h"

#include "backend/Backend.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/services/ProgressSnapshot.h"

#include <fstream>

static constexpr const char *walletKey = "zn1_progress_v1", *pendingKey = "social_login_upload_pending", *playerKey = "progress_player",
                            *deviceKey = "progress_device", *placeKey = "progress_device_place", *seenKey = "progress_seen_coins";
static constexpr OperationName readCopy = "Game.WalletRestControllerApi.GetValue", writeCopy = "Game.WalletRestControllerApi.UpdateData";
static const Json question = {{"key", walletKey}};
static constexpr float rest = 5, longest = 300;  // seconds

static std::string KeptKey(const std::string& player) { return "progress_of_" + player; }

ProgressSyncService::ProgressSyncService(const Clock& clock, Waits& waits, Preferences& preferences, Backend& backend, const Strings& strings,
                                         const GameValues& values, Outside& outside, GameManager& game, const std::filesystem::path& home,
                                         std::function<bool()> isSigningIn)
    : clock(clock), waits(waits), preferences(preferences), backend(backend), strings(strings), values(values), game(game),
      isSigningIn(std::move(isSigningIn)), pause(rest) {
    NameDevice(home);
    game.coinsChanged.Add([this] { MarkDirty(); });
    game.reachedLevelIncreased.Add([this](int) { MarkDirty(); });
    backend.authenticated.Add([this] { Want(0); });
    outside.cameBack.Add([this] { Want(0); });
    outside.left.Add([this] { if (dirty) Try(); });
    ChangePlayer();                              // the last run may have ended in the midst of it
}

// A copied home folder is another device from now on. What was earned and spent before stays under the former name.
void ProgressSyncService::NameDevice(const std::filesystem::path& home) {
    std::string machine;
    std::ifstream("/etc/machine-id") >> machine;
    std::string place = std::to_string(std::hash<std::string>()(machine + home.string()));
    if (preferences.Text(placeKey) == place) return;
    if (preferences.Has(deviceKey)) Local().ApplyToLocal(preferences);
    preferences.Set(deviceKey, MakeId());
    preferences.Set(placeKey, place);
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
    return !unreadable && backend.IsAuthenticated() && IsPlayersOwn();
}

// While nobody is signed in, the progress stays that of the player who was the last.
bool ProgressSyncService::IsPlayersOwn() const {
    const Account& account = backend.GetAccount();
    return !account.provider.empty() && account.Id() == preferences.Text(playerKey);
}

// What comes up during a sync may have missed it, so it gets the next one.
void ProgressSyncService::Try() {
    if (!CanUpload()) return;
    if (IsRunning() || isSigningIn()) Want(1);
    else (void)Sync();
}

Result<bool> ProgressSyncService::Save() {
    while ((dirty || IsRunning()) && IsPlayersOwn()) {
        bool well = co_await Sync();
        if (!well) co_return unreadable;         // then it can't be kept there, and waits here
    }
    co_return true;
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

static bool HasFailed(const ApiResponse& answer) {
    return !answer.errorText.empty() && answer.statusCode != 404;            // that one tells of no copy
}

// A copy may arrive as a text that holds the document, or as one that holds such a text. None is a null.
static Json CopyIn(const ApiResponse& answer) {
    Json copy = answer.data;
    while (copy.is_string()) {
        std::string text = copy;
        copy = Trimmed(text).empty() ? Json() : Json::parse(text, nullptr, false);
    }
    return copy;
}

std::optional<ProgressSnapshot> ProgressSyncService::Open(const ApiResponse& answer) const {
    Json copy = CopyIn(answer);
    return copy.is_null() ? ProgressSnapshot::nothing : ProgressSnapshot::Read(copy, values);
}

ProgressSnapshot ProgressSyncService::Local() const {
    return ProgressSnapshot::CaptureLocal(preferences, values);
}

Json ProgressSyncService::Written(const ProgressSnapshot& progress) const {
    return progress.Write(clock.Now(), NameOf(strings.CurLang()));
}

// A server in trouble can tell of no copy, too. None is believed once it has taken a change, though an empty one.
Result<ApiResponse> ProgressSyncService::ReadCopy() {
    ApiResponse answer = co_await backend.Call(readCopy, question);
    if (HasFailed(answer) || !CopyIn(answer).is_null()) co_return answer;
    Json emptyChange = {{"body", Json::object()}};
    answer = co_await backend.Call(writeCopy, emptyChange);
    if (!answer.errorText.empty()) co_return ApiResponse{.errorText = answer.errorText};
    answer = co_await backend.Call(readCopy, question);
    co_return answer;
}

// Another device may write at the same time. So all is safe only once it has been read there.
Result<bool> ProgressSyncService::SyncOnce() {
    constexpr int tries = 5;
    dirty = false;
    for (int i = 0; i < tries; i++) {
        ApiResponse answer = co_await ReadCopy();
        if (!IsPlayersOwn()) co_return false;    // the session has ended meanwhile
        if (HasFailed(answer)) co_return Fail(answer.errorText);
        auto cloud = Open(answer);
        unreadable = !cloud;
        if (unreadable) co_return false;
        Bring(*cloud);
        Json copy = Written(Local());
        if (*cloud == ProgressSnapshot::Read(copy, values)) {
            Settle();
            co_return true;
        }
        Json arguments = {{"body", {{walletKey, copy}}}};
        answer = co_await backend.Call(writeCopy, arguments);
        if (!answer.errorText.empty()) co_return Fail(answer.errorText);
    }
    co_return Fail("The cloud copy is never what was written.");
}

void ProgressSyncService::Settle() {
    pause = rest;
    dirty = false;
    waits.End(this);
    preferences.Set(pendingKey, 0);
}

// Takes over what is new in the cloud.
void ProgressSyncService::Bring(ProgressSnapshot& cloud) {
    ProgressSnapshot merged = Local();
    bool hasLedger = !cloud.bulbs.earned.empty() || cloud == ProgressSnapshot::nothing;
    if (!hasLedger) cloud.TakeLedger(merged, preferences.Int(seenKey, std::min(merged.coinCount, cloud.coinCount)));
    merged.Merge(cloud, clock.Now());
    preferences.Set(seenKey, cloud.coinCount);
    Apply(merged);
}

// The cloud never knows more of this device than the device itself, so it is stored at once.
void ProgressSyncService::Apply(const ProgressSnapshot& progress) {
    int coins = game.Coins(), level = game.LastUnlockedLevel();
    progress.ApplyToLocal(preferences);
    preferences.Store();
    if (game.Coins() == coins && game.LastUnlockedLevel() == level) return;
    LogInfo("[ProgressSync] Cloud progress restored: level {}, {} bulbs", game.LastUnlockedLevel(), game.Coins());
    game.coinsChanged();
    progressRestored();
}

// What a player has is here before she is: so she enters in one step, which a kill can't halve.
Result<bool> ProgressSyncService::Fetch(Account next) {
    if (next.Id() == preferences.Text(playerKey)) co_return true;
    ApiResponse answer = co_await backend.CallAs(next, readCopy, question);
    std::optional<ProgressSnapshot> cloud;
    if (!HasFailed(answer)) cloud = Open(answer);
    if (!cloud) {
        LogWarning("[ProgressSync] That player's progress can't be had: {}", answer.errorText);
        co_return false;
    }
    Keep(next.Id(), ProgressOf(next.Id(), *cloud));
    preferences.Store();
    co_return true;
}

// What was played before anybody signed in is hers. Another player's progress isn't, but who has only just begun goes on
// from there.
ProgressSnapshot ProgressSyncService::ProgressOf(const std::string& next, const ProgressSnapshot& cloud) const {
    const ProgressSnapshot local = Local();
    bool isNobodys = !preferences.Has(playerKey), hasLedger = !cloud.bulbs.earned.empty();
    ProgressSnapshot hers = isNobodys ? local : ProgressSnapshot::fresh;
    if (auto kept = Kept(next)) hers.Merge(*kept, clock.Now());
    hers.Merge(cloud, clock.Now(), isNobodys || !hasLedger ? std::max(hers.coinCount, cloud.coinCount) : 0);
    bool hasJustBegun = cloud != ProgressSnapshot::nothing && hers.LooksLikeFreshInstall();
    return hasJustBegun ? local : hers;
}

std::optional<ProgressSnapshot> ProgressSyncService::Kept(const std::string& player) const {
    std::string text = preferences.Text(KeptKey(player));
    return text.empty() ? std::nullopt : ProgressSnapshot::Read(Json::parse(text, nullptr, false), values);
}

void ProgressSyncService::Keep(const std::string& player, const ProgressSnapshot& progress) {
    preferences.Set(KeptKey(player), Written(progress).dump());
}

// Whoever has signed in finds her own progress, and that of the player before her waits for him.
void ProgressSyncService::ChangePlayer() {
    const std::string before = preferences.Text(playerKey), player = backend.GetAccount().Id();
    if (backend.GetAccount().provider.empty() || player.empty() || player == before) return;
    const ProgressSnapshot local = Local(), hers = Kept(player).value_or(before.empty() ? local : ProgressSnapshot::fresh);
    if (!before.empty()) Keep(before, local);
    for (const std::string& key : {KeptKey(player), std::string(seenKey)}) preferences.Delete(key);
    preferences.Set(playerKey, player);
    preferences.Set(deviceKey, MakeId());        // to that account it's a new one
    Apply(hers);
}

Result<bool> ProgressSyncService::SyncAfterSignIn() {
    ChangePlayer();
    dirty = true;
    return Save();
}
