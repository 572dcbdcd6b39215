#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/screens/Screen.h"

// Speaks of another game of the maker.
class PelmoraPromoPanel : public Screen {
    PIECE(Node, play);
    PIECE(Label, promo);

    void Start() override {
        App& app = GetApp();
        promo->SetText(app.strings.Text("promo_title", "Pelmora"));
        WhenTapped(play, [&app] { app.outside.Open(fmt::format(Links::game, "pelmora")); });
    }
};
SCRIPT(PelmoraPromoPanel);
