#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

class Analytics;
class Preferences;
struct GameValues;

// Stored by number.
enum class LevelChallengeState { NotReady, Ready, Rejected, Active, Failed, RewardEarned, RewardClaimed };

// "Unlock 30 more levels within two hours." The time runs on while the game is closed.
class LevelChallenge {
public:
    // As it is stored, and travels to the player's other devices.
    static constexpr const char *stateKey = "level_challenge_state", *startLevelKey = "level_challenge_startlevel",
                                *startTimeKey = "level_challenge_starttime", *rewardTimeKey = "level_challenge_rewardtime",
                                *rejectCountKey = "level_challenge_rejectcnt", *rejectTimeKey = "level_challenge_rejecttime";

    LevelChallenge(const Clock& clock, Preferences& preferences, const GameValues& values, Analytics& analytics,
                   std::function<int()> reachedLevel, std::function<int()> totalLevelCount);

    LevelChallengeState State() const;
    void CheckState();                      // takes the steps that time and levels decide: ask before reading the state,
                                            // and when a level was unlocked, so that one done in time isn't lost
    bool IsReady2ShowStartPopup() const;    // whether to offer it unasked

    void AcceptChallenge();
    void RejectChallenge();                 // the offer was closed; closing the view of a running challenge is no refusal
    bool SetRewardClaimed();                // false: there is no reward, or it was claimed before
    void SetReadyAfterFail();
    Signal<> challengeStarted, challengeRewarded, challengeReadyAfterFail;

    WallTime::duration GetRemainingTime() const;             // of the running challenge
    WallTime::duration GetCooldownRemainingTime() const;     // until the next one is offered
    int GetFinishedLevelCount() const;

private:
    bool EnoughLevelsLeft() const;          // for a whole challenge
    void SetState(LevelChallengeState state);
    void SetNow(const char* key);
    WallTime::duration Left(const char* since, int minutes) const;

    const Clock& clock;
    Preferences& preferences;
    const GameValues& values;
    Analytics& analytics;
    std::function<int()> reachedLevel, totalLevelCount;
};
