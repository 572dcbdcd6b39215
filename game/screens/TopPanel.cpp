#include "game/GameManager.h"
#include "game/core/Weekly.h"
#include "game/screens/Screen.h"

// The row at the top: settings, levels and the bulbs, which lead to the shop.
class TopPanel : public Screen {
    PIECE(Node, settings, levels, bulbs);

    void Start() override {
        App& app = GetApp();
        WhenTapped(settings, [&app] { app.game.OpenSettingsPanel(); });
        WhenTapped(levels, [&app] { app.Show(app.weekly.IsThisWeeklyLevel() ? "WeeklyLevels" : "Levels"); });
        WhenTapped(bulbs, [&app] { app.game.OpenShopPanel(); });
    }
};
SCRIPT(TopPanel);
