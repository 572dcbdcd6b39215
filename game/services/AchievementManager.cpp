/*
 * Turns the game's signals into counts and passes these on to the platform's achievements. Each
 * handler brings its count up to date and calls Report, which looks it up in the table below and
 * does nothing while the player isn't signed in. Solved levels and daily levels can be read from
 * the game again, and the other counts are kept in the preferences, so ReportAll can send
 * everything once the sign-in succeeds. That sign-in is asked for in ValuesCame.
 */
#include "game/services/AchievementManager.h"

#include "engine/base/Preferences.h"
#include "game/GameManager.h"
#include "game/core/Dates.h"
#include "game/core/GameValues.h"
#include "game/core/Gifts.h"
#include "game/core/LevelChallenge.h"
#include "game/core/Weekly.h"
#include "game/services/PlayGamesStats.h"

// The keys under which counts outlive the session; a changed key would leave the old count behind.
static constexpr const char *alone = "ach_hintless_count", *streak = "ach_daily_streak", *lastClaim = "ach_daily_last_claim",
                            *wins = "ach_challenge_wins", *hints = "ach_lifetime_hints", *bulbs = "ach_lifetime_coins";

enum class AchievementManager::Count { Levels, LevelsAlone, GiftDays, DailyLevels, Challenges, Hints, Bulbs };

struct Achievement {
    const char* name;
    AchievementManager::Count count;
    int needed = 0;                              // none: the platform knows how many steps it takes
};
using enum AchievementManager::Count;
// Report goes through all rows of a count, so one number can serve several: 20 levels unlock the
// first four, and the first challenge won unlocks BeatTheClock and sends one step for
// ChallengeAddict.
static constexpr Achievement achievements[] = {
    {"FirstStep", Levels, 1},
    {"PureMind", Levels, 10},
    {"PickingUpSpeed", Levels, 15},
    {"QuestionMark", Levels, 20},
    {"FastThinker", Levels, 30},
    {"Faster", Levels, 40},
    {"HalfwayThere", Levels, 50},
    {"GeniusLimit", Levels, 100},
    {"TrueGenius", Levels, 600},
    {"ThinkingMachine", LevelsAlone, 5},
    {"LoyalPlayer", GiftDays, 3},
    {"DailyDose", DailyLevels, 5},
    {"ReadyForTakeoff", DailyLevels, 10},
    {"SkysTheLimit", DailyLevels, 20},
    {"OnFire", DailyLevels, 30},
    {"BeatTheClock", Challenges, 1},
    {"ChallengeAddict", Challenges},
    {"HintPlease", Hints},
    {"HelpingHand", Hints},
    {"HintAddict", Hints},
    {"FillingTheWallet", Bulbs},
    {"CoinCollector", Bulbs},
    {"TreasureHunter", Bulbs},
};

AchievementManager::AchievementManager(const Clock& clock, Preferences& preferences, const GameValues& values, GameManager& game, Gifts& gifts,
                                       Weekly& weekly, LevelChallenge& challenge, GameServices& gameServices, PlayGamesStats& stats)
    : clock(clock), preferences(preferences), values(values), game(game), weekly(weekly), gameServices(gameServices), stats(stats),
      lastBulbs(game.Coins()) {
    // Where no count is stored yet, the bulbs already held are taken as gained: a player with 120
    // begins at 120, not at zero.
    if (!preferences.Has(bulbs)) preferences.Set(bulbs, lastBulbs);
    game.levelStarted.Add([this](int) { helped = false; });
    game.levelSkipped.Add([this](int) { helped = true; });
    game.levelCompleted.Add([this](int level) { LevelCompleted(level); });
    game.hintOpened.Add([this] { HintUsed(); });
    game.coinsChanged.Add([this] { BulbsChanged(); });
    gifts.dailyClaimed.Add([this] { GiftClaimed(); });
    // Daily levels are recounted from the puzzles each time, so unlike the challenges below they
    // need no stored sum.
    weekly.levelCompleted.Add([this] { Report(DailyLevels, DailyLevelsSolved()); });
    challenge.challengeRewarded.Add([this] { Report(Challenges, Add(wins, 1)); });
}

