/*
 * Carries a player's progress between the preferences, a JSON document and other devices, and
 * merges two states of it into one. Bulbs are merged through a ledger rather than as a balance:
 * amounts earned and spent stand under the key of a device or a gift and only ever grow, so the
 * larger of two is the later. Settle brings the ledger in line with coinCount. CaptureLocal does
 * this each time, Read only if the document has earned entries, and Merge then works the balance
 * out from the ledger.
 */
#include "game/services/ProgressSnapshot.h"

#include "engine/base/Log.h"
#include "game/core/Dates.h"
#include "game/core/GameValues.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Weekly.h"

#include <numeric>

using Json = ProgressSnapshot::Json;

static constexpr int schemaVersion = 1, most = 1'000'000'000;
static constexpr const char *start = "start", *ledgerKey = "progress_bulbs", *deviceKey = "progress_device";
static constexpr const char *cashLinkPaid = "korvo.cashLink.freecash.rewardGranted";
static constexpr const char* visits[] = {"facebook", "instagram", "twitter", "tiktok", "share"};

const ProgressSnapshot ProgressSnapshot::nothing = {.coinCount = 0};
const ProgressSnapshot ProgressSnapshot::fresh = {.bulbs = {.earned = {{start, Stored::coins.first}}, .spent = {}}};

static std::string ClaimedKey(const std::string& visit) { return visit + "Claimed"; }
static bool IsOfChallenge(const std::string& key) { return key.starts_with("level_challenge_"); }

// Capturing, applying, writing and reading all go through this list and the next one. A key that
// stands in neither doesn't travel with these states.
static const std::vector<std::string> gameplayInts = [] {
    std::vector<std::string> keys = {LevelChallenge::stateKey, LevelChallenge::startLevelKey, LevelChallenge::rejectCountKey, cashLinkPaid};
    for (int day = 0; day < 128; day++) keys.push_back(Weekly::CompletedKey(day));
    return keys;
}();
static const std::vector<std::string> gameplayStrings = {Weekly::firstOpenKey, LevelChallenge::startTimeKey,
                                                         LevelChallenge::rewardTimeKey, LevelChallenge::rejectTimeKey};

int64_t BulbLedger::Balance() const {
    auto sum = [](auto& entries) {
        return std::accumulate(entries.begin(), entries.end(), int64_t(0), [](int64_t sum, auto& entry) { return sum + entry.second; });
    };
    return sum(earned) - sum(spent);
}

// Books the difference between the ledger and the real balance. If the ledger says 100 and she has
// 130, 30 are added to earned; if she then has 90, 40 are added to spent. Neither side is ever
// lowered, because Merge would bring the larger amount back.
void BulbLedger::Book(const std::string& device, int64_t balance) {
    int64_t change = balance - Balance();
    if (change != 0) (change > 0 ? earned : spent)[device] += std::abs(change);
}

static void TakeLarger(auto& mine, const auto& theirs) {
    for (auto& [key, value] : theirs) mine[key] = std::max(mine[key], value);
}

// As long as each device books under its own key, gains on two devices add up while a gift with a
// shared key counts once. Merging the same copy again changes nothing.
void BulbLedger::Merge(const BulbLedger& other) {
    TakeLarger(earned, other.earned);
    TakeLarger(spent, other.spent);
}

// What a gift has paid that a player gets once, whatever the number of her devices.
static int PaidOnce(const std::string& key, const GameValues& values) {
    // Zero means that the key pays nothing, and Settle passes over it. The general ending is
    // tested last, so that a more exact match keeps its own amount.
    if (key.starts_with("weekly_level_completed_")) return Weekly::reward;
    if (key == Stored::shareClaimed.key) return 25;
    if (key == cashLinkPaid) return values.cashLink->linkReward;
    return key.ends_with("Claimed") ? values.socialMediaRewardAmount : 0;
}

// Writes into the ledger what has happened since it was written last.
void ProgressSnapshot::Settle(const std::string& device, const GameValues& values) {
    // Gifts get their entries before Book puts the rest under the device. The other way round a
    // gift would be hidden in each device's sum and count twice after a merge. With a start of 10,
    // a gift of 25 and 60 bulbs in hand, the device is left with 25. An entry that exists keeps
    // its amount, even if the operator has changed the reward since.
    bulbs.earned.try_emplace(start, Stored::coins.first);
    for (auto& [key, value] : ints)
        if (int paid = PaidOnce(key, values)) bulbs.earned.try_emplace(key, paid);
    auto state = ints.find(LevelChallenge::stateKey);
    // The start time is part of the key, so each challenge is paid once and the next one gets an
    // entry of its own.
    if (state != ints.end() && state->second == int(LevelChallengeState::RewardClaimed))
        bulbs.earned.try_emplace("level_challenge " + strings[LevelChallenge::startTimeKey], values.levelChallengeReward);
    bulbs.Book(device, coinCount);
}

