#include "game/screens/Screen.h"

// What stands around a level: its number and question above, hint, gift and skip below.
class LevelBars : public Screen {
    PIECE(Label, title, question);

    void Start() override {
        App& app = GetApp();
        bool weekly = app.weekly.IsThisWeeklyLevel();
        title->SetText(app.strings.Text(weekly ? "weekly_title" : "level_title", app.game.CurrentLevel()));
        question->SetText(app.text(app.Shown(), "question"));
    }
};
SCRIPT(LevelBars);
