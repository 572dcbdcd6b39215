/*
 * Keeps the player's coins and progress in the preferences and moves the app between scenes.
 * OpenLevel sets currentLevel, an index into the level order, and CurrentLevelId turns it into the
 * id from which ShowLevel makes a scene name. LevelPassed and SkipLevel both go through Complete
 * and then unlock the next index, but currentLevel stays until OpenLevel or OpenRateLevel moves
 * it.
 */
#include "game/core/GameManager.h"

#include "game/core/App.h"

#include <algorithm>

GameManager::GameManager(App& app) : shownCoins(app.preferences.Int("coins", 50)), app(app) {
    app.weekly.levelWanted.Add([this](int id) { ShowLevel(id); });
}

int GameManager::Coins() const {
    return app.preferences.Int("coins", 50);
}

void GameManager::AddCoins(int coins) {
    app.preferences.Set("coins", Coins() + coins);
    coinsChanged(coins > 0);
}

bool GameManager::SpendCoins(int coins) {
    if (Coins() < coins) return false;
    AddCoins(-coins);
    return true;
}

int GameManager::CurrentLevelId() const {
    if (app.weekly.IsThisWeeklyLevel()) return app.weekly.GetPuzzleNo();
    const std::vector<int>& levels = app.order.Levels();
    // An index past the end shows the last entry: with 401 entries, 401 becomes 400.
    return levels[size_t(std::min(currentLevel, int(levels.size()) - 1))];
}

int GameManager::LastUnlockedLevel() const {
    return std::clamp(app.preferences.Int("lastUnlockedLevel", 1), 1, int(app.order.Levels().size()) - 1);
}

int GameManager::SafeReachedLevel() const {
    return app.preferences.Int("safe_reached_level", 1);
}

static std::string SkippedKey(int index) {
    return "skipped" + std::to_string(index);
}

bool GameManager::IsLevelSkipped(int index) const {
    return app.preferences.Int(SkippedKey(index)) == 1;
}

void GameManager::Unlock(int index) {
    // Progress only grows: with 7 stored, unlocking 5 neither writes nor signals.
    if (index <= app.preferences.Int("lastUnlockedLevel", 1)) return;
    app.preferences.Set("lastUnlockedLevel", index);
    levelUnlocked();
}

void GameManager::OpenLevel(int index) {
    // Must come before CurrentLevelId, which would otherwise return the weekly puzzle.
    app.weekly.Leave();
    currentLevel = std::max(index, 0);
    if (index < 1) {
        app.Show("StartScreen");
        return;
    }
    Unlock(index);
    ShowLevel(CurrentLevelId());
    levelStarted(index);
    // Past the end the last level is shown again, but it is neither timed nor logged as a start.
    if (index >= int(app.order.Levels().size())) return;
    // ReopenLevel doesn't touch this, so the duration logged by Complete includes failed tries.
    started = {index, app.clock.Seconds()};
    app.analytics.LogEvent(fmt::format("c_StartLevel_{:03}", index));
    app.analytics.LogEvent("c_start_level", {{"level", fmt::format("{:04}", index)}, {"bulb", int64_t(Coins())}});
}

// A level may have a scene of its own for a language.
void GameManager::ShowLevel(int id) {
    std::string scene = "Level" + std::to_string(id), variant = scene + "_" + CodeOf(app.strings.CurLang());
    // Only the language part is put in capitals: Level12_de becomes Level12_DE.
    std::ranges::transform(variant.begin() + long(scene.size()), variant.end(), variant.begin() + long(scene.size()), toupper);
    app.Show(app.scenes.Has(variant) ? variant : scene);
}

void GameManager::ReopenLevel() {
    ShowLevel(CurrentLevelId());
}

void GameManager::LevelPassed() {
    Complete();
    // Solving a level that was skipped earlier takes its mark away.
    app.preferences.Set(SkippedKey(currentLevel), 0);
    Unlock(currentLevel + 1);
    app.order.TryLockSource();
    app.Show("NextLevel");
}

void GameManager::SkipLevel() {
    levelSkipped(currentLevel);
    Complete();
    app.preferences.Set(SkippedKey(currentLevel), 1);
    Unlock(currentLevel + 1);
    app.order.TryLockSource();
    app.Show("NextLevel");
}

void GameManager::Complete() {
    static constexpr std::array milestones = {5, 10, 20, 50, 100, 150, 200, 250, 300, 350, 400};
    levelCompleted(currentLevel);
    if (std::ranges::count(milestones, currentLevel)) app.analytics.LogEvent(fmt::format("c_level_complete_{}", currentLevel));
    // Differs when currentLevel moved without OpenLevel, as in OpenRateLevel; then there is no
    // start time to measure from.
    if (started.first == currentLevel) {
        double seconds = std::nearbyint((app.clock.Seconds() - started.second) * 100) / 100;
        app.analytics.LogEvent("c_complete_level", {{"level", fmt::format("{:04}", currentLevel)}, {"duration", seconds}, {"bulb", int64_t(Coins())}});
    }
    // Only the level at the frontier moves it: with 8 stored, completing 5 changes nothing and
    // completing 8 stores 9.
    if (SafeReachedLevel() != currentLevel) return;
    app.preferences.Set("safe_reached_level", currentLevel + 1);
    reachedLevelIncreased(currentLevel + 1);
}

void GameManager::OpenSettingsPanel() {
    app.analytics.LogEvent("c_open_settings");
    app.Show("Settings");
}

void GameManager::OpenShopPanel() {
    app.analytics.LogEvent("c_shop_open");
    app.Show("Shop");
}

void GameManager::OpenRateLevel() {
    Unlock(++currentLevel);
    app.Show("LevelRate");
}

bool GameManager::Back() {
    const std::string& scene = app.Shown();
    // LevelRate counts as a level too, so from there the player returns to the level before the
    // one just unlocked. From level 1 the way back leads to index 0, the start screen.
    bool inLevel = scene.starts_with("Level") && scene != "Levels";
    if (scene == "StartScreen") return false;
    if (scene == "OtherGames") app.Show("Settings");
    else if (app.weekly.IsThisWeeklyLevel()) OpenLevel(0);
    else OpenLevel(inLevel ? currentLevel - 1 : currentLevel);
    return true;
}
