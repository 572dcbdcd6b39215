#pragma once
#include <string>

class Clock;
class GameManager;
class GameServices;
struct GameValues;
class Gifts;
class LevelChallenge;
class PlayGamesStats;
class Preferences;
class Weekly;

// Counts what the platform gives achievements for. It counts on while the player isn't signed in there, and the next
// sign-in reports it all.
class AchievementManager {
public:
    AchievementManager(const Clock&, Preferences&, const GameValues&, GameManager&, Gifts&, Weekly&, LevelChallenge&, GameServices&,
                       PlayGamesStats&);

    void ValuesCame();                           // the operator's: from now on he may want it

    enum class Count;                            // what is counted

private:
    void Report(Count, int reached);
    void ReportAll();
    int Add(const std::string& key, int more);

    void LevelCompleted(int level);
    void HintUsed();
    void BulbsChanged();
    void GiftClaimed();
    int DailyLevelsSolved() const;

    const Clock& clock;
    Preferences& preferences;
    const GameValues& values;
    GameManager& game;
    Weekly& weekly;
    GameServices& gameServices;
    PlayGamesStats& stats;
    bool hasAsked = false;                       // the platform who the player is
    bool helped = false;                         // in this level, by a hint or a skip
    int lastBulbs;
};
