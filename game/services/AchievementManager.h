#pragma once
#include <string>

class App;

// Counts what the platform gives achievements for. It counts on while the player isn't signed in there, and the next
// sign-in reports it all.
class AchievementManager {
public:
    explicit AchievementManager(App& app);

    enum class Count;                            // what is counted

private:
    void SignIn();
    void Report(Count, int reached);
    void ReportAll();
    int Add(const std::string& key, int more);

    void LevelCompleted(int level);
    void HintUsed();
    void BulbsChanged();
    void GiftClaimed();
    int DailyLevelsSolved() const;

    App& app;
    bool helped = false;                         // in this level, by a hint or a skip
    int lastBulbs;
};