// Numbers from outside can be anything.
static int Number(const Json& object, const std::string& key, int least) {
    auto found = object.find(key);
    // Limited while still a double, because converting one that doesn't fit into an int is
    // undefined. With a least of 0, 1e12 becomes 1,000,000,000, and -5, a text or a missing entry
    // becomes 0.
    return found != object.end() && found->is_number() ? int(std::clamp(found->get<double>(), double(least), double(most))) : least;
}

static const Json& Member(const Json& object, const char* key) {
    // It is static because a reference to it is returned, which callers go on using.
    static const Json none = Json::object();
    auto found = object.find(key);
    return found != object.end() && found->is_object() ? *found : none;
}

static BulbLedger ReadLedger(const Json& document) {
    auto read = [](const Json& side) {
        std::map<std::string, int64_t> entries;
        for (auto& entry : side.items()) entries[entry.key()] = Number(side, entry.key(), 0);
        return entries;
    };
    return {read(Member(document, "earned")), read(Member(document, "spent"))};
}

ProgressSnapshot ProgressSnapshot::CaptureLocal(const Preferences& preferences, const GameValues& values) {
    ProgressSnapshot local;
    local.coinCount = std::max(Stored::coins.In(preferences), 0);
    local.lastUnlockedLevel = std::max(Stored::lastUnlockedLevel.In(preferences), 1);
    local.reachedLevel = std::max(Stored::reachedLevel.In(preferences), 1);
    auto copy = [&](const std::string& key) { if (preferences.Has(key)) local.ints[key] = preferences.Int(key); };
    for (const char* visit : visits) copy(ClaimedKey(visit));
    for (const std::string& key : gameplayInts) copy(key);
    for (const std::string& key : gameplayStrings)
        if (preferences.Has(key)) local.strings[key] = preferences.Text(key);
    // Text that can't be parsed gives a discarded value instead of an exception, and so an empty
    // ledger. Settle then builds one from the start, the gifts and the present balance.
    local.bulbs = ReadLedger(Json::parse(preferences.Text(ledgerKey), nullptr, false));
    local.Settle(preferences.Text(deviceKey), values);
    return local;
}

// Keys that the snapshot lacks are deleted, so that nothing of the earlier state is left among the
// new one.
void ProgressSnapshot::ApplyToLocal(Preferences& preferences) const {
    Stored::coins.Set(preferences, coinCount);
    Stored::lastUnlockedLevel.Set(preferences, lastUnlockedLevel);
    Stored::reachedLevel.Set(preferences, reachedLevel);
    auto apply = [&](auto& values, const std::string& key) {
        auto found = values.find(key);
        found == values.end() ? preferences.Delete(key) : preferences.Set(key, found->second);
    };
    for (const char* visit : visits) apply(ints, ClaimedKey(visit));
    for (const std::string& key : gameplayInts) apply(ints, key);
    for (const std::string& key : gameplayStrings) apply(strings, key);
    preferences.Set(ledgerKey, Json{{"earned", bulbs.earned}, {"spent", bulbs.spent}}.dump());
}

// None also for one of a device whose clock is wrong. Between two that are right it can be some minutes ahead.
static std::optional<WallTime> DateIn(const ProgressSnapshot& copy, const std::string& key, WallTime now) {
    auto found = copy.strings.find(key);
    if (found == copy.strings.end()) return {};
    auto date = key == Weekly::firstOpenKey ? ReadTicks(found->second) : ReadIso(found->second);
    return date && CanBe(*date, now, std::chrono::days(1)) ? date : std::nullopt;
}

// The challenge that began last, as far as it has come.
static auto ChallengeOf(const ProgressSnapshot& copy, WallTime now) {
    auto state = copy.ints.find(LevelChallenge::stateKey);
    return std::pair(DateIn(copy, LevelChallenge::startTimeKey, now), state == copy.ints.end() ? 0 : state->second);
}

void ProgressSnapshot::Merge(const ProgressSnapshot& other, WallTime now, int leastCoins) {
    lastUnlockedLevel = std::max(lastUnlockedLevel, other.lastUnlockedLevel);
    reachedLevel = std::max(reachedLevel, other.reachedLevel);

    bulbs.Merge(other.bulbs);
    // Two devices can spend the same bulbs: 100 at the start and 80 spent on each leave -60. What
    // is missing up to leastCoins is added to the start, here 60 if that is 0, so the ledger and
    // coinCount still agree.
    bulbs.earned[start] += std::max<int64_t>(leastCoins - bulbs.Balance(), 0);
    coinCount = int(std::min<int64_t>(bulbs.Balance(), most));

    auto theirs = DateIn(other, Weekly::firstOpenKey, now), mine = DateIn(*this, Weekly::firstOpenKey, now);
    // The earlier first opening wins, and an own date that is missing or impossible gives way too.
    // DateIn has found the key in the other copy, so at() can't throw here.
    if (theirs && (!mine || *theirs < *mine)) strings[Weekly::firstOpenKey] = other.strings.at(Weekly::firstOpenKey);

    // Pairs compare the date first, and no date is less than any date. With equal dates the higher
    // state wins, and a full tie keeps ours. This is settled before either merge, because the
    // first one may already change the state it depends on.
    bool isTheirChallenge = ChallengeOf(other, now) > ChallengeOf(*this, now);
    auto merge = [&](auto& into, auto& from) {
        // The entries of a challenge belong together, so ours all go before theirs come in.
        // Otherwise a new start time could stand beside an old reject count. Of the other keys
        // only those we lack are added.
        if (isTheirChallenge) std::erase_if(into, [](auto& entry) { return IsOfChallenge(entry.first); });
        for (auto& [key, value] : from)
            if (!IsOfChallenge(key) || isTheirChallenge) into.try_emplace(key, value);
    };
    merge(ints, other.ints);
    merge(strings, other.strings);
}

