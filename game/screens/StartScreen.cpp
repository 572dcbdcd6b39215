#include "game/core/LanguageFeatures.h"
#include "game/screens/Screen.h"

// The first screen: on to the next level, or to the level of the day.
class StartScreen : public Screen {
    PIECE(Node, weekly, waiting, done, mark);
    PIECE(Label, ready);

    void Start() override {
        App& app = GetApp();
        ready->SetText(app.strings.Text("level_title", app.game.LastUnlockedLevel()));
        weekly->SetShown(FeaturesOf(app.strings.CurLang()).weeklyLevels);
        bool isNew = app.weekly.HasUnplayedWeekly();
        for (Node* piece : {&waiting.Get(), &mark.Get()}) piece->SetShown(isNew);
        done->SetShown(!isNew);
        WhenTapped(ready, [&app] { app.game.OpenLevel(app.game.LastUnlockedLevel()); });
        WhenTapped(weekly, [&app] { app.Show("WeeklyLevels"); });
    }
};
SCRIPT(StartScreen);
