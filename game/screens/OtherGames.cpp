#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/screens/Screen.h"
#include "services/Analytics.h"

// What else the maker has made. Each piece is named like its game.
class OtherGames : public Screen {
    PIECE(Node, back, games);

    void Start() override {
        App& app = GetApp();
        WhenTapped(back, [&app] { app.Show("Settings"); });
        PopInAll(games->Children());
        for (Node* game : games->Children()) {
            WhenTapped(*game, [&app, name = game->name] {
                app.analytics.LogEvent("c_try_our_other_games_" + name);
                app.outside.Open(fmt::format(Links::game, name));
            });
        }
    }
};
SCRIPT(OtherGames);
