/*
 * Fills a promotion's two labels in the current language, writes them anew at every language
 * change, and opens a game's link on a tap. Listen ends the subscription together with the screen,
 * so Speak isn't called on a dead panel.
 */
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Strings.h"
#include "game/screens/Screen.h"

// Speaks of another game of the maker.
class PelmoraPromoPanel : public Screen {
    PIECE(Label, promo, play);

    void Start() override {
        App& app = GetApp();
        Speak();
        Listen(app.strings.languageChanged, [this] { Speak(); });
        WhenTapped(play, [&app] { app.outside.Open(fmt::format(Links::game, "pelmora")); });
    }

    void Speak() {
        const Strings& strings = GetApp().strings;
        promo->SetText(strings.Text("promo_title", "Pelmora"));
        play->SetText(strings.Text("promo_play"));
    }
};
SCRIPT(PelmoraPromoPanel);
