#include "game/services/AchievementManager.h"

#include "game/core/App.h"
#include "game/core/Dates.h"

static constexpr const char *alone = "ach_hintless_count", *streak = "ach_daily_streak", *lastClaim = "ach_daily_last_claim",
                            *wins = "ach_challenge_wins", *hints = "ach_lifetime_hints", *bulbs = "ach_lifetime_coins";

enum class AchievementManager::Count { Levels, LevelsAlone, GiftDays, DailyLevels, Challenges, Hints, Bulbs };

struct Achievement {
    const char* name;
    AchievementManager::Count count;
    int needed = 0;                              // none: the platform knows how many steps it takes
};
using enum AchievementManager::Count;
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

AchievementManager::AchievementManager(App& app) : app(app), lastBulbs(app.game.Coins()) {
    if (!app.preferences.Has(bulbs)) app.preferences.Set(bulbs, lastBulbs);
    app.game.levelStarted.Add([this](int) { helped = false; });
    app.game.levelSkipped.Add([this](int) { helped = true; });
    app.game.levelCompleted.Add([this](int level) { LevelCompleted(level); });
    app.game.hintOpened.Add([this] { HintUsed(); });
    app.game.coinsChanged.Add([this] { BulbsChanged(); });
    app.gifts.dailyClaimed.Add([this] { GiftClaimed(); });
    app.weekly.levelCompleted.Add([this] { Report(DailyLevels, DailyLevelsSolved()); });
    app.challenge.challengeRewarded.Add([this] { Report(Challenges, Add(wins, 1)); });
    app.sdk.remote.fetched.Add([this, first = true](bool) mutable { if (std::exchange(first, false)) SignIn(); });
}

void AchievementManager::SignIn() {
    if (!app.values.achievementSystemActive) return app.stats.SignInFinished(false);
    app.gameServices.SignIn([this](bool well) {
        app.stats.SignInFinished(well);
        if (well) ReportAll();
    });
}

void AchievementManager::Report(Count count, int reached) {
    if (!app.gameServices.IsSignedIn() || reached < 1) return;
    for (auto& [name, counted, needed] : achievements) {
        if (counted != count) continue;
        if (!needed) app.gameServices.SetSteps(name, reached);
        else if (reached >= needed) app.gameServices.Unlock(name);
    }
}

void AchievementManager::ReportAll() {
    Report(Levels, app.game.SafeReachedLevel() - 1);
    Report(DailyLevels, DailyLevelsSolved());
    for (auto& [count, key] : {std::pair(Hints, hints), {Bulbs, bulbs}, {Challenges, wins}, {LevelsAlone, alone}, {GiftDays, streak}})
        Report(count, app.preferences.Int(key));
    app.stats.ProgressUpdate(app.game.LastUnlockedLevel());
}

int AchievementManager::Add(const std::string& key, int more) {
    int sum = app.preferences.Int(key) + more;
    app.preferences.Set(key, sum);
    return sum;
}

void AchievementManager::LevelCompleted(int level) {
    Report(Levels, level);
    if (!std::exchange(helped, false)) Report(LevelsAlone, Add(alone, 1));
}

// Once for each level.
void AchievementManager::HintUsed() {
    helped = true;
    int level = app.weekly.IsThisWeeklyLevel() ? app.weekly.GetPuzzleNo() : app.game.CurrentLevel();
    std::string counted = fmt::format("ach_hint_counted_{}", level);
    if (app.preferences.Int(counted) == 1) return;
    app.preferences.Set(counted, 1);
    Report(Hints, Add(hints, 1));
}

// What is spent stays counted.
void AchievementManager::BulbsChanged() {
    int now = app.game.Coins(), gained = now - std::exchange(lastBulbs, now);
    if (gained > 0) Report(Bulbs, Add(bulbs, gained));
}

void AchievementManager::GiftClaimed() {
    std::string today = WriteDay(app.clock.Now());
    auto last = ReadDay(app.preferences.Text(lastClaim));
    int daysSince = last ? (*ReadDay(today) - *last).count() : 2;
    int days = daysSince > 1 ? 1 : std::max(app.preferences.Int(streak) + (daysSince == 1), 1);
    app.preferences.Set(lastClaim, today);
    app.preferences.Set(streak, days);
    Report(GiftDays, days);
}

int AchievementManager::DailyLevelsSolved() const {
    int days = int(app.weekly.WeeklyPuzzles().size()), solved = 0;
    for (int day = 0; day < days; day++) solved += app.weekly.GetLevelCompleted(day);
    return solved;
}
