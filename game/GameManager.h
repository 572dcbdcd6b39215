#pragma once
#include "engine/base/Signal.h"

#include <string>

class App;
enum class NextRoute;

// The player's bulbs and progress, and the road from level to level. A level is known by its index in the level order:
// 0 is the start screen, n the n-th level that the player sees.
class GameManager {
public:
    explicit GameManager(App& app);

    int Coins() const;
    void AddCoins(int coins);
    bool SpendCoins(int coins);              // false: there aren't enough
    int shownCoins;                          // what the player saw last on a counter

    double played = 0;                       // seconds; the time away doesn't count

    int CurrentLevel() const { return currentLevel; }
    int CurrentLevelId() const;
    int LastUnlockedLevel() const;
    int SafeReachedLevel() const;            // one more than the highest level completed in order
    bool IsLevelSkipped(int index) const;
    bool CanShowCrossPromo() const;          // after this level

    void OpenLevel(int index);
    void VisitLevel(int index);              // for a look at it: whoever hasn't come so far yet keeps her own place
    void ResumeLevel();                      // the one from which this screen was opened, or the start screen
    void LevelPassed();                      // it counts as soon as that is decided, whatever comes
    void ShowSuccess();                      // once the player has seen the mark
    void SkipLevel();                        // its price has been paid
    NextRoute DecideRoute();                 // from the success screen; for each of them once
    void Execute(NextRoute);
    bool Back();                             // the back key, when no popup wants it
    bool CanInterrupt() const;               // now, with a popup that the player hasn't asked for
    // Opens the popup that the level challenge asks for, if any. Unless the player asked, it doesn't speak of one that
    // runs and doesn't offer a new one too often.
    void CheckProgressAndShowPopups(bool asked = false);
    void GiveNotificationGift();             // or the daily one, if any is due

    void OpenSettingsPanel();
    void OpenShopPanel();

    Signal<> coinsChanged, levelUnlocked, hintOpened;
    Signal<int> levelStarted, levelCompleted, levelSkipped, reachedLevelIncreased;

private:
    void Unlock(int index);
    void LogStart();
    void Complete(bool skipped);
    void TellFriends();
    void ShowLevel(int id, Action begun);

    App& app;
    int currentLevel = 0;
    std::pair<int, double> started{-1, 0};   // the level opened last, and the time played until then
    bool wasInShop = false, visits = false;
};
