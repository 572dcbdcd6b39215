#include "engine/draw/Film.h"
#include "game/core/Links.h"
#include "game/screens/Screen.h"
#include "sdk/CrossPromo.h"

// Speaks of another game of the maker: the one whose turn it is, with its film where one can be shown.
class CrossPromoPanel : public Screen {
    PIECE(Node, picture, play);
    PIECE(Label, promo);
    PICTURE(unknown);
    std::optional<Film> film;

    void Start() override {
        App& app = GetApp();
        CrossPromo::Game game{"Pelmora", "pelmora", ""};
        if (const CrossPromo::Game* next = app.crossPromo->Next()) {
            game = *next;
            picture->SetPicture(unknown);
            ShowFilm(app.crossPromo->FilmOf(game));
        }
        promo->SetText(app.strings.Text("promo_title", game.name));
        app.analytics.LogEvent("c_crosspromo_shown");
        WhenTapped(play, [&app, store = game.store] {
            if (!store.empty()) app.outside.Open(fmt::format(Links::game, store));
            app.analytics.LogEvent("c_crosspromo_clicked");
        });
    }

    void ShowFilm(const std::filesystem::path& file) {
        if (file.empty() || !Film::CanPlay()) return;
        picture->size = {150, 130};
        film.emplace(file, picture->size);
    }

    void Step() override {
        if (!film) return;
        if (PicturePtr image = film->Next()) picture->SetPicture(*image);
    }

    void Stopped() override {
        film.reset();
        Screen::Stopped();
    }
};
SCRIPT(CrossPromoPanel);
