#include "game/core/LanguageFeatures.h"
#include "game/screens/Screen.h"

// The first screen: on to the next level, if there is one, or to the level of the day.
class StartScreen : public Screen {
    PIECE(Node, weekly);
    PIECE(Label, ready);

    void Start() override {
        App& app = GetApp();
        int next = app.game.LastUnlockedLevel();
        bool allSolved = app.order.Levels()[size_t(next)] == LevelOrder::end;
        ready->SetText(allSolved ? app.strings.Text("levels_title") : app.strings.Text("level_title", next));
        weekly->SetShown(FeaturesOf(app.strings.CurLang()).weeklyLevels);
        PopInAll({&ready.Get(), &weekly.Get()});
        WhenTapped(ready, [&app, next, allSolved] {
            if (allSolved) app.Show("Levels");
            else app.game.OpenLevel(next);
        });
    }
};
SCRIPT(StartScreen);
