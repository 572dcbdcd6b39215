#include "game/core/Weekly.h"

#include "engine/base/Preferences.h"
#include "game/core/Dates.h"
#include "game/core/LanguageFeatures.h"
#include "services/Analytics.h"

using std::chrono::days;

static std::string OpenedKey(int index) { return fmt::format("weekly_level_opened_{}", index); }
std::string Weekly::CompletedKey(int index) { return fmt::format("weekly_level_completed_{}", index); }

// The days count from the first start in every language, also in those that don't offer these levels.
Weekly::Weekly(const Clock& clock, Preferences& preferences, const Strings& strings, Analytics& analytics)
    : clock(clock), preferences(preferences), strings(strings), analytics(analytics) {
    FirstGameOpen();
}

std::vector<int> Weekly::WeeklyPuzzles() const {
    std::vector<int> puzzles = {299, 306, 307, 308, 312, 318, 322, 323, 324, 332, 325, 330, 338, 54, 112,
                                232, 359, 76, 93, 153, 25, 22, 40, 377, 378, 381, 383, 384, 385, 388,
                                400, 402, 410, 399, 414, 415, 416, 435, 437, 420, 523, 572, 573, 574, 575};
    switch (strings.CurLang()) {
    case Language::EN:
    case Language::TR: break;
    case Language::CNS: puzzles.resize(30); break;
    case Language::HI: puzzles.resize(10); break;
    default: std::erase(puzzles, 523);      // a level for those two alone
    }
    return puzzles;
}

// A cloud copy of the progress can come without the date, or with one that can't be read. Then the days start anew.
WallTime Weekly::FirstGameOpen() const {
    const WallTime now = clock.Now();
    const std::string first = preferences.Text(firstOpenKey);
    auto stored = ReadDate(preferences, firstOpenKey, now);
    if (!stored) preferences.Set(firstOpenKey, WriteTicks(now));
    else if (preferences.Text(firstOpenKey) != first) preferences.Set(doubtedOpenKey, first);
    return RightFirstGameOpen().value_or(stored.value_or(now));
}

// While the clock is wrong for long, the days start anew. The first start counts again as soon as it can be, unless levels
// have been played since that it doesn't open yet: then the clock was wrong at that start.
std::optional<WallTime> Weekly::RightFirstGameOpen() const {
    auto first = ReadTicks(preferences.Text(doubtedOpenKey));
    if (!first || *first < Launch || *first > clock.Now()) return {};
    int day = std::chrono::floor<days>(clock.Now() - *first).count();
    for (int index = int(WeeklyPuzzles().size()) - 1; index > day; index--)
        if (GetLevelOpened(index)) return {};
    preferences.Set(firstOpenKey, WriteTicks(*first));
    preferences.Delete(doubtedOpenKey);
    return first;
}

int Weekly::GetCurrentWeek() const {
    int day = std::chrono::floor<days>(clock.Now() - FirstGameOpen()).count();
    return std::clamp(day, 0, int(WeeklyPuzzles().size()) - 1);
}

std::optional<WallTime::duration> Weekly::GetRemainingTime() const {
    int next = GetCurrentWeek() + 1;
    if (next == int(WeeklyPuzzles().size())) return {};
    return FirstGameOpen() + days(next) - clock.Now();
}

bool Weekly::HasUnplayedWeekly() const {
    if (!FeaturesOf(strings.CurLang()).weeklyLevels) return false;
    int index = 0, today = GetCurrentWeek();
    while (index <= today && GetLevelCompleted(index)) index++;
    return index <= today;
}

bool Weekly::GetLevelOpened(int index) const { return preferences.Int(OpenedKey(index)) == 1; }
void Weekly::SetLevelOpened(int index) { preferences.Set(OpenedKey(index), 1); }
bool Weekly::GetLevelCompleted(int index) const { return preferences.Int(CompletedKey(index)) == 1; }

void Weekly::OpenWeekly(int index) {
    levelWanted(WeeklyPuzzles()[size_t(index)], [this, index] {
        SetLevelOpened(index);
        currentLevel = index;
        analytics.LogEvent(fmt::format("weekly_started_{}", index + 1));
    });
}

void Weekly::ReloadCurrentWeekly() {
    if (IsThisWeeklyLevel()) levelWanted(GetPuzzleNo(), [] {});
}

bool Weekly::LevelPassed() {
    bool first = !GetLevelCompleted(currentLevel);
    preferences.Set(CompletedKey(currentLevel), 1);
    analytics.LogEvent(fmt::format("weekly_completed_{}", currentLevel + 1));
    levelCompleted();
    return first;
}

int Weekly::GetPuzzleNo() const {
    std::vector<int> puzzles = WeeklyPuzzles();
    return currentLevel >= 0 && currentLevel < int(puzzles.size()) ? puzzles[currentLevel] : -1;
}
