#include "game/core/Weekly.h"
#include "game/screens/Screen.h"

// Leads to the daily levels. It says that one is waiting, or how long the next one takes.
class WeeklyButton : public Screen {
    PIECE(Node, waiting, done);
    PIECE(Label, weekNumber, countdown);

    void Start() override {
        WhenTapped(GetNode(), [&app = GetApp()] { app.Show("WeeklyLevels"); });
        Update();
    }

    void Update() {
        Weekly& weekly = GetApp().weekly;
        bool isWaiting = weekly.HasUnplayedWeekly();
        auto untilNext = weekly.GetRemainingTime();
        weekNumber->SetText(std::to_string(weekly.GetCurrentWeek() + 1));
        waiting->SetShown(isWaiting);
        done->SetShown(!isWaiting);
        countdown->SetShown(untilNext.has_value());
        if (!isWaiting && untilNext) CountDown(countdown, 2, *untilNext, [this] { Update(); });
    }
};
SCRIPT(WeeklyButton);
