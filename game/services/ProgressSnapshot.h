#pragma once
#include "engine/base/Clock.h"
#include "game/core/Stored.h"
#include "game/core/Stored.h"

#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>

struct GameValues;

// Where bulbs came from and where they were spent: on which device, or for which gift that comes only once. Every number
// only grows, so copies are merged by taking the larger ones, in any order and as often as one likes.
struct BulbLedger {
    std::map<std::string, int64_t> earned, spent;

    int64_t Balance() const;
    void Book(const std::string& device, int64_t balance);       // what has changed since the last entry
    void Merge(const BulbLedger& other);
    bool operator==(const BulbLedger&) const = default;
};

// What a player has earned and passed, as this device keeps it or as it lies in the cloud.
struct ProgressSnapshot {
    using Json = nlohmann::ordered_json;

    int coinCount = Stored::coins.first, lastUnlockedLevel = Stored::lastUnlockedLevel.first, reachedLevel = Stored::reachedLevel.first;
    std::map<std::string, int> ints = {};        // by their preference keys: rewards claimed, daily levels passed ...
    std::map<std::string, std::string> strings = {};
    BulbLedger bulbs = {};

    static const ProgressSnapshot nothing;       // what an account has that was never played with
    static const ProgressSnapshot fresh;         // what a player begins with
    bool LooksLikeFreshInstall() const;

    static ProgressSnapshot CaptureLocal(const Preferences& preferences, const GameValues& values);
    void ApplyToLocal(Preferences& preferences) const;

    // An older game's copy has no ledger. New are only the bulbs that it has gained or lost since it was seen last.
    void TakeLedger(const ProgressSnapshot& local, int seenCoins);

    // Nothing that either copy has is lost. Bulbs that were spent on both are gone only once there are none left, or
    // as few as the caller allows.
    void Merge(const ProgressSnapshot& other, WallTime now, int leastCoins = 0);

    Json Write(WallTime now, const std::string& language) const;
    static std::optional<ProgressSnapshot> Read(const Json& document, const GameValues& values);   // none: not for this game to touch

    bool operator==(const ProgressSnapshot&) const = default;

private:
    void Settle(const std::string& device, const GameValues& values);
};
