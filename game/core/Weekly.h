#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Signal.h"

#include <optional>

class Analytics;
class Preferences;
class Strings;

// The "weekly" levels beside the main sequence: one more opens every 24 hours after the first start.
// Each is known by its index in the list, that is by its day.
class Weekly {
public:
    static constexpr int reward = 20;                 // bulbs for the first pass of each

    // As it is stored, and travels to the player's other devices.
    static constexpr const char* firstOpenKey = "weekly_first_game_open";
    static std::string CompletedKey(int index);

    Weekly(const Clock&, Preferences&, const Strings&, Analytics&);

    std::vector<int> WeeklyPuzzles() const;           // the current language's level ids
    int GetCurrentWeek() const;                       // today's level
    std::optional<WallTime::duration> GetRemainingTime() const;     // until the next one opens, if there is one
    bool HasUnplayedWeekly() const;

    bool GetLevelOpened(int index) const;
    void SetLevelOpened(int index);                   // a missed day's level can be played now
    bool GetLevelCompleted(int index) const;

    void OpenWeekly(int index);
    void ReloadCurrentWeekly();
    Signal<int, Action> levelWanted;                  // show the scene of the level with this id; then, if it can be had
    bool LevelPassed();                               // true: for the first time, so the reward is due at once
    Signal<> levelCompleted;
    void Leave() { currentLevel = -1; }               // another screen than a weekly level's opens

    // Also on the success screen after it.
    bool IsThisWeeklyLevel() const { return GetPuzzleNo() >= 0; }
    int GetPuzzleNo() const;                          // the id of the level being played, or -1
    int GetDay() const { return currentLevel + 1; }   // its number for the player

private:
    static constexpr const char* doubtedOpenKey = "weekly_first_game_open_before";

    WallTime FirstGameOpen() const;
    std::optional<WallTime> RightFirstGameOpen() const;

    const Clock& clock;
    Preferences& preferences;
    const Strings& strings;
    Analytics& analytics;
    int currentLevel = -1;
};
