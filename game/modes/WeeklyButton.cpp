#include "game/core/Weekly.h"
#include "game/screens/Screen.h"

// Leads to the daily levels. It says whether today's is new, or how long the next one takes; its mark speaks of missed ones, too.
class WeeklyButton : public Screen {
    PIECE(Node, waiting, isNew, done);
    PIECE(Label, weekNumber, countdown);

    void Start() override {
        WhenTapped(GetNode(), [&app = GetApp()] { app.Show("WeeklyLevels"); });
        Update();
    }

    void Update() {
        Weekly& weekly = GetApp().weekly;
        int today = weekly.GetCurrentWeek();
        bool isDone = weekly.GetLevelCompleted(today);
        auto untilNext = weekly.GetRemainingTime();
        weekNumber->SetText(std::to_string(today + 1));
        waiting->SetShown(weekly.HasUnplayedWeekly());
        isNew->SetShown(!isDone);
        done->SetShown(isDone);
        countdown->SetShown(untilNext.has_value());
        if (isDone && untilNext) CountDown(countdown, 2, *untilNext, [this] { Update(); });
    }
};
SCRIPT(WeeklyButton);
