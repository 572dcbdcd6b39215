#include "game/core/LanguageFeatures.h"
#include "game/screens/Screen.h"

// The first screen: on to the next level, or to the level of the day.
class StartScreen : public Screen {
    PIECE(Node, weekly);
    PIECE(Label, ready);

    void Start() override {
        App& app = GetApp();
        ready->SetText(app.strings.Text("level_title", app.game.LastUnlockedLevel()));
        weekly->SetShown(FeaturesOf(app.strings.CurLang()).weeklyLevels);
        PopInAll({&ready.Get(), &weekly.Get()});
        WhenTapped(ready, [&app] { app.game.OpenLevel(app.game.LastUnlockedLevel()); });
    }
};
SCRIPT(StartScreen);
