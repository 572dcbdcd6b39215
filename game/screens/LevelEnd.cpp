#include "game/GameManager.h"
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Stored.h"
#include "game/core/Strings.h"
#include "game/screens/Screen.h"
#include "services/Analytics.h"

// Every level is solved. Until there are new ones it speaks of the maker's other games.
class LevelEnd : public Screen {
    PIECE(Node, back, trophy, games);

    void Start() override {
        App& app = GetApp();
        Stored::gameCompleted.Set(app.preferences, 1);
        WhenTapped(back, [&app] { app.game.OpenLevel(0); });
        trophy->PopIn();
        PopInAll(games->Children());
        for (Node* game : games->Children()) {
            WhenTapped(*game, [&app, name = game->name] {
                bool turkish = name == "tamberlo" && app.strings.CurLang() == Language::TR;      // it has another name there
                app.analytics.LogEvent("c_gameend_link_" + (turkish ? "ushtavi" : name));
                app.outside.Open(fmt::format(Links::fromEnd, name));
            });
        }
    }
};
SCRIPT(LevelEnd);
