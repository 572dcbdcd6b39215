#pragma once
#include "engine/base/Signal.h"

#include <map>
#include <string>

class App;

// The player's bulbs and progress, and the road from level to level. A level is known by its index in the level order:
// 0 is the start screen, n the n-th level that the player sees.
class GameManager {
public:
    explicit GameManager(App& app);

    int Coins() const;
    void AddCoins(int coins);
    bool SpendCoins(int coins);              // false: there aren't enough

    int CurrentLevel() const { return currentLevel; }
    int CurrentLevelId() const;
    int LastUnlockedLevel() const;
    int SafeReachedLevel() const;            // one more than the highest level completed in order
    bool IsLevelSkipped(int index) const;

    void OpenLevel(int index);
    void ReopenLevel();                      // after a fail
    void LevelPassed();
    void SkipLevel();                        // its price has been paid
    bool Back();                             // the back key, when no popup wants it

    void OpenSettingsPanel();
    void OpenShopPanel();
    void OpenRateLevel();

    Signal<bool> coinsChanged;               // whether there are more
    int shownCoins;                          // what the player saw last on a counter
    Signal<> levelUnlocked;
    Signal<int> levelStarted, levelCompleted, levelSkipped, reachedLevelIncreased;
    int bonusCounter = -2;                   // decides what follows the success screen

private:
    void Unlock(int index);
    void Complete();
    void ShowLevel(int id);

    App& app;
    int currentLevel = 0;
    std::pair<int, double> started{-1, 0};   // the level opened last, and when
};