bool ProgressSnapshot::LooksLikeFreshInstall() const {
    bool claimed = std::ranges::any_of(visits, [this](const char* visit) { return ints.contains(ClaimedKey(visit)); });
    return lastUnlockedLevel <= 1 && reachedLevel <= 1 && coinCount == fresh.coinCount && !claimed;
}

// Keeps the local ledger and books into it what the cloud balance has gained or lost since
// seenCoins. With 120 here, 150 in the cloud and 100 seen, the target is 170, so a settled local
// ledger gets 50 earned under "cloud". Equal balances or a copy that looks unplayed book nothing,
// and coinCount itself stays as it is.
void ProgressSnapshot::TakeLedger(const ProgressSnapshot& local, int seenCoins) {
    bulbs = local.bulbs;
    bool isNews = coinCount != local.coinCount && !LooksLikeFreshInstall();
    if (isNews) bulbs.Book("cloud", local.coinCount + coinCount - seenCoins);
}

Json ProgressSnapshot::Write(WallTime now, const std::string& language) const {
    Json rewards = Json::object(), days = Json::object();
    // Only the presence of the key is written, as true or false. Read turns a true back into 1 and
    // leaves the key out otherwise.
    for (const char* visit : visits) rewards[visit] = ints.contains(ClaimedKey(visit));
    for (const std::string& key : gameplayInts)
        if (auto found = ints.find(key); found != ints.end()) days[key] = found->second;
    return {{"schemaVersion", schemaVersion}, {"savedAtUtc", WriteUtc(now)}, {"coinCount", coinCount},
            {"lastUnlockedLevel", lastUnlockedLevel}, {"reachedLevel", reachedLevel}, {"langAtCapture", language},
            {"socialRewards", rewards}, {"gameplayState", {{"ints", days}, {"strings", strings}}},
            {"bulbs", {{"earned", bulbs.earned}, {"spent", bulbs.spent}}}};
}

std::optional<ProgressSnapshot> ProgressSnapshot::Read(const Json& document, const GameValues& values) {
    // A missing version counts as the present one. Anything that isn't an object is given a
    // version too high and so takes the same way out as a newer document. The empty result differs
    // from the nothing returned below, which stands for a copy without progress.
    int version = document.is_object() ? Number(document, "schemaVersion", schemaVersion) : schemaVersion + 1;
    if (version > schemaVersion) {
        LogWarning("[ProgressSync] The cloud copy is a newer game's, or damaged. It stays as it is.");
        return {};
    }
    ProgressSnapshot copy = nothing;
    // CaptureLocal never goes below 1, so 0 can stand for a level that is missing or unusable.
    copy.reachedLevel = Number(document, "reachedLevel", 0);
    if (copy.reachedLevel == 0) {
        LogWarning("[ProgressSync] The cloud copy tells of no level. It is ignored.");
        return nothing;
    }
    copy.coinCount = Number(document, "coinCount", 0);
    copy.lastUnlockedLevel = Number(document, "lastUnlockedLevel", 1);
    for (const char* visit : visits)
        if (Member(document, "socialRewards").value(visit, Json()) == true) copy.ints[ClaimedKey(visit)] = 1;
    const Json &state = Member(document, "gameplayState"), &ints = Member(state, "ints"), &strings = Member(state, "strings");
    for (const std::string& key : gameplayInts)
        if (ints.contains(key)) copy.ints[key] = Number(ints, key, 0);
    for (const std::string& key : gameplayStrings) {
        std::string text = strings.value(key, Json()).is_string() ? strings[key].get<std::string>() : "";
        // A date that can't be read is left out, so that Merge treats it like one that was never
        // set.
        if (key == Weekly::firstOpenKey ? ReadTicks(text) : ReadIso(text)) copy.strings[key] = text;
    }
    copy.bulbs = ReadLedger(Member(document, "bulbs"));
    // If coinCount was raised from 100 to 150 while the ledger still says 100, Settle books the 50
    // as earned under "cloud". A ledger without earned entries is left alone, since Settle would
    // give it a start.
    if (!copy.bulbs.earned.empty()) copy.Settle("cloud", values);            // somebody may have corrected it
    return copy;
}
