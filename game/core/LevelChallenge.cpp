/*
 * Runs the level challenge as a state machine whose state, dates and counts all lie in the
 * preferences, so it survives a restart. CheckState takes the steps that follow from time and
 * levels; accepting, refusing, claiming and going on after a failure are separate calls. Failed
 * and RewardEarned stay until SetReadyAfterFail or SetRewardClaimed is called.
 */
#include "game/core/LevelChallenge.h"

#include "engine/base/Preferences.h"
#include "game/core/Dates.h"
#include "game/core/GameValues.h"
#include "services/Analytics.h"

using enum LevelChallengeState;

LevelChallenge::LevelChallenge(const Clock& clock, Preferences& preferences, const GameValues& values, Analytics& analytics,
                               std::function<int()> reachedLevel, std::function<int()> totalLevelCount)
    : clock(clock), preferences(preferences), values(values), analytics(analytics), reachedLevel(std::move(reachedLevel)),
      totalLevelCount(std::move(totalLevelCount)) {}

LevelChallengeState LevelChallenge::State() const {
    int stored = preferences.Int(stateKey);
    // A number outside the enum counts as NotReady.
    return stored >= 0 && stored <= int(RewardClaimed) ? LevelChallengeState(stored) : NotReady;
}

void LevelChallenge::SetState(LevelChallengeState state) { preferences.Set(stateKey, int(state)); }
void LevelChallenge::SetNow(const char* key) { preferences.Set(key, WriteIso(clock.Now())); }

void LevelChallenge::CheckState() {
    switch (State()) {
    case NotReady:
        // With a start level of 7, the player must have reached 8.
        if (reachedLevel() > values.levelChallengeStartLevel && EnoughLevelsLeft()) SetState(Ready);
        break;
    case Ready:
        if (!EnoughLevelsLeft()) SetState(NotReady);
        break;
    case Rejected:
    case RewardClaimed:
        // This counts from rewardTimeKey, not from the refusal. A refused challenge can thus be
        // Ready at the next check, while IsReady2ShowStartPopup keeps the popup back.
        if (GetCooldownRemainingTime().count() == 0 && EnoughLevelsLeft()) SetState(Ready);
        break;
    case Active:
        // Time is looked at first: if it ran out before this call, the challenge fails even with
        // enough levels done.
        if (GetRemainingTime().count() == 0) {
            SetState(Failed);
        } else if (GetFinishedLevelCount() >= values.levelChallengeLevelCnt) {
            SetState(RewardEarned);
            analytics.LogEvent("c_level_challenge_completed");
        }
        break;
    default: break;
    }
}

bool LevelChallenge::EnoughLevelsLeft() const {
    // With 400 levels and a challenge of 30, 369 is the last reached level that suffices.
    return reachedLevel() + values.levelChallengeLevelCnt < totalLevelCount();
}

// Two refusals in a row are an answer. After one, it may be asked again when some time has passed.
bool LevelChallenge::IsReady2ShowStartPopup() const {
    bool justRefused = Left(rejectTimeKey, values.levelChallengeCooldown).count() > 0;
    return State() == Ready && preferences.Int(rejectCountKey) <= 1 && !justRefused;
}

void LevelChallenge::AcceptChallenge() {
    // GetFinishedLevelCount counts from here: accepted at 40 and now at 52 makes 12. Level and
    // time are stored before the state turns Active, so listeners find them complete.
    preferences.Set(startLevelKey, reachedLevel());
    SetNow(startTimeKey);
    preferences.Set(rejectCountKey, 0);
    SetState(Active);
    challengeStarted();
    analytics.LogEvent("c_level_challenge_start");
    analytics.LogEvent("c_level_challenge_started", {{"level", fmt::format("{:03}", reachedLevel())}});
}

void LevelChallenge::RejectChallenge() {
    SetNow(rejectTimeKey);
    preferences.Set(rejectCountKey, preferences.Int(rejectCountKey) + 1);
    SetState(Rejected);
}

bool LevelChallenge::SetRewardClaimed() {
    // Lets a reward be claimed once; the state changes before the signal, so a second call from a
    // listener gets false.
    if (State() != RewardEarned) return false;
    SetState(RewardClaimed);
    SetNow(rewardTimeKey);
    challengeRewarded();
    return true;
}

void LevelChallenge::SetReadyAfterFail() {
    SetState(Ready);
    // Ready itself doesn't wait for this, but if the player refuses next, Rejected does.
    SetNow(rewardTimeKey);
    challengeReadyAfterFail();
}

WallTime::duration LevelChallenge::GetRemainingTime() const {
    return Left(startTimeKey, values.levelChallengeDuration);
}

WallTime::duration LevelChallenge::GetCooldownRemainingTime() const {
    return Left(rewardTimeKey, values.levelChallengeCooldown);
}

// Another language can have fewer levels.
int LevelChallenge::GetFinishedLevelCount() const {
    return std::max(reachedLevel() - preferences.Int(startLevelKey), 0);
}

// What is left of the minutes since that date.
WallTime::duration LevelChallenge::Left(const char* since, int minutes) const {
    auto start = ReadDate(preferences, since, clock.Now());
    WallTime::duration all = std::chrono::minutes(minutes), none{};
    // Of 120 minutes begun 45 minutes ago, 75 are left; after 150 it is zero, not negative. A
    // missing date also gives zero, which means time over for a challenge and no wait for a
    // cooldown.
    return start ? std::max(*start + all - clock.Now(), none) : none;
}