void AchievementManager::ValuesCame() {
    // Only the first call acts. Values that come again neither ask for a second sign-in nor take
    // the first one back.
    if (std::exchange(hasAsked, true)) return;
    if (!values.achievementSystemActive) return stats.SignInFinished(false);
    gameServices.SignIn([this](bool well) {
        stats.SignInFinished(well);
        if (well) ReportAll();
    });
}

void AchievementManager::Report(Count count, int reached) {
    if (!gameServices.IsSignedIn() || reached < 1) return;
    for (auto& [name, counted, needed] : achievements) {
        if (counted != count) continue;
        if (!needed) gameServices.SetSteps(name, reached);
        else if (reached >= needed) gameServices.Unlock(name);
    }
}

void AchievementManager::ReportAll() {
    // The level reached isn't counted as solved: with 21 reached, 20 is reported, the same number
    // that LevelCompleted passes for level 20.
    Report(Levels, game.SafeReachedLevel() - 1);
    Report(DailyLevels, DailyLevelsSolved());
    for (auto& [count, key] : {std::pair(Hints, hints), {Bulbs, bulbs}, {Challenges, wins}, {LevelsAlone, alone}, {GiftDays, streak}})
        Report(count, preferences.Int(key));
    stats.ProgressUpdate(game.LastUnlockedLevel());
}

int AchievementManager::Add(const std::string& key, int more) {
    int sum = preferences.Int(key) + more;
    preferences.Set(key, sum);
    return sum;
}

void AchievementManager::LevelCompleted(int level) {
    Report(Levels, level);
    // Reading the mark also clears it. A hint or a skip since the level started keeps this level
    // out of the count.
    if (!std::exchange(helped, false)) Report(LevelsAlone, Add(alone, 1));
}

// Once for each level.
void AchievementManager::HintUsed() {
    // This comes before the early return, because another hint in a level that was counted long
    // ago must still spoil the hintless count.
    helped = true;
    int level = weekly.IsThisWeeklyLevel() ? weekly.GetPuzzleNo() : game.CurrentLevel();
    std::string counted = fmt::format("ach_hint_counted_{}", level);
    if (preferences.Int(counted) == 1) return;
    preferences.Set(counted, 1);
    Report(Hints, Add(hints, 1));
}

// What is spent stays counted.
void AchievementManager::BulbsChanged() {
    // lastBulbs follows losses too: from 100 to 70 nothing is added, and from 70 back to 90 the
    // gain is 20.
    int now = game.Coins(), gained = now - std::exchange(lastBulbs, now);
    if (gained > 0) Report(Bulbs, Add(bulbs, gained));
}

void AchievementManager::GiftClaimed() {
    std::string today = WriteDay(clock.Now());
    auto last = ReadDate(preferences, lastClaim, clock.Now(), std::chrono::days(1));     // it may be tomorrow where she lives
    // Without a readable last day it is taken as 2, which begins a new streak.
    int daysSince = last ? std::chrono::round<std::chrono::days>(*ReadDay(today) - *last).count() : 2;
    // With a streak of 4, a claim on the day after the last one makes 5, another on the same day
    // leaves 4, and one two days later starts again at 1. The max lifts a streak of zero to 1.
    int days = daysSince > 1 ? 1 : std::max(preferences.Int(streak) + (daysSince == 1), 1);
    preferences.Set(lastClaim, today);
    preferences.Set(streak, days);
    Report(GiftDays, days);
}

int AchievementManager::DailyLevelsSolved() const {
    int days = int(weekly.WeeklyPuzzles().size()), solved = 0;
    for (int day = 0; day < days; day++) solved += weekly.GetLevelCompleted(day);
    return solved;
}
